import { expect, test } from 'vitest';
import { cartLine, cartTotals } from '../basket/cart';
import { checkoutProgress } from './reports';

const line = (sku: string, price: number, id?: string) =>
  cartLine({
    item_id: 1,
    quote_id: 1,
    sku,
    qty: 2,
    price,
    itemData: { gtm_attributes: id ? { id } : undefined },
  })!;

test('the customer-data service hears of all that is bought, and of what it costs with all fees', () => {
  const totals = cartTotals({
    ...{ items_qty: 4, subtotal_incl_tax: 98, shipping_incl_tax: 15, discount_amount: -5 },
    total_segments: [
      { code: 'surcharge', value: 10 },
      { code: 'grand_total', value: 118 },
    ],
  })!;
  const lines = [line('10', 49, 'T10'), line('11', 0)];
  const market = { language: 'ar', currency: 'AED', country: 'United Arab Emirates' };
  expect(checkoutProgress(3, lines, totals, 'GLOW20', market)).toMatchObject({
    ...{ step_number: 3, step_title: 'Payment Info', voucher_code: 'GLOW20' },
    product_list: [
      { product_id: 'T10', quantity: 2 },
      { product_id: '11', quantity: 2 },
    ],
    ...{ product_ids: ['T10'], variant_ids: ['10', '11'], total_quantity: 4, total_price: 118 },
    ...{ cod_fee: 10, subtotal: 98, delivery_fee: 15, discount: -5 },
  });
});
