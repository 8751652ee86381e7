import { expect, test } from 'vitest';
import { cartTotals } from './cart';
import { basketTotal } from './totals';

const segment = (code: string, value: number) => ({ code, value });

test.each([
  ['before delivery and surcharge', [segment('grand_total', 25), segment('surcharge', 2)], 18],
  ['without a surcharge', [segment('grand_total', 25)], 20],
  ['without a total', [segment('subtotal', 25)], 0],
  ['without any sums', undefined, 0],
])('the total of a basket %s', (_, total_segments, total) => {
  expect(basketTotal(cartTotals({ total_segments, shipping_incl_tax: 5 }))).toBe(total);
});

test('a basket whose totals have not come costs nothing yet', () => expect(basketTotal()).toBe(0));
