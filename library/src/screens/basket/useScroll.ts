import { useCallback, useEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { events } from '../../events';
import { windowHeight } from '../../platform/device';
import { ofHeight } from '../../theme/sizes';

/** The panel below the bag, without the sums. */
const PANEL = 210;

/**
 * Follows the shopper down the page. At its beginning the lines have the room; what the total is made of comes when
 * the shopper goes on to the end, or when there is room for both.
 */
export function useScroll() {
  const page = useRef<ScrollView>(null);
  const codeTop = useRef(0);
  const [isShort, setShort] = useState(false);
  const [isDown, setDown] = useState(false);
  const [isTyping, setTyping] = useState(false);
  useEffect(() => events.on('BasketScrollToTop', () => page.current?.scrollTo({ y: 0 })), []);
  const showCode = useCallback(() => page.current?.scrollTo({ y: codeTop.current - 100 }), []);
  return {
    scroller: {
      ref: page,
      scrollEventThrottle: 100,
      onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
        setDown(nativeEvent.contentOffset.y > ofHeight(25));
      },
      onContentSizeChange(_width: number, height: number) {
        setShort(height < windowHeight - PANEL);
      },
    },
    areSumsOpen: isShort || isDown,
    setCodeTop(top: number) {
      codeTop.current = top;
    },
    showCode,
    isTyping,
    setTyping,
  };
}
