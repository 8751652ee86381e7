import { expect, test } from 'vitest';
import { isAcceptedByPostpay } from './postpay';

const limits = { min_amount: 500, max_amount: 900 };

test.each([
  ['4.99', limits, false],
  ['5.00', limits, true],
  ['9.00', limits, true],
  ['9.01', limits, false],
  ['0.499', limits, false], // a dinar has three decimals
  ['0.500', limits, true],
  ['4.99', { max_amount: 900 }, true],
  ['9.01', { min_amount: 500, max_amount: null }, true],
  ['4.99', {}, true], // the provider has not answered yet
])('a total of %s is accepted only within the limits %o', (total, within, taken) =>
  expect(isAcceptedByPostpay(total, within)).toBe(taken),
);
