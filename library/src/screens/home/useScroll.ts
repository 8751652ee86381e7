import { startTransition, useCallback, useEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { events } from '../../events';
import { windowHeight } from '../../platform/device';
import { ofWidth } from '../../theme/sizes';

/** What fills the window at first. */
const FIRST_PARTS = 3;
/** So far below what the shopper sees, the page has to be drawn at once. */
const NEAR = windowHeight;
/** So far below it is drawn when there is time, a part every 200 ms: as a few flicks of the finger carry. */
const AHEAD = 4 * windowHeight;

/** Follows the shopper down a long page. Its parts are drawn one by one as they come near, and then stay. */
export function useScroll(parts: number) {
  const page = useRef<ScrollView>(null);
  const [drawn, setDrawn] = useState(FIRST_PARTS);
  const [isAway, setAway] = useState(false);
  const seen = useRef(windowHeight);
  const end = useRef(0);

  const drawMore = useCallback(
    (ahead: number) => {
      if (drawn < parts && end.current < seen.current + ahead) startTransition(() => setDrawn(drawn + 1));
    },
    [drawn, parts],
  );

  useEffect(() => {
    const next = setTimeout(drawMore, 200, AHEAD);
    return () => clearTimeout(next);
  }, [drawMore]);

  const toTop = useCallback(() => page.current?.scrollTo({ y: 0 }), []);
  useEffect(() => events.on('DiscoverScrollToTop', toTop), [toTop]);

  return {
    drawn,
    isAway,
    toTop,
    scroller: {
      ref: page,
      scrollEventThrottle: 100,
      onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
        const { contentOffset, layoutMeasurement } = nativeEvent;
        seen.current = contentOffset.y + layoutMeasurement.height;
        setAway(contentOffset.y > ofWidth(5));
        drawMore(NEAR);
      },
      onContentSizeChange(_width: number, height: number) {
        end.current = height;
      },
    },
  };
}
