/** An address of the usual form, hyphens included. */
export const EMAIL_REGEX =
  /^(([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*)|(".+"))@((\[\d{1,3}\.\d{1,3}\.\d{1,3}\.\d{1,3}\])|(([a-zA-Z\-0-9]+\.)+[a-zA-Z]{2,}))$/;
export const EMOJI_REGEX = /^[a-zA-Z0-9@_+'.]+$/;

/** What the shop takes for an e-mail address: Latin letters, and no hyphens. */
export const isEmail = (text: string) => EMAIL_REGEX.test(text) && EMOJI_REGEX.test(text);

const NAME = "[\u0621-\u064Aa-zA-Z'-.]+";
const FULL_NAME = new RegExp(`^${NAME}( ${NAME}){1,2}$`);

/** Two or three words. */
export const isFullName = (text: string) => FULL_NAME.test(text);

const LONG_FULL_NAME = new RegExp(`^\\s*${NAME}(\\s+${NAME})+\\s*$`);
/** Two words or more, as parcels are addressed to. */
export const isLongFullName = (text: string) => LONG_FULL_NAME.test(text);

/** What is wrong with a field, as the key of the text that says so. */
export const emailFault = (text: string) => (isEmail(text) ? undefined : 'please_enter_a_valid_email');
export const fullNameFault = (text: string) =>
  isFullName(text) ? undefined : 'please_provide_valid_full_name';

/** Phones in Arabic may type digits of their own. Numbers are kept in the ones that every service reads. */
export const toWesternDigits = (text: string) =>
  text.replace(/[٠-٩]/g, (digit) => String(digit.charCodeAt(0) - 0x0660));
