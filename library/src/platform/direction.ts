import { I18nManager, type TextStyle } from 'react-native';

type Alignment = TextStyle['textAlign'];

/** Whether this run of the app reads from right to left. A change takes effect with the next start. */
export const isRTL = I18nManager.isRTL;

/** The text alignment towards a line's start. iPhones would go by the phone's language, not by the app's. */
export const alignStart: Alignment = isRTL ? 'left' : undefined;

/** The same in an input, where phones don't swap left and right. */
export const alignInputStart: Alignment = isRTL ? 'right' : undefined;

/** The text alignment towards the end of a line; phones swap left and right by themselves. */
export const alignEnd: Alignment = 'right';

/**
 * Where a row stands that was scrolled so far from its start, and back again; `reach` is as far as it goes.
 * Phones count from the left in every language.
 */
export const scrolledBy = (distance: number, reach: number) => (isRTL ? reach - distance : distance);

export function setDirection(rtl: boolean) {
  I18nManager.allowRTL(rtl);
  I18nManager.forceRTL(rtl);
}
