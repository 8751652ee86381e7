import { ageText } from '../../../domain/dates';
import { isRTL } from '../../../platform/direction';

/** Gives the line the direction of the app, whatever script a name is in. */
const DIRECTION = isRTL ? '\u200f' : '\u200e';
/** Keeps the order of a line whose parts are in different scripts. */
const isolated = (text: string) => `\u2068${text}\u2069`;

/** Who wrote something, and how long ago. */
export const byline = (name: string, date: string, language: 'en' | 'ar') =>
  `${DIRECTION}${isolated(name)} - ${isolated(ageText(date, new Date(), language))}`;
