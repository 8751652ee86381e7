import { useCallback, useEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView, View } from 'react-native';
import { scrollToPart } from '../../components/scrollToPart';
import { events } from '../../events';
import { windowHeight } from '../../platform/device';
import { ofHeight } from '../../theme/sizes';

/** The height of the panel below the lines, without subtotal and discount. */
const PANEL = 210;

/**
 * The scroll state of the page. Subtotal and discount are hidden until the shopper scrolls down, unless the whole page
 * fits into the window.
 */
export function useBasketScroll() {
  const page = useRef<ScrollView>(null);
  const codeField = useRef<View>(null);
  const [isShort, setShort] = useState(false);
  const [isDown, setDown] = useState(false);
  const [isTyping, setTyping] = useState(false);
  useEffect(() => events.on('BasketScrollToTop', () => page.current?.scrollTo({ y: 0 })), []);
  const showCode = useCallback(() => scrollToPart(page.current, codeField.current, 100), []);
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
    codeField,
    showCode,
    isTyping,
    setTyping,
  };
}
