import { I18nManager, type KeyboardTypeOptions, type TextStyle } from 'react-native';
import { IS_ANDROID } from './device';

type Alignment = TextStyle['textAlign'];

/** Whether the layout is right-to-left. A change takes effect at the next start. */
export const isRTL = I18nManager.isRTL;

/** Aligns text to the start. By default iPhones would follow the phone's language, not the app's. */
export const alignStart: Alignment = isRTL ? 'left' : undefined;

/** The same for text inputs, where phones don't swap left and right. */
export const alignInputStart: Alignment = isRTL ? 'right' : undefined;

/** The keyboard for digits. Android keeps the order of their groups only where it expects a telephone number. */
export const numberKeyboard: KeyboardTypeOptions = IS_ANDROID ? 'phone-pad' : 'number-pad';

/** The keyboard with Latin letters. */
export const latinKeyboard: KeyboardTypeOptions = IS_ANDROID ? 'visible-password' : 'ascii-capable';

/** Aligns text to the end; phones swap left and right themselves. */
export const alignEnd: Alignment = 'right';

/**
 * Converts the distance from the start of a horizontal list to a scroll offset, and back; `reach` is the
 * maximum offset. Phones count from the left in every language.
 */
export const scrolledBy = (distance: number, reach: number) => (isRTL ? reach - distance : distance);

export function setDirection(rtl: boolean) {
  I18nManager.allowRTL(rtl);
  I18nManager.forceRTL(rtl);
}
