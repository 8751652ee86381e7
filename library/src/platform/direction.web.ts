import type { TextStyle } from 'react-native';
import { storedNow } from './storage.web';

/** Whether this run of the app reads from right to left: fonts and sizes are fixed by it while the code loads. */
export const isRTL = storedNow('language') === 'ar';

/** The text alignments towards a line's ends. The toolkit's types know them only by a phone's names. */
export const alignStart = 'start' as TextStyle['textAlign'];
export const alignInputStart = alignStart;
export const alignEnd = 'end' as TextStyle['textAlign'];

/** Browsers count from the start, below zero when a row runs to the left. */
export const scrolledBy = (distance: number, _reach: number) => (isRTL ? -distance : distance);

if (globalThis.document) {
  document.documentElement.dir = isRTL ? 'rtl' : 'ltr';
  document.documentElement.lang = isRTL ? 'ar' : 'en';
}

/** The next start reads the stored language again. */
export function setDirection(_rtl: boolean) {}
