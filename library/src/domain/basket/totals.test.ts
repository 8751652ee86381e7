import { expect, test } from 'vitest';
import { cartTotals } from './cart';
import { basketTotal, splitTotal } from './totals';

const segment = (code: string, value: number) => ({ code, value });

test.each([
  ['with a surcharge', [segment('grand_total', 25), segment('surcharge', 2)], 18],
  ['without a surcharge', [segment('grand_total', 25)], 20],
  ['without a total', [segment('subtotal', 25)], 0],
  ['without any sums', undefined, 0],
])(
  "the basket's total excludes delivery and payment fees, and is 0 if the shop sends no total: %s",
  (_, total_segments, total) => {
    expect(basketTotal(cartTotals({ total_segments, shipping_incl_tax: 5 }))).toBe(total);
  },
);

test("the basket's total is 0 until the totals are loaded", () => expect(basketTotal()).toBe(0));

test.each([
  ['nothing', [], 0, 25],
  ['a part', [segment('orvi_payment', -10), segment('balance_payable', 15)], 10, 15],
  ['a part, written without a sign', [segment('orvi_payment', 10)], 10, 15],
  ['all', [segment('orvi_payment', -25), segment('balance_payable', 0)], 25, 0],
])(
  'the total is split into loyalty points and the amount left to pay; points pay %s',
  (_, total_segments, byPoints, balance) => {
    expect(splitTotal(cartTotals({ base_grand_total: 25, total_segments })!)).toEqual({ byPoints, balance });
  },
);
