import { expect, test } from 'vitest';
import { isAcceptedByTabby } from './tabby';

test.each([
  [100, false],
  [101, true],
  [4999, true],
  [5000, false],
])('a product for %d can be paid in instalments with the limits 100 and 5000: %s', (price, isTaken) =>
  expect(isAcceptedByTabby(price, { min: 100, max: 5000 })).toBe(isTaken),
);

test.each([
  [10, false],
  [10.01, true],
  [1999, true],
  [1999.01, false],
])('a basket for %d can be paid in instalments with the limits 10 and 2000: %s', (price, isTaken) =>
  expect(isAcceptedByTabby(price, { min: 10, max: 2000 }, true)).toBe(isTaken),
);

test('without known limits nothing can be paid in instalments', () =>
  expect(isAcceptedByTabby(500)).toBe(false));
