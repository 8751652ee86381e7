import { I18nManager } from 'react-native';

/** Whether this run of the app reads from right to left. A change takes effect with the next start. */
export const isRTL = I18nManager.isRTL;

/** The text alignment towards the end of a line; phones swap left and right by themselves. */
export const alignEnd = 'right';

export function setDirection(rtl: boolean) {
  I18nManager.allowRTL(rtl);
  I18nManager.forceRTL(rtl);
}
