import { Map as LeafletMap, TileLayer } from 'leaflet';
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { MapProps } from './Map';

/** Some streets around the middle. */
const ZOOM = 16;

const mapStyles = `
  .map { overflow: hidden; outline-offset: -2px; background: #f2efe9 }
  .map.leaflet-touch-drag { touch-action: none }
  .map :is(.leaflet-pane, .leaflet-layer, .leaflet-tile-container, .leaflet-tile) { position: absolute; left: 0; top: 0 }
  .map .leaflet-tile { visibility: hidden; user-select: none; pointer-events: none }
  .map .leaflet-tile-loaded { visibility: inherit }
  .map .leaflet-zoom-animated { transform-origin: 0 0 }
  .map .leaflet-zoom-anim .leaflet-zoom-animated { transition: transform 0.25s }`;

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
    const own = new LeafletMap(place.current!, {
      zoomControl: false,
      attributionControl: false,
      maxZoom: 18,
      minZoom: 5,
      dragging: isMovable,
      keyboard: isMovable,
      // What lies in the middle stays there.
      touchZoom: isMovable && 'center',
      scrollWheelZoom: isMovable && 'center',
      doubleClickZoom: isMovable && 'center',
      boxZoom: false,
    });
    map.current = own;
    start(own);
    new TileLayer(tiles).addTo(own);
    own.on('moveend', tell);
    return () => void own.remove();
  }, [isMovable, tiles]);

  useEffect(() => {
    map.current?.setView([latitude, longitude], undefined, { animate: false });
  }, [latitude, longitude]);

  return (
    <>
      <style>{mapStyles}</style>
      <div
        ref={place}
        role="application"
        aria-hidden={!isMovable}
        aria-label={label}
        dir="ltr"
        className="map"
        style={StyleSheet.flatten(style) as object}
      />
    </>
  );
}
