import { AccessibilityInfo } from 'react-native';

/** Only an iPhone has this setting. */
export const isBoldText = () => AccessibilityInfo.isBoldTextEnabled();

export function onBoldText(listener: (bold: boolean) => void) {
  const subscription = AccessibilityInfo.addEventListener('boldTextChanged', listener);
  return () => subscription.remove();
}
