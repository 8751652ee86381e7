import { I18nManager, Settings, type KeyboardTypeOptions, type TextStyle } from 'react-native';
import { IS_ANDROID, IS_IOS } from './device';

type Alignment = TextStyle['textAlign'];

/** Whether the layout is right-to-left. A change takes effect at the next start. */
export const isRTL = I18nManager.isRTL;

/**
 * Aligns text to the start. In right-to-left layouts phones swap left and right, so "left" means right there. By
 * default iPhones would follow the phone's language, not the app's.
 */
export const alignStart: Alignment = isRTL || IS_IOS ? 'left' : undefined;

/** Aligns the text of inputs to the start. In inputs phones don't swap left and right. */
export const alignInputStart: Alignment = isRTL ? 'right' : alignStart;

/**
 * The keyboard for digits. In Arabic, Android keeps groups of digits, as in a card number, in the right order only in
 * fields for telephone numbers.
 */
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

/**
 * The first offset of a horizontal row. In Arabic, an iPhone can otherwise show the end of the row, which looks empty. React
 * Native 0.89 mends this.
 */
export const rowStart = isRTL && IS_IOS ? { x: 1, y: 0 } : undefined;

export function setDirection(rtl: boolean) {
  I18nManager.allowRTL(rtl);
  I18nManager.forceRTL(rtl);
}

/**
 * Tells an iPhone the app's language. From the next start on, it moves the pages in the direction of this language, and asks
 * for permissions in it. Otherwise it would use the language of the phone.
 */
export function setLanguageOfSystem(language: string) {
  if (IS_IOS) Settings.set({ AppleLanguages: [language] });
}
