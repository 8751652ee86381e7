import { expect, test } from 'vitest';
import { cartLine, cartTotals } from '../basket/cart';
import { checkoutProgress, shippingInfo } from './reports';

const line = (sku: string, price: number, id?: string) =>
  cartLine({
    ...{ item_id: 1, quote_id: 1, sku, qty: 2, price },
    itemData: {
      ...{ sku, title: 'Serum', price: 49 },
      gtm_attributes: id ? { id, name: 'Glow Serum', variant: 'of all', price: 60 } : undefined,
    },
  })!;

const checkout = {
  lines: [line('10', 49, 'T10'), line('11', 0)],
  totals: cartTotals({
    ...{ items_qty: 4, subtotal_incl_tax: 98, shipping_incl_tax: 15, discount_amount: -5 },
    base_grand_total: 118,
    total_segments: [
      { code: 'surcharge', value: 10 },
      { code: 'grand_total', value: 118 },
    ],
  })!,
  coupon: 'GLOW20',
  isCollected: false,
};

test('the customer-data event has all lines and sums, and for a collected order the total without fees', () => {
  const market = { language: 'ar', currency: 'AED', country: 'United Arab Emirates' };
  expect(checkoutProgress(3, checkout, market)).toMatchObject({
    ...{ step_number: 3, step_title: 'Payment Info', voucher_code: 'GLOW20' },
    product_list: [
      { product_id: 'T10', quantity: 2 },
      { product_id: '11', quantity: 2 },
    ],
    ...{ product_ids: ['T10'], variant_ids: ['10', '11'], total_quantity: 4, total_price: 118 },
    ...{ cod_fee: 10, subtotal: 98, delivery_fee: 15, discount: -5 },
  });
  expect(checkoutProgress(2, { ...checkout, isCollected: true }, market).total_price).toBe(93);
});

test("the analytics event has the delivery type and no free gifts, and isn't sent for free gifts alone", () => {
  expect(shippingInfo(checkout, 'AED')).toMatchObject({
    ...{ item_ids: '["T10"]', coupon: 'GLOW20', value: 118, currency: 'AED' },
    ...{ shipping_tier: 'Home Delivery', delivery_type: 'Home Delivery' },
    items: [{ item_id: 'T10', item_name: 'Glow Serum', item_variant: '10', price: 49, quantity: 2 }],
  });
  expect(shippingInfo({ ...checkout, lines: checkout.lines.slice(1) }, 'AED')).toBeUndefined();
});
