import { useEffect, useState } from 'react';
import { AccessibilityInfo, type View, type ViewProps } from 'react-native';

/** Only iPhones have this setting. */
export const isBoldText = () => AccessibilityInfo.isBoldTextEnabled();

export function onBoldText(listener: (bold: boolean) => void) {
  const subscription = AccessibilityInfo.addEventListener('boldTextChanged', listener);
  return () => subscription.remove();
}

/** Announces a text that has appeared to screen readers. */
export function useAnnouncement(text?: string) {
  useEffect(() => {
    if (text) AccessibilityInfo.announceForAccessibility(text);
  }, [text]);
}

/** Whether the phone's "reduce motion" setting is on. */
export function useReducedMotion() {
  const [isReduced, setReduced] = useState(false);
  useEffect(() => void AccessibilityInfo.isReduceMotionEnabled().then(setReduced), []);
  return isReduced;
}

/** Props of a view that neither screen readers nor the keyboard reach while `isInert`. */
export const inertWhen = (isInert: boolean): ViewProps => ({ 'aria-hidden': isInert });

/** Whether the focus is inside a view and was moved there by keyboard. */
export const hasKeyboardFocus = (_view: View | null) => false;

/** Phones restore the focus of the screen reader themselves. */
export const rememberFocus = () => () => {};
