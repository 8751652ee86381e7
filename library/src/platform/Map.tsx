import { useEffect, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import MapView from 'react-native-maps';
import type { Position } from '../domain/markets';

export interface MapProps {
  /** What lies in the middle. */
  centre: Position;
  /** The shopper has moved the map, and this lies in the middle now. Without it the map stands still. */
  onMove?: (centre: Position) => void;
  label: string;
  /** Where a browser gets its map from. */
  tiles: string;
  style?: StyleProp<ViewStyle>;
}

/** Some streets around the middle, in degrees. */
const SPAN = { latitudeDelta: 0.006, longitudeDelta: 0.006 };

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
      onRegionChangeComplete={(region, { isGesture }) => {
        if (!isGesture) return;
        shown.current = { latitude: region.latitude, longitude: region.longitude };
        onMove?.(shown.current);
      }}
      style={style}
    />
  );
}
