import { parsePhoneNumberFromString } from 'libphonenumber-js/mobile';
import { expect, test } from 'vitest';
import { MARKET_CODES, MARKET_CONFIG } from './markets';
import { isMobileNumber } from './mobileNumbers';
import { toWesternDigits } from './validation';

test.each([
  ['are', '501234567', true],
  ['are', '50 123-4567', true],
  ['are', toWesternDigits('٠٥٠١٢٣٤٥٦٧'), true],
  ['are', '41234567', false],
  ['are', '5', false],
  ['are', '', false],
  ['kwt', '50012345', true],
  ['kwt', '050012345', false],
  ['kwt', '22345678', false],
  ['sau', '501234567', true],
  ['egy', '1001234567', true],
  ['egy', '223456789', false],
  ['bhr', '36001234', true],
  ['qat', '33123456', true],
] as const)('in %s the number %s is a mobile: %s', (market, digits, isMobile) =>
  expect(isMobileNumber(digits, MARKET_CONFIG[market])).toBe(isMobile),
);

test.each(MARKET_CODES)('the numbers of %s are those of the published numbering plan', (code) => {
  const market = MARKET_CONFIG[code];
  const numbers = Array.from({ length: 10_000 }, (_, beginning) =>
    `${beginning}`.padStart(4, '0').padEnd(market.mobileNumLength, '1'),
  );
  const withZero = numbers.filter((_, index) => index % 10 === 0).map((number) => `0${number}`);
  const differing = [...numbers, ...withZero].filter((number) => {
    const published = parsePhoneNumberFromString(market.countryCode + number)?.getType() === 'MOBILE';
    return isMobileNumber(number, market) !== published;
  });
  expect(differing).toEqual([]);
});
