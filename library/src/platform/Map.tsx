import { useEffect, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import MapView from 'react-native-maps';
import type { Position } from '../domain/markets';
import { windowHeight, windowWidth } from './device';

export interface MapProps {
  /** The position in the middle of the map. */
  centre: Position;
  /** Called with the new centre after the shopper has moved the map. Without it the map can't be moved. */
  onMove?: (centre: Position) => void;
  label: string;
  /** The URL template of the map tiles, for browsers. */
  tiles: string;
  style?: StyleProp<ViewStyle>;
}

/** The visible area in degrees: a few houses. */
const HEIGHT = 0.0012;
const SPAN = { latitudeDelta: HEIGHT, longitudeDelta: (HEIGHT * windowWidth) / windowHeight };

/**
 * Apple's map doesn't report whether the shopper or the app has moved it. If the map stops near the position that the
 * app has set, the app has moved it, and `onMove` isn't called.
 */
const isNear = (one: Position, other: Position) =>
  Math.abs(one.latitude - other.latitude) < 1e-5 && Math.abs(one.longitude - other.longitude) < 1e-5;

export function Map({ centre, onMove, label, style }: MapProps) {
  const map = useRef<MapView>(null);
  const { latitude, longitude } = centre;
  const shown = useRef(centre);
  useEffect(() => {
    if (shown.current.latitude === latitude && shown.current.longitude === longitude) return;
    shown.current = { latitude, longitude };
    map.current?.animateToRegion({ latitude, longitude, ...SPAN });
  }, [latitude, longitude]);
  return (
    <MapView
      ref={map}
      accessibilityLabel={label}
      initialRegion={{ ...centre, ...SPAN }}
      scrollEnabled={!!onMove}
      zoomEnabled={!!onMove}
      rotateEnabled={false}
      pitchEnabled={false}
      showsUserLocation
      showsMyLocationButton={false}
      showsIndoors={false}
      onRegionChangeComplete={(region) => {
        if (isNear(region, shown.current)) return;
        shown.current = { latitude: region.latitude, longitude: region.longitude };
        onMove?.(shown.current);
      }}
      style={style}
    />
  );
}
