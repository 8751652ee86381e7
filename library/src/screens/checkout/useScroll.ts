import { useRef } from 'react';
import type { ScrollView, View } from 'react-native';
import { ofHeight } from '../../theme/sizes';

/** The space above a field that the page scrolls to. */
const ABOVE = ofHeight(9);

/** Scrolls to the form that the shopper types into, so that keyboard and button bar don't cover it. */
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
