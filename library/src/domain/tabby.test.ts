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

test('without limits nothing is paid in parts', () => expect(takesTabby(500)).toBe(false));
