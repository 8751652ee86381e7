import type { TextStyle } from 'react-native';
import { storedNow } from './storage.web';

/** Whether the layout is right-to-left. Read synchronously: fonts and sizes depend on it while the code loads. */
export const isRTL = storedNow('language') === 'ar';

/** Text alignments that react-native-web supports but its types don't declare. */
export const alignStart = 'start' as TextStyle['textAlign'];
export const alignInputStart = alignStart;
export const numberKeyboard = 'number-pad';
export const latinKeyboard = 'ascii-capable';
export const alignEnd = 'end' as TextStyle['textAlign'];

/** Browsers count from the start, with negative offsets in right-to-left lists. */
export const scrolledBy = (distance: number, _reach: number) => (isRTL ? -distance : distance);

export const rowStart = undefined;

if (globalThis.document) {
  document.documentElement.dir = isRTL ? 'rtl' : 'ltr';
  document.documentElement.lang = isRTL ? 'ar' : 'en';
}

/** Not needed: the next start reads the stored language. */
export function setDirection(_rtl: boolean) {}

export function setLanguageOfSystem(_language: string) {}
