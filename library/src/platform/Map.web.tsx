import type { Map as LeafletMap } from 'leaflet';
import { useEffect, useEffectEvent, useRef } from 'react';
import { MapPlace, newMap } from './leafletMap.web';
import type { MapProps } from './Map';

/** Shows a few streets. */
const ZOOM = 16;

const isNear = (one: number, other: number) => Math.abs(one - other) < 1e-6;

export function Map({ centre, onMove, label, tiles, style }: MapProps) {
  const place = useRef<HTMLDivElement>(null);
  const map = useRef<LeafletMap>(undefined);
  const { latitude, longitude } = centre;
  const isMovable = !!onMove;

  const tell = useEffectEvent(() => {
    const { lat, lng } = map.current!.getCenter();
    if (!isNear(lat, latitude) || !isNear(lng, longitude)) onMove?.({ latitude: lat, longitude: lng });
  });
  const start = useEffectEvent((own: LeafletMap) => own.setView([latitude, longitude], ZOOM));

  useEffect(() => {
    const own = newMap(place.current!, tiles, {
      dragging: isMovable,
      keyboard: isMovable,
      // Zooming keeps the centre of the map in place, not the point under the finger or the pointer.
      touchZoom: isMovable && 'center',
      scrollWheelZoom: isMovable && 'center',
      doubleClickZoom: isMovable && 'center',
    });
    map.current = own;
    start(own);
    own.on('moveend', tell);
    return () => void own.remove();
  }, [isMovable, tiles]);

  useEffect(() => {
    map.current?.setView([latitude, longitude], undefined, { animate: false });
  }, [latitude, longitude]);

  return <MapPlace ref={place} label={label} isHidden={!isMovable} style={style} />;
}
