import { startTransition, useEffect, useState } from 'react';
import { whenUntouched } from '../platform/whenUntouched';

/** Milliseconds without a scroll event after which scrolling has ended. */
export const SCROLL_END_DELAY = 150;

/**
 * Turns true when the app is idle and, in browsers, the shopper has stopped scrolling. For content that can wait, and would
 * make scrolling jerky.
 */
export function useIsScrollIdle() {
  const [isRested, setRested] = useState(false);
  useEffect(() => whenUntouched(() => startTransition(() => setRested(true)), SCROLL_END_DELAY), []);
  return isRested;
}
