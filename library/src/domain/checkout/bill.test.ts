import { expect, test } from 'vitest';
import { cartTotals } from '../basket/cart';
import { billOfCart } from './bill';
import type { CheckoutDraft } from './steps';

const address = { country_id: 'KW' };
const collectedAt = (click_and_collect_type: string): CheckoutDraft => ({
  delivery: address,
  store: { store_code: '1', click_and_collect_type } as CheckoutDraft['store'],
});

test.each([
  [
    'at home, for less than one dinar',
    { delivery: address },
    0.5,
    { label: 'delivery_fee', amount: 0.5 },
    11.5,
  ],
  ['at home, for nothing', { delivery: address }, 0, { label: 'delivery_fee', amount: 0 }, 11],
  [
    'at a collection point',
    collectedAt('pudo_pickup'),
    0.5,
    { label: 'collection_Charge', amount: 0.5 },
    11.5,
  ],
  ['at a store', collectedAt('reserve_and_collect'), 0, undefined, 11],
  ['nobody knows where', {}, 0.5, undefined, 10],
])('an order that arrives %s', (_, draft, fee, delivery, total) => {
  const totals = cartTotals({
    ...{ subtotal_incl_tax: 12, discount_amount: -2, shipping_incl_tax: fee, base_grand_total: 11 + fee },
    total_segments: [{ code: 'surcharge', value: 1 }],
  })!;
  expect(billOfCart(totals, draft, [])).toMatchObject({ subtotal: 12, discount: 2, delivery, total });
});
