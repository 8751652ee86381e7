import { DivIcon, type Map as LeafletMap, Marker } from 'leaflet';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import type { Position } from '../domain/markets';
import { MapPlace, newMap } from './leafletMap.web';
import type { MapPin, PinMapProps } from './PinMap';

/** The zoom level for the selected pin. */
const NEAR = 14;
/** The touch area of a pin. The middle of its lower edge marks the position. */
const PIN_SIZE: [width: number, height: number] = [44, 52];

interface PinProps {
  map: LeafletMap;
  pin: MapPin;
  isChosen: boolean;
  onPress: () => void;
}

function Pin({ map, pin: { latitude, longitude, label, picture }, isChosen, onPress }: PinProps) {
  const [place] = useState(() => {
    const element = document.createElement('div');
    element.style.cssText = 'position: absolute; bottom: 0; left: 50%; transform: translateX(-50%)';
    return element;
  });
  const press = useEffectEvent(onPress);
  useEffect(() => {
    const icon = new DivIcon({
      html: place,
      className: '',
      iconSize: PIN_SIZE,
      iconAnchor: [PIN_SIZE[0] / 2, PIN_SIZE[1]],
    });
    const marker = new Marker([latitude, longitude], {
      icon,
      title: label,
      zIndexOffset: isChosen ? 1000 : 0,
    });
    marker.on('click', () => press()).addTo(map);
    return () => void marker.remove();
  }, [map, place, latitude, longitude, label, isChosen]);
  return createPortal(picture, place);
}

export function PinMap({
  pins,
  chosen,
  onChoose,
  here,
  around,
  showsHere,
  label,
  tiles,
  style,
}: PinMapProps) {
  const place = useRef<HTMLDivElement>(null);
  const [map, setMap] = useState<LeafletMap>();

  const shown: Position[] = here && showsHere ? [...pins, here] : pins;
  const show = useEffectEvent((own: LeafletMap) => {
    const pin = pins.find(({ id }) => id === chosen);
    if (pin) own.setView([pin.latitude, pin.longitude], Math.max(own.getZoom() || 0, NEAR));
    else if (pins.length) {
      const points = shown.map(({ latitude, longitude }) => [latitude, longitude] as [number, number]);
      own.fitBounds(points, { paddingTopLeft: [40, 60], paddingBottomRight: [40, 40], animate: false });
    }
  });

  useEffect(() => {
    const own = newMap(place.current!, tiles);
    setMap(own);
    const sizes = new ResizeObserver(() => own.invalidateSize({ animate: false }));
    sizes.observe(place.current!);
    return () => {
      sizes.disconnect();
      own.remove();
    };
  }, [tiles]);

  const positions = shown.map(({ latitude, longitude }) => `${latitude},${longitude}`).join(' ');
  useEffect(() => {
    if (map) show(map);
  }, [map, positions, around]);
  useEffect(() => {
    if (map && chosen) show(map);
  }, [map, chosen]);

  const { latitude, longitude } = here ?? {};
  useEffect(() => {
    if (!map || latitude === undefined || longitude === undefined) return;
    const icon = new DivIcon({ className: 'here', iconSize: [18, 18] });
    const marker = new Marker([latitude, longitude], { icon, interactive: false, keyboard: false }).addTo(
      map,
    );
    return () => void marker.remove();
  }, [map, latitude, longitude]);

  return (
    <>
      <MapPlace ref={place} label={label} style={style} />
      {map &&
        pins.map((pin) => (
          <Pin
            key={pin.id}
            map={map}
            pin={pin}
            isChosen={pin.id === chosen}
            onPress={() => onChoose(pin.id)}
          />
        ))}
    </>
  );
}
