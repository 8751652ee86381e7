import type { ViewStyle } from 'react-native';

type Style = ViewStyle & object;

/** How rows snap in a browser. Phones pass over these styles and go by the properties of the scroll view. */
export const snapping = {
  row: { scrollSnapType: 'x mandatory' } as Style,
  column: { scrollSnapType: 'y mandatory' } as Style,
  page: { scrollSnapAlign: 'center', scrollSnapStop: 'always' } as Style,
  /** Stops so far from the start of the row. */
  start: (scrollMarginInlineStart: number) =>
    ({ scrollSnapAlign: 'start', scrollMarginInlineStart }) as Style,
};

/** Keeps what gets the keyboard focus clear of a bar that covers the end of a scroll view in a browser. */
export const clearOfBar = (height: number) => ({ scrollPaddingBottom: height }) as Style;
