export const captilaizeString = (text = '') => text.charAt(0).toUpperCase() + text.slice(1);

const WORDS = /[\w\u00C0-\u1FFF]+(['’][st]\b)?/g;

/** Capitalises every word: "L'Oréal Women's-Care", whatever the original case. */
export const capitalizeFirstLetter = (text = '') =>
  text.toLowerCase().replace(WORDS, (word) => captilaizeString(word));

/** Replaces Western digits by Arabic ones. */
export const arabicDigits = (text = '') =>
  text.replace(/\d/g, (digit) => String.fromCharCode(0x660 + Number(digit)));
