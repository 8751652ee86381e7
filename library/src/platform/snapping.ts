import type { ViewStyle } from 'react-native';

const styles = {
  row: { scrollSnapType: 'x mandatory' },
  page: { scrollSnapAlign: 'center', scrollSnapStop: 'always' },
  start: { scrollSnapAlign: 'start' },
};

/** How rows snap in a browser. Phones pass over these styles and go by the properties of the scroll view. */
export const snapping: Record<keyof typeof styles, ViewStyle & object> = styles;
