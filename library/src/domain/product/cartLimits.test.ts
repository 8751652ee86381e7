import { expect, test } from 'vitest';
import { checkIfPurchaseLimitReached, mostUnits } from './cartLimits';

test.each([
  { stock: 25, max_sale_qty: 0, most: 10, why: 'the shop has a limit where the product has none' },
  { stock: 7, max_sale_qty: 0, most: 7, why: 'no more than there are' },
  { stock: '2.0000', max_sale_qty: '3', most: 2, why: 'texts count too' },
  { stock: 5, max_sale_qty: 3, most: 3, why: "the product's own limit" },
  { stock: 0, max_sale_qty: 3, most: 0, why: 'sold out' },
  { stock: 5, max_sale_qty: undefined, most: 0, why: 'a limit that is not known allows nothing' },
])('a basket may hold $most of a product: $why', ({ most, ...itemData }) => {
  expect(mostUnits(itemData)).toBe(most);
  const basketWith = (qty: number) => [{ sku: '1', qty, price: 1, itemData }];
  expect(checkIfPurchaseLimitReached({ sku: '1' }, basketWith(most + 1))).toBe(true);
  expect(checkIfPurchaseLimitReached({ sku: '1' }, basketWith(Math.max(most, 1)))).toBe(true);
  expect(checkIfPurchaseLimitReached({ sku: '1' }, basketWith(most - 1))).toBe(false);
  expect(checkIfPurchaseLimitReached({ sku: '2' }, basketWith(most))).toBe(false);
});
