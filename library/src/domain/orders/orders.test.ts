import { expect, test } from 'vitest';
import { addressLine, isValidAddress } from '../addresses/form';
import { MARKET_CODES } from '../markets';
import { firstOrders } from '../../../../sandbox/gateway/orderHistory';
import { orderRecord as asSent } from '../../../../sandbox/gateway/orderRecords';
import { billOf, offersOf } from './bill';
import { findOrders, titleOf, withOrders } from './list';
import {
  boughtLines,
  cancelledUnits,
  deliveryKindOf,
  expectedDelivery,
  orderRecord,
  shippingOf,
  type OrderRecord,
} from './order';
import { isUnder, labelOf, orderStatusColours } from './status';
import { timelineOf } from './timeline';

const order = (fields: object = {}) => orderRecord({ entity_id: 1, ...fields })!;

test.each([
  ['delivered', 'complete', 'delivered_state', 'green'],
  ['delivered', 'processing', 'processing_state', 'green'],
  ['dispatched', 'canceled', 'cancelled_state', 'light_orange'],
  ['canceled', 'canceled', 'cancelled_state', 'dark_gray'],
  ['complete_return', 'closed', 'return_state', 'dark_gray'],
  ['cancelled_failed_delivery', 'closed', 'refund_state', 'dark_gray'],
  ['collected_by_customer', 'processing', 'collected_state', 'light_orange'],
  ['settlement_failed', 'payment_review', undefined, 'red'],
])('the status %s with the state %s has the label %s and the colour %s', (status, state, label, colour) => {
  expect(labelOf({ status, state })).toBe(label);
  expect(label === undefined || isUnder(label as 'delivered_state', { status, state })).toBe(true);
  expect(orderStatusColours(status)).toBe(colour);
});

test('an order is found by its number, a SKU or the name of its first product, and can be listed under two labels', () => {
  const orders = [
    order({ entity_id: 2, increment_id: '1001234', status: 'failed_delivery', items: [{ sku: '77' }] }),
    order({ status: 'delivered', state: 'processing', items: [{ sku: '9-ab', name: 'Rose Water' }] }),
  ];
  const found = (...wanted: [text: string, label?: 'processing_state' | 'delivered_state']) =>
    findOrders(orders, { 77: 'Night Cream' }, ...wanted).map(({ entity_id }) => entity_id);
  expect(found('')).toEqual([2, 1]);
  expect(found('1234')).toEqual([2]);
  expect(found('١٢٣٤')).toEqual([2]);
  expect(found(' 9-AB ')).toEqual([1]);
  expect(found('night')).toEqual([2]);
  expect(found('rose', 'delivered_state')).toEqual([1]);
  expect(found('', 'processing_state')).toEqual([2, 1]);
});

test('an order that is loaded again replaces its earlier record, and orders are sorted from new to old', () => {
  const known = [order({ entity_id: 3 }), order({ entity_id: 1, status: 'picked' })];
  const received = [order({ entity_id: 2 }), order({ entity_id: 1, status: 'dispatched' })];
  expect(withOrders(known, received).map(({ entity_id, status }) => [entity_id, status])).toEqual([
    [3, ''],
    [2, ''],
    [1, 'dispatched'],
  ]);
});

const history = (...statuses: string[]) => ({
  created_at: '2026-03-05 21:00:00',
  status_histories: statuses.map((status) => ({
    status,
    created_at: '2026-03-06 08:00:00',
    entity_name: 'order',
  })),
});
const benefitPay = { payment: { method: 'checkout_com_upapi_benefitpay' } };

test.each([
  ['no step yet', history('sent_to_oms'), undefined],
  ['accepted', history('accepted'), 1],
  ['dispatched, without the status "accepted"', history('dispatched'), 2],
  ['delivered, without the status "dispatched"', history('delivered', 'accepted'), 3],
  ['collected', history('collected_by_customer', 'accepted'), 3],
  ['an expired BenefitPay payment', { ...history('order_expired_benefitpay'), ...benefitPay }, 1],
  ['a BenefitPay status of an order paid in another way', history('order_expired_benefitpay'), undefined],
])('the timeline of an order shows the steps reached: %s', (_, fields, steps) =>
  expect(timelineOf(order(fields))?.steps).toBe(steps),
);

const shipped = (method: string, fields: object = {}) =>
  order({
    shipping_description: 'In 2 days',
    extension_attributes: { shipping_assignments: [{ shipping: { method } }] },
    ...fields,
  });

test.each<[OrderRecord, string, string | undefined, string, string?]>([
  [shipped('STANDARD'), 'home', 'delivery_fee', 'In 2 days', 'In 2 days'],
  [shipped('STANDARD', { status: 'delivered' }), 'home', 'delivery_fee', ''],
  [shipped('STANDARD', { status: 'complete_return', state: 'closed' }), 'home', 'delivery_fee', ''],
  [shipped('STANDARD', { status: 'partial_return', state: 'complete' }), 'home', 'delivery_fee', ''],
  [shipped('click_and_collect_click_and_collect'), 'store', undefined, ''],
  [
    shipped('click_and_collect', { store_info: { pudo_service: 1, sts_delivery_time_label: 'Today' } }),
    'point',
    'collection_Charge',
    'Today',
  ],
])(
  'a delivery of the kind $1 has the fee label $2 and, when the order is new, the expected date $3',
  (placed, kind, label, expected, later = '') => {
    expect(deliveryKindOf(placed)).toBe(kind);
    expect(billOf(placed).delivery?.label).toBe(label);
    expect(expectedDelivery(placed, true)).toBe(expected);
    expect(expectedDelivery(placed)).toBe(later);
  },
);

test('the delivery fee of an order includes tax, but is 0 for free delivery', () => {
  expect(billOf(order({ shipping_amount: 0, shipping_incl_tax: 5 })).delivery?.amount).toBe(0);
  expect(billOf(order({ shipping_amount: 0.5, shipping_incl_tax: 0.55 })).delivery?.amount).toBe(0.55);
});

test('the offers of an order have the names of known promotions, or else those in the discount description', () => {
  const placed = order({ applied_rule_ids: '7,8', discount_description: 'Buy 1, get 1 free' });
  expect(offersOf(placed, [{ commerce_id: 7, promo_label: 'Buy 1, get 1 free' }])).toEqual([
    'Buy 1, get 1 free',
  ]);
  expect(offersOf(placed, [{ commerce_id: 9, promo_label: 'Gift' }])).toEqual(['Buy 1', ' get 1 free']);
});

test('if only some units are refunded, they count as cancelled only in a partly fulfilled order with a refunded amount', () => {
  const items = [{ sku: '1', price_incl_tax: 5, qty_ordered: 2, qty_refunded: 1 }];
  const partly = { items, total_qty_ordered: 2, total_refunded: 5 };
  const fulfilled = (is_partial_fulfilled: number) => ({ extension_attributes: { is_partial_fulfilled } });
  expect(cancelledUnits(order({ ...partly, ...fulfilled(1) }))).toBe(1);
  expect(cancelledUnits(order({ ...partly, ...fulfilled(0) }))).toBe(0);
  expect(cancelledUnits(order({ ...partly, total_refunded: undefined }))).toBe(0);
});

test.each(MARKET_CODES)('an order in %s has its whole addresses, also when it is read again', (market) => {
  const placed = firstOrders({ id: 1, email: 'layla@example.com' }).find((one) => one.market === market)!;
  const read = orderRecord(asSent(placed, { market, language: 'en', origin: '' }))!;
  for (const address of [shippingOf(read)?.address, read.billing_address]) {
    expect(isValidAddress(address!)).toBe(true);
    expect(addressLine(address!)).toMatch(/Jasmine Street, Palm Tower, 1204$/);
  }
  expect(orderRecord(read)).toEqual(read);
});

test.each(MARKET_CODES)('orders in %s have Arabic names, and their amounts add up', (market) => {
  const orders = firstOrders({ id: 1, email: 'layla@example.com' }).filter((one) => one.market === market);
  expect(orders).toHaveLength(25);
  for (const placed of orders) {
    const read = orderRecord(asSent(placed, { market, language: 'ar', origin: '' }))!;
    const { subtotal, discount, delivery, surcharge, total } = billOf(read);
    expect(subtotal - discount + (delivery?.amount ?? 0) + surcharge).toBeCloseTo(total, 6);
    const lines = boughtLines(read).reduce((sum, line) => sum + line.price_incl_tax * line.qty_ordered, 0);
    expect(lines).toBeCloseTo(subtotal, 6);
    expect(titleOf(read, {})).toMatch(/\p{Script=Arabic}/u);
  }
});
