/** The first letter in upper case, the rest as it is. */
export const captilaizeString = (text = '') => text.charAt(0).toUpperCase() + text.slice(1);

const WORDS = /[\w\u00C0-\u1FFF]+(['’][st]\b)?/g;

/** Every word with a capital: "L'Oréal Women's-Care", whichever way it was written. */
export const capitalizeFirstLetter = (text = '') =>
  text.toLowerCase().replace(WORDS, (word) => captilaizeString(word));

/** Western digits as Arabic texts write them. */
export const arabicDigits = (text = '') =>
  text.replace(/\d/g, (digit) => String.fromCharCode(0x660 + Number(digit)));
