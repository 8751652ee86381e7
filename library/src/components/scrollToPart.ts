import type { ScrollView, View } from 'react-native';

/**
 * Scrolls a page until one of its parts is `below` pixels from the top. The part is measured at each call, because a browser
 * sends no layout event for a view that has only moved.
 */
export function scrollToPart(page: ScrollView | null, part: View | null, below: number) {
  const content = page?.getInnerViewRef();
  if (content) part?.measureLayout(content, (_x, y) => page?.scrollTo({ y: y - below }));
}
