import { expect, test } from 'vitest';
import { heldOf, purchaseOf } from './purchase';

test.each([
  ['no limit of its own', { stock: 25 }, 30, 'open', 10],
  ['no limit of its own, but a small stock', { stock: 4 }, 3, 'open', 4],
  ['a limit', { max_sale_qty: 3, stock: 10 }, 0, 'open', 3],
  ['a limit above the stock', { max_sale_qty: 3, stock: 2 }, 0, 'open', 2],
  ['a limit above 10', { max_sale_qty: 20, stock: 50 }, 5, 'open', 10],
  ['a limit, and one unit in the basket', { max_sale_qty: 3, stock: 10 }, 1, 'open', 2],
  ['a limit that the basket has reached', { max_sale_qty: 3, stock: 10 }, 3, 'limitReached', 1],
  ['a limit below the quantity in the basket', { max_sale_qty: 3, stock: 10 }, 7, 'limitReached', 1],
  ['no stock', { stock: 0, isInStock: false }, 0, 'soldOut', 1],
  ['a reached limit, but marked as sold out', { isInStock: false, max_sale_qty: 3 }, 3, 'soldOut', 1],
  [
    'the attribute that stops orders',
    { isInStock: false, attributes: [{ key: 'is_buyable', value: '0' }] },
    0,
    'notOrderable',
    1,
  ],
])('the purchase state and the maximum quantity of a product with %s', (_, product, held, state, most) => {
  const plain = { stock: 10, isInStock: true, max_sale_qty: 0, attributes: [] };
  expect(purchaseOf({ ...plain, ...product }, held)).toMatchObject({ state, most });
});

test('the quantity in the basket adds up all lines of the product, except those without product data', () => {
  const line = (sku: string, qty: number, known = true) => ({
    sku,
    qty,
    price: 1,
    itemData: known ? { sku } : {},
  });
  expect(heldOf('1', [line('1', 2), line('2', 4), line('1', 1), line('1', 8, false)])).toBe(3);
});
