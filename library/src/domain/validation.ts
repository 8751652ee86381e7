import type { MarketConfig } from './markets';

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

/** Phones in Arabic may type digits of their own. Numbers are kept in the ones that every service reads. */
export const toWesternDigits = (text: string) =>
  text.replace(/[٠-٩]/g, (digit) => String(digit.charCodeAt(0) - 0x0660));

/** The numbering plans are large: they come with the first number that is typed. */
export async function isMobileNumber(digits: string, market?: Pick<MarketConfig, 'code' | 'countryCode'>) {
  const plans = await import('libphonenumber-js/mobile').catch(() => undefined);
  const number = market && plans?.parsePhoneNumberFromString(market.countryCode + digits);
  return number?.getType() === 'MOBILE' && number.country === market?.code.alpha2;
}
