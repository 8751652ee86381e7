import { IS_IOS } from '../platform/device';
import { isRTL } from '../platform/direction';

/** Android knows a family's bold face only: weights by number belong to iPhones. */
const weight = (ios: string) => (IS_IOS ? ios : isRTL ? 'normal' : 'bold');

export const fontsWeight = {
  weight100: weight('100'),
  weight200: weight('200'),
  weight300: weight('300'),
  weight400: weight('400'),
  weight500: weight('500'),
  weight600: weight('600'),
  weight700: weight('700'),
  weight800: weight('800'),
  weight900: weight('900'),
  weightBold: weight('bold'),
};
