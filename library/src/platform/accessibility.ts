import { useEffect, useState } from 'react';
import { AccessibilityInfo, type View, type ViewProps } from 'react-native';
import { IS_IOS } from './device';

/** Only iPhones have this setting. */
export const isBoldText = () => AccessibilityInfo.isBoldTextEnabled();

export function onBoldText(listener: (bold: boolean) => void) {
  const subscription = AccessibilityInfo.addEventListener('boldTextChanged', listener);
  return () => subscription.remove();
}

/** Has the screen reader speak a text, after what it is speaking already. */
export const announce = (text: string) =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });

/** Has the screen reader speak a text when it appears on the screen. */
export function useAnnouncement(text?: string) {
  useEffect(() => {
    if (text) announce(text);
  }, [text]);
}

/** Announces a text in a view with `aria-live` on iPhones. Android speaks such texts itself. */
export const useLiveAnnouncement = (text: string) => useAnnouncement(IS_IOS ? text : undefined);

/** Whether a screen reader is on. Browsers don't tell, so there the answer is always no. */
export const hasScreenReader = () => AccessibilityInfo.isScreenReaderEnabled();

/** Whether the phone's "reduce motion" setting is on. */
export function useReducedMotion() {
  const [isReduced, setReduced] = useState(false);
  useEffect(() => void AccessibilityInfo.isReduceMotionEnabled().then(setReduced), []);
  return isReduced;
}

/**
 * Props of a view that neither screen readers nor the keyboard reach while `isInert`. Phones draw no view of their own for a
 * simple `View`, only for one that is hidden or transparent. With each such change they would take everything in it out of
 * the page and put it back: sheets close and open, maps load again, and the keyboard closes. `collapsable` prevents that.
 */
export const inertWhen = (isInert: boolean): ViewProps => ({ collapsable: false, 'aria-hidden': isInert });

/** Props of a button that the Tab key skips. On phones `tabIndex` would keep TalkBack from pressing it. */
export const skippedByTab: ViewProps = {};

/** Moves the keyboard focus to the first control in a view, but only in browsers. */
export const focusFirstIn = (_view: View | null | undefined) => {};

/** Whether the focus is inside a view and was moved there by keyboard. Always false on phones. */
export const hasKeyboardFocus = (_view: View | null | undefined) => false;

/** Phones restore the focus of the screen reader themselves. */
export const rememberFocus = () => () => {};
