import type { TextStyle } from 'react-native';

/** Whether this run of the app reads from right to left: fonts and sizes are fixed by it while the code loads. */
export const isRTL = globalThis.localStorage?.getItem('language') === 'ar';

/** The text alignment towards the end of a line. The toolkit's types know it only by a phone's name. */
export const alignEnd = 'end' as TextStyle['textAlign'];

if (globalThis.document) {
  document.documentElement.dir = isRTL ? 'rtl' : 'ltr';
  document.documentElement.lang = isRTL ? 'ar' : 'en';
}

/** The next start reads the stored language again. */
export function setDirection(_rtl: boolean) {}
