import { expect, test } from 'vitest';
import { amountToSpend, basketPoints, pointsFor } from './earning';

test.each([
  ['the amount is rounded half up before it is multiplied', [37.5, 0.5, 1], 19],
  ['half a point is rounded down', [5, 0.5, 1], 2],
  ['more than half a point is rounded up', [251, 0.01, 1], 3],
  ['the ratio of the tier multiplies', [100, 1, 1.5], 150],
  ['nothing is bought', [0, 1, 1], undefined],
  ['the ratio of the currency is unknown', [100, undefined, 1], undefined],
  ['the ratio of the tier is unknown', [100, 1, undefined], undefined],
  ['the amount is below 0', [-100, 1, 1], undefined],
] as const)('the points for a purchase: %s', (_, [amount, accrual, tier], points) => {
  expect(pointsFor(amount, accrual, tier)).toBe(points);
});

test('for a basket the ratios are multiplied first, so half a point can be rounded up instead of down', () => {
  expect([pointsFor(50, 0.1, 1.5), basketPoints(50, 0.1, 1.5)]).toEqual([7, 8]);
  expect(basketPoints(50, undefined, 1.5)).toBeUndefined();
});

test.each([
  ['one point for each unit of currency', [450, 1, 2], 225],
  ['half a unit is rounded up', [451, 1, 2], 226],
  ['more points for each unit', [450, 3, 2], 75],
  ['the recognition ratio is not loaded', [450, undefined, 2], 225],
  ['the points are unknown', [undefined, 1, 2], undefined],
  ['the ratio of the tier is unknown', [450, 1, undefined], undefined],
  ['the ratio of the tier is 0', [450, 1, 0], undefined],
] as const)('the amount to spend to reach the next tier: %s', (_, [points, recognition, tier], amount) => {
  expect(amountToSpend(points, recognition, tier)).toBe(amount);
});
