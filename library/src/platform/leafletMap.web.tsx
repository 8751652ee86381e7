import { Map as LeafletMap, TileLayer, type MapOptions } from 'leaflet';
import type { Ref } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

const mapStyles = `
  .map { overflow: hidden; outline-offset: -2px; background: #f2efe9 }
  .map.leaflet-touch-drag { touch-action: none }
  .map :is(.leaflet-pane, .leaflet-layer, .leaflet-tile-container, .leaflet-tile, .leaflet-marker-icon) {
    position: absolute; left: 0; top: 0 }
  .map .leaflet-tile { visibility: hidden; user-select: none; pointer-events: none }
  .map .leaflet-tile-loaded { visibility: inherit }
  .map .leaflet-marker-pane { z-index: 1 }
  .map .here { box-sizing: border-box; border: 3px solid #fff; border-radius: 50%; background: #007aff;
    box-shadow: 0 0 4px #0006 }
  .map .source { position: absolute; left: 0; bottom: 0; z-index: 2; padding: 1px 4px; background: #fffc;
    font: 11px sans-serif; color: #333; text-decoration: none }
  .map .leaflet-zoom-animated { transform-origin: 0 0 }
  .map .leaflet-zoom-anim .leaflet-zoom-animated { transition: transform 0.25s }`;

/** A map without controls. */
export function newMap(place: HTMLElement, tiles: string, options?: MapOptions) {
  const map = new LeafletMap(place, {
    zoomControl: false,
    attributionControl: false,
    maxZoom: 18,
    minZoom: 5,
    boxZoom: false,
    ...options,
  });
  new TileLayer(tiles).addTo(map);
  return map;
}

interface Props {
  ref: Ref<HTMLDivElement>;
  label: string;
  isHidden?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The container element of a map. */
export const MapPlace = ({ ref, label, isHidden, style }: Props) => (
  <>
    <style>{mapStyles}</style>
    <div
      ref={ref}
      role="application"
      aria-hidden={isHidden}
      aria-label={label}
      dir="ltr"
      className="map"
      style={StyleSheet.flatten(style) as object}
    >
      {/* The licence of the map's data asks for this. */}
      <a
        className="source"
        href={isHidden ? undefined : 'https://www.openstreetmap.org/copyright'}
        target="_blank"
        rel="noreferrer"
      >
        © OpenStreetMap
      </a>
    </div>
  </>
);
