import type { ViewStyle } from 'react-native';

type Style = ViewStyle & object;

/** Scroll snapping for browsers. Phones ignore these styles and use the properties of the scroll view. */
export const snapping = {
  row: { scrollSnapType: 'x mandatory' } as Style,
  column: { scrollSnapType: 'y mandatory' } as Style,
  page: { scrollSnapAlign: 'center', scrollSnapStop: 'always' } as Style,
  /** Snaps at this distance from the start of the row. */
  start: (scrollMarginInlineStart: number) =>
    ({ scrollSnapAlign: 'start', scrollMarginInlineStart }) as Style,
};
