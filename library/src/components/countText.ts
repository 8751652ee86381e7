import { arabicDigits } from '../domain/texts';
import { isRTL } from '../platform/direction';

/** A number of products, in the digits of the language. */
export const countText = (count: number) => (isRTL ? arabicDigits(`${count}`) : `${count}`);
