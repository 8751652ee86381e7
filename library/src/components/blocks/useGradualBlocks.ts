import { startTransition, useCallback, useEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { events } from '../../events';
import { useFocusEffect } from '../../navigation';
import { windowHeight } from '../../platform/device';
import { ofWidth } from '../../theme/sizes';

/** The number of blocks that fill the first screen. */
export const FIRST_BLOCKS = 3;
/** When the shopper scrolls, the next block is rendered at once if it begins within this distance below the visible part. */
const NEAR = windowHeight;
/** Without scrolling, the next block is rendered after 200 ms if it begins within this distance. */
const AHEAD = 4 * windowHeight;

/** An app-wide event that scrolls a page back to the top. */
export type ScrollEvent = 'DiscoverScrollToTop' | 'ShopScrollToTop';

/**
 * Renders the blocks of a long page one by one, as the shopper scrolls towards them. A page behind another one renders no
 * further blocks: it isn't laid out, so its height is unknown, and rendering them would delay the page in front.
 */
export function useGradualBlocks(blockCount: number, event?: ScrollEvent) {
  const page = useRef<ScrollView>(null);
  const [renderedCount, setRenderedCount] = useState(FIRST_BLOCKS);
  const [isScrolledDown, setScrolledDown] = useState(false);
  const seen = useRef(windowHeight);
  const end = useRef(0);

  const drawMore = useCallback(
    (ahead: number) => {
      if (renderedCount < blockCount && end.current < seen.current + ahead)
        startTransition(() => setRenderedCount(renderedCount + 1));
    },
    [renderedCount, blockCount],
  );

  useFocusEffect(() => {
    const next = setTimeout(drawMore, 200, AHEAD);
    return () => clearTimeout(next);
  }, drawMore);

  const toTop = useCallback(() => page.current?.scrollTo({ y: 0 }), []);
  useEffect(() => (event ? events.on(event, toTop) : undefined), [event, toTop]);

  return {
    renderedCount,
    isScrolledDown,
    toTop,
    scroller: {
      ref: page,
      scrollEventThrottle: 100,
      onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
        const { contentOffset, layoutMeasurement } = nativeEvent;
        seen.current = contentOffset.y + layoutMeasurement.height;
        setScrolledDown(contentOffset.y > ofWidth(5));
        drawMore(NEAR);
      },
      onContentSizeChange(_width: number, height: number) {
        end.current = height;
      },
    },
  };
}
