import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import MapView, { Marker } from 'react-native-maps';
import type { Position } from '../domain/markets';

export interface MapPin extends Position {
  id: string;
  label: string;
  /** The middle of its lower edge marks the position. */
  picture: ReactNode;
  /** Of the picture. */
  height: number;
}

export interface PinMapProps {
  pins: MapPin[];
  /** The id of the pin to zoom to. The map stays where it is when this is cleared. */
  chosen?: string;
  onChoose: (id: string) => void;
  /** The shopper's position. */
  here?: Position;
  /** Where the shopper has searched. The map shows all pins again after each search, also one at the same position. */
  around?: Position;
  /** The map shows the shopper's position with the pins. Otherwise it may lie outside. */
  showsHere?: boolean;
  label: string;
  /** The URL template of the map tiles, for browsers. */
  tiles: string;
  style?: StyleProp<ViewStyle>;
}

/** The visible area around the selected pin, in degrees. */
const NEAR = { latitudeDelta: 0.02, longitudeDelta: 0.02 };
const MARGIN = { top: 60, right: 40, bottom: 40, left: 40 };

/** A map with selectable pins. */
export function PinMap({ pins, chosen, onChoose, here, around, showsHere, label, style }: PinMapProps) {
  const map = useRef<MapView>(null);
  const [isReady, setReady] = useState(false);
  const shown: Position[] = here && showsHere ? [...pins, here] : pins;
  const show = useEffectEvent(() => {
    const pin = pins.find(({ id }) => id === chosen);
    if (pin) map.current?.animateToRegion({ latitude: pin.latitude, longitude: pin.longitude, ...NEAR });
    else if (pins.length) map.current?.fitToCoordinates(shown, { edgePadding: MARGIN, animated: false });
  });
  const positions = shown.map(({ latitude, longitude }) => `${latitude},${longitude}`).join(' ');
  useEffect(() => {
    if (isReady) show();
  }, [isReady, positions, around]);
  useEffect(() => {
    if (isReady && chosen) show();
  }, [isReady, chosen]);
  return (
    <MapView
      ref={map}
      accessibilityLabel={label}
      rotateEnabled={false}
      pitchEnabled={false}
      showsUserLocation={!!here}
      showsMyLocationButton={false}
      onMapReady={() => setReady(true)}
      style={style}
    >
      {pins.map(({ id, latitude, longitude, label: name, picture, height }) => (
        <Marker
          key={id}
          coordinate={{ latitude, longitude }}
          // Apple's map would put the middle of the picture there. Google's ignores this.
          centerOffset={{ x: 0, y: -height / 2 }}
          accessibilityLabel={name}
          zIndex={Number(id === chosen)}
          onPress={() => onChoose(id)}
        >
          {picture}
        </Marker>
      ))}
    </MapView>
  );
}
