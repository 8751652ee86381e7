import type { MarketConfig } from './markets';
import { nationalNumber } from './phoneNumbers';
import { toWesternDigits } from './validation';

/**
 * The patterns of each market's mobile numbers, without the dialling code. The zero with which calls within the country
 * begin is optional, in countries that have it. The test compares these patterns with the published numbering plans.
 */
const MOBILES: Partial<Record<string, RegExp>> = {
  AE: /^0?5[02-68]\d{7}$/,
  BH: /^(3([0-79]\d|8[0-57-9])\d|6(3(00|33|6[16])|441|6(3[03-9]|[69]\d|7[0-689])))\d{4}$/,
  EG: /^0?1[0-25]\d{8}$/,
  KW: /^(41\d\d|5(([05]\d|1[0-7]|6[56])\d|2(22|5[25])|7(55|77)|88[58]|999)|6((0[034679]|5[015-9]|6\d)\d|1(00|11|6[16])|2[26]2|3[36]3|4[46]4|7(0[013-9]|[67]\d)|8[68]8|9([069]\d|3[039]))|9(([04679]\d|8[057-9])\d|1(00|1[01]|99)|2(00|2\d)|3(00|3[03])|5(00|5\d)))\d{4}$/,
  QA: /^[35-7]\d{7}$/,
  SA: /^0?(579[0-8]\d{5}|5([013-689]\d|7[0-8])\d{6})$/,
};

export type NumberFormat = Pick<MarketConfig, 'countryCode' | 'mobileNumLength'>;

/**
 * A typed, pasted or automatically filled number in the format of the forms: without dialling code, leading zero and
 * spaces. Numbers of Kuwait can begin with the digits of its dialling code. Without "+", these digits are therefore the code
 * only if a whole number follows them. Until then all digits stay as typed: one may be too many, or others still missing.
 */
export const typedMobileNumber = (text: string, { countryCode, mobileNumLength }: NumberFormat) => {
  const digits = toWesternDigits(text).replace(/[^\d+]/g, '');
  const code = countryCode.slice(1);
  const mayHaveCode = digits.startsWith(code);
  if (mayHaveCode && digits.length < code.length + mobileNumLength) return digits;
  const national = nationalNumber(countryCode, mayHaveCode ? `+${digits}` : digits.replace(/^00/, '+'));
  return national.replace(/^0/, '').slice(0, mobileNumLength);
};

/** Spaces, hyphens and brackets between the digits are allowed. */
export const isMobileNumber = (number: string, market?: Pick<MarketConfig, 'code'>) =>
  !!MOBILES[market?.code.alpha2 ?? '']?.test(number.replace(/[\s()-]/g, ''));
