import { expect, test } from 'vitest';
import { heldOf, purchaseOf } from './purchase';

test.each([
  ['no limit of its own', { stock: 25 }, 30, 'open', 10],
  ['no limit of its own, but few left', { stock: 4 }, 3, 'open', 4],
  ['a limit', { max_sale_qty: 3, stock: 10 }, 0, 'open', 3],
  ['a limit above the stock', { max_sale_qty: 3, stock: 2 }, 0, 'open', 2],
  ['a high limit', { max_sale_qty: 20, stock: 50 }, 5, 'open', 10],
  ['a limit, and some in the basket', { max_sale_qty: 3, stock: 10 }, 1, 'open', 2],
  ['a limit that the basket has reached', { max_sale_qty: 3, stock: 10 }, 3, 'limitReached', 1],
  ['a limit that was lowered since', { max_sale_qty: 3, stock: 10 }, 7, 'limitReached', 1],
  ['nothing left', { stock: 0, isInStock: false }, 0, 'soldOut', 1],
  ['something left that is not sold, with a limit', { isInStock: false, max_sale_qty: 3 }, 3, 'soldOut', 1],
  [
    'no orders at present',
    { isInStock: false, attributes: [{ key: 'is_buyable', value: '0' }] },
    0,
    'notOrderable',
    1,
  ],
])('%s', (_, product, held, state, most) => {
  const plain = { stock: 10, isInStock: true, max_sale_qty: 0, attributes: [] };
  expect(purchaseOf({ ...plain, ...product }, held)).toMatchObject({ state, most });
});

test('only lines of the product itself count', () => {
  const line = (sku: string, qty: number, known = true) => ({
    sku,
    qty,
    price: 1,
    itemData: known ? { sku } : {},
  });
  expect(heldOf('1', [line('1', 2), line('2', 4), line('1', 1), line('1', 8, false)])).toBe(3);
});
