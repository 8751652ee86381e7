import { expect, test } from 'vitest';
import { instalments } from './instalments';

test.each([
  [100, 4, 2, [25, 25, 25, 25]],
  [123.5, 4, 2, [30.89, 30.87, 30.87, 30.87]],
  [10, 3, 2, [3.34, 3.33, 3.33]],
  [9.25, 4, 3, [2.314, 2.312, 2.312, 2.312]],
  [50, 1, 2, [50]],
])('a total of %d is divided into %d instalments with %d decimals', (total, parts, decimals, amounts) =>
  expect(instalments(total, parts, decimals)).toEqual(amounts),
);
