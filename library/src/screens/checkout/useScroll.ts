import { useRef } from 'react';
import type { ScrollView, View } from 'react-native';
import { ofHeight } from '../../theme/sizes';

/** So much of the page stays in sight above what the shopper types into. */
const ABOVE = ofHeight(9);

/** Brings what the shopper types into to where neither the keyboard nor the bar with the button covers it. */
export function useScroll() {
  const page = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  return {
    page,
    content,
    uncover(form: View) {
      const show = (_x: number, y: number) => page.current?.scrollTo({ y: y - ABOVE });
      if (content.current) form.measureLayout(content.current, show);
    },
  };
}
