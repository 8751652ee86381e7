import type { ScrollView, View } from 'react-native';

/**
 * Scrolls a page until one of its parts stands this far below the top. The part is measured now: a browser doesn't tell when
 * something only moves.
 */
export function scrollToPart(page: ScrollView | null, part: View | null, below: number) {
  const content = page?.getInnerViewRef();
  if (content) part?.measureLayout(content, (_x, y) => page?.scrollTo({ y: y - below }));
}
