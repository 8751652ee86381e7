import type { ViewStyle } from 'react-native';

type Style = ViewStyle & object;

/** How rows snap in a browser. Phones pass over these styles and go by the properties of the scroll view. */
export const snapping = {
  row: { scrollSnapType: 'x mandatory' } as Style,
  page: { scrollSnapAlign: 'center', scrollSnapStop: 'always' } as Style,
  /** Stops so far from the start of the row. */
  start: (scrollMarginInlineStart: number) =>
    ({ scrollSnapAlign: 'start', scrollMarginInlineStart }) as Style,
};
