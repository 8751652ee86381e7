import { expect, test } from 'vitest';
import { checkIfPurchaseLimitReached, mostUnits } from './cartLimits';

test.each([
  { stock: 25, max_sale_qty: 0, most: 10, why: "the shop's limit applies to products without their own" },
  { stock: 7, max_sale_qty: 0, most: 7, why: 'the stock is lower than the limit' },
  { stock: '2.0000', max_sale_qty: '3', most: 2, why: 'the numbers are sent as texts' },
  { stock: 5, max_sale_qty: 3, most: 3, why: "the product's own limit" },
  { stock: 0, max_sale_qty: 3, most: 0, why: 'sold out' },
  { stock: 5, max_sale_qty: undefined, most: 0, why: 'the limit is unknown' },
])('a basket can contain $most units of a product: $why', ({ most, ...itemData }) => {
  expect(mostUnits(itemData)).toBe(most);
  const basketWith = (qty: number) => [{ sku: '1', qty, price: 1, itemData }];
  expect(checkIfPurchaseLimitReached({ sku: '1' }, basketWith(most + 1))).toBe(true);
  expect(checkIfPurchaseLimitReached({ sku: '1' }, basketWith(Math.max(most, 1)))).toBe(true);
  expect(checkIfPurchaseLimitReached({ sku: '1' }, basketWith(most - 1))).toBe(false);
  expect(checkIfPurchaseLimitReached({ sku: '2' }, basketWith(most))).toBe(false);
});
