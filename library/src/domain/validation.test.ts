import { expect, test } from 'vitest';
import { MARKET_CONFIG } from './markets';
import { isEmail, isFullName, mobileNumbers, toWesternDigits } from './validation';

test.each([
  ['sara.al_amri+shop@mail.example.com', true],
  ["o'hara@example.ae", true],
  ['sara@example.c', false],
  ['sara..a@example.com', false],
  ['sara @example.com', false],
  ['sara@example', false],
  ['sara-a@example.com', false],
  ['sara@my-shop.com', false],
  ['"sara"@example.com', false],
  ['sara@[10.0.0.1]', false],
  ['سارة@example.com', false],
  ['', false],
])('the e-mail address %s passes: %s', (text, passes) => expect(isEmail(text)).toBe(passes));

test.each([
  ['Sara Al-Amri', true],
  ["Sara M. O'Hara", true],
  ['سارة محمد العامري', true],
  ['Sara', false],
  ['Sara Maryam Al Amri', false],
  ['Sara  Amri', false],
  ['سارَة محمد', false],
  ['Sara 2nd', false],
])('the name %s passes: %s', (text, passes) => expect(isFullName(text)).toBe(passes));

test.each([
  ['are', '501234567', true],
  ['are', toWesternDigits('٠٥٠١٢٣٤٥٦٧'), true],
  ['are', '41234567', false],
  ['are', '5', false],
  ['are', '', false],
  ['kwt', '50012345', true],
  ['kwt', '22345678', false],
  ['sau', '501234567', true],
  ['egy', '1001234567', true],
  ['egy', '223456789', false],
  ['bhr', '36001234', true],
  ['qat', '33123456', true],
] as const)('in %s the number %s is a mobile: %s', async (market, digits, isMobile) =>
  expect((await mobileNumbers())(digits, MARKET_CONFIG[market])).toBe(isMobile),
);
