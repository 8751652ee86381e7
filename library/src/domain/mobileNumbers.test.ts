import { parsePhoneNumberFromString } from 'libphonenumber-js/mobile';
import { expect, test } from 'vitest';
import { MARKET_CODES, MARKET_CONFIG } from './markets';
import { isMobileNumber, typedMobileNumber } from './mobileNumbers';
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
] as const)('in %s the number %s is a valid mobile number: %s', (market, digits, isMobile) =>
  expect(isMobileNumber(digits, MARKET_CONFIG[market])).toBe(isMobile),
);

test.each([
  ['are', '0501234567', '501234567'],
  ['are', '٠٥٠١٢٣٤٥٦٧', '501234567'],
  ['are', '+971 50 123 4567', '501234567'],
  ['are', '00971501234567', '501234567'],
  ['are', '50123456789', '501234567'],
  ['egy', '01001234567', '1001234567'],
  ['kwt', '50012345', '50012345'],
  ['kwt', '96550012345', '50012345'],
  ['kwt', '96550012', '96550012'],
  ['kwt', '965500123', '965500123'],
] as const)('in %s the typed number %s becomes %s', (market, text, digits) =>
  expect(typedMobileNumber(text, MARKET_CONFIG[market])).toBe(digits),
);

test.each(MARKET_CODES)('the mobile numbers of %s are those of the published numbering plan', (code) => {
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
