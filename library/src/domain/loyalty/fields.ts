import { captilaizeString } from '../texts';
import { digitsOf } from '../validation';

/** The name as the loyalty programme writes it: "Sara Al Amri", whatever the shopper types. */
export const typedMemberName = (text: string) =>
  text.toLowerCase().split(' ').map(captilaizeString).join(' ');

/** The programme accepts only Latin letters. */
export function memberNameFault(name: string) {
  if (!name) return 'please_provide_valid_full_name';
  if (!/^[a-zA-Z0-9 ]+$/.test(name)) return 'please_remove_special_character';
  if (/\d/.test(name)) return 'please_remove_number_character';
  return /^[A-Z][a-z]+ [A-Z][a-z]/.test(name) ? undefined : 'please_provide_valid_full_name';
}

export const codeFault = (code: string) => (/^\d{6}$/.test(code) ? undefined : 'incorrect_otp');

export const isCardNumber = (card: string) => digitsOf(card).length === 16;
