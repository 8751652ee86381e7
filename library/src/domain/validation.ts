export const EMAIL_REGEX =
  /^(([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*)|(".+"))@((\[\d{1,3}\.\d{1,3}\.\d{1,3}\.\d{1,3}\])|(([a-zA-Z\-0-9]+\.)+[a-zA-Z]{2,}))$/;
export const EMOJI_REGEX = /^[a-zA-Z0-9@_+'.]+$/;

/** Any usual e-mail address, also with hyphens. Guests order with it, and customers of the web shop sign in with it. */
export const isUsualEmail = (text: string) => EMAIL_REGEX.test(text);
/** The e-mail addresses that new accounts can have: Latin letters, and no hyphens. */
export const isEmail = (text: string) => isUsualEmail(text) && EMOJI_REGEX.test(text);

const NAME = "[\u0621-\u064Aa-zA-Z'-.]+";
const FULL_NAME = new RegExp(`^${NAME}( ${NAME}){1,2}$`);

/** Two or three words. */
export const isFullName = (text: string) => FULL_NAME.test(text);

const LONG_FULL_NAME = new RegExp(`^\\s*${NAME}(\\s+${NAME})+\\s*$`);
/** Two words or more, as deliveries need. */
export const isLongFullName = (text: string) => LONG_FULL_NAME.test(text);

/** The key of the error text for a field; undefined when it is valid. */
export const emailFault = (text: string, isValid = isEmail) =>
  isValid(text) ? undefined : ('please_enter_a_valid_email' as const);
export const fullNameFault = (text: string) =>
  isFullName(text) ? undefined : 'please_provide_valid_full_name';

/** Arabic and Persian keyboards may type digits of their own. Numbers are stored and sent with Western ones. */
export const toWesternDigits = (text: string) =>
  text.replace(/[\u0660-\u0669\u06f0-\u06f9]/g, (digit) => String(digit.charCodeAt(0) & 0xf));

/** The digits of a typed number, without the blanks and hyphens between them. */
export const digitsOf = (text: string) => toWesternDigits(text).replace(/\D/g, '');

/** A card number in groups of four, as it is written on the card. */
export const groupedNumber = (number: string) => digitsOf(number).replace(/(.{4})(?=.)/g, '$1 ');

/**
 * The text of a number field after a change, and the new position of the cursor: behind the same number of digits as
 * before. `write` puts the digits into groups. When the shopper deletes only the separator between two groups, the digit
 * before it is deleted as well: otherwise `write` would just add the separator again.
 */
export function regroupDigits(write: (text: string) => string, shown: string, typed: string, cursor: number) {
  const isDeletion =
    typed.length < shown.length && typed === shown.slice(0, cursor) + shown.slice(cursor + 1);
  if (isDeletion && write(typed) === shown) {
    typed = typed.slice(0, cursor - 1) + typed.slice(cursor);
    cursor--;
  }
  const text = write(typed);
  const digits = digitsOf(typed.slice(0, cursor)).length;
  const before = new RegExp(`^(\\D*\\d){${digits}}`).exec(text);
  return { text, cursor: cursor < typed.length && before ? before[0].length : text.length };
}
