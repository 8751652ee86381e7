import { expect, test } from 'vitest';
import { takesTabby } from './tabby';

test.each([
  [100, false],
  [101, true],
  [4999, true],
  [5000, false],
])('a price of %d between limits of 100 and 5000: %s', (price, isTaken) =>
  expect(takesTabby(price, { min: 100, max: 5000 })).toBe(isTaken),
);

test.each([
  [10, false],
  [10.01, true],
  [1999, true],
  [1999.01, false],
])('a bag worth %d between limits of 10 and 2000: %s', (price, isTaken) =>
  expect(takesTabby(price, { min: 10, max: 2000 }, true)).toBe(isTaken),
);

test('without limits nothing is paid in parts', () => expect(takesTabby(500)).toBe(false));
