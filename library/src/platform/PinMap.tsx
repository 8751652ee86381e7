import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import MapView, { Marker } from 'react-native-maps';
import type { Position } from '../domain/markets';

export interface MapPin extends Position {
  id: string;
  label: string;
  /** The middle of its lower edge marks the position. */
  picture: ReactNode;
  /** The height of the picture. */
  height: number;
}

export interface PinMapProps {
  pins: MapPin[];
  /** The id of the pin to zoom to. The map stays where it is when this is cleared. */
  chosen?: string;
  onChoose: (id: string) => void;
  /** The shopper's position. */
  here?: Position;
  /**
   * The position around which the shopper has searched. Each search passes a new object, after which the map shows all
   * pins again, or the chosen one, even if the position is the same.
   */
  around?: Position;
  /** Whether the map zooms out until it shows `here` together with the pins. Otherwise `here` may lie outside. */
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
  // The map gets only coordinates: in development React Native can't pass on the pictures of the pins.
  const shown = (here && showsHere ? [...pins, here] : pins).map(({ latitude, longitude }) => ({
    latitude,
    longitude,
  }));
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
          // Apple's map puts the middle of the picture on the position, so this moves it up. Google's ignores this.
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
