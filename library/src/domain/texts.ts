import { toWesternDigits } from './validation';

export const captilaizeString = (text = '') => text.charAt(0).toUpperCase() + text.slice(1);

/** Begins every word with a capital letter, and leaves all other letters: "SPF 30 Anti-Age". */
export const capitaliseWords = (text: string) => text.replace(/[^\s/(-]+/g, captilaizeString);

const WORDS = /[\w\u00C0-\u1FFF]+(['’][st]\b)?/g;

/** Capitalises every word: "L'Oréal Women's-Care", whatever the original case. */
export const capitalizeFirstLetter = (text = '') =>
  text.toLowerCase().replace(WORDS, (word) => captilaizeString(word));

/**
 * A text as searches compare it: without accents, hamzas and vowel signs, in lower case and with Western digits. In Arabic many
 * people type "ه" for "ة", and "ي" for "ى".
 */
export const simplified = (text: string) =>
  toWesternDigits(text.normalize('NFD').replace(/[\u0300-\u036f\u064b-\u065f]/g, ''))
    .replace(/ة/g, 'ه')
    .replace(/ى/g, 'ي')
    .toLowerCase();

/** Whether a text contains what the shopper searches for, whatever its case, accents and digits. */
export const isFoundIn = (text: string, search: string) =>
  simplified(text).includes(simplified(search.trim()));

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
