import { toWesternDigits } from './validation';

export const captilaizeString = (text = '') => text.charAt(0).toUpperCase() + text.slice(1);

const WORDS = /[\w\u00C0-\u1FFF]+(['’][st]\b)?/g;

/** Capitalises every word: "L'Oréal Women's-Care", whatever the original case. */
export const capitalizeFirstLetter = (text = '') =>
  text.toLowerCase().replace(WORDS, (word) => captilaizeString(word));

/** Whether a text contains what the shopper searches for, in upper or lower case, with Western or Arabic digits. */
export function isFoundIn(text: string, search: string) {
  const plain = (typed: string) => toWesternDigits(typed).toLowerCase();
  return plain(text).includes(plain(search.trim()));
}

const BEGINS_IN_ARABIC = /^[^a-z]*[\u0600-\u06ff]/i;
const WITH_SIGN = /\B\+\d+|[a-z\d]+[+®™]+(?![a-z\d])/gi;

/**
 * Keeps a sign on its side of the number or the Latin word that it belongs to: among Arabic words "SPF 50+" would read
 * "+SPF 50". The first mark keeps the text itself right-to-left.
 */
export function withSignsInPlace(text: string) {
  const marked = text.replace(WITH_SIGN, '\u200e$&\u200e');
  return marked !== text && BEGINS_IN_ARABIC.test(text) ? `\u200f${marked}` : text;
}

/** Replaces Western digits by Arabic ones. */
export const arabicDigits = (text = '') =>
  text.replace(/\d/g, (digit) => String.fromCharCode(0x660 + Number(digit)));
