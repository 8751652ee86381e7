import { expect, test } from 'vitest';
import {
  addToCartEvent,
  addToWishlistEvent,
  analyticValueLimiter,
  checkoutStep,
  purchase,
  removeFromCartEvent,
  selectItemEvent,
  share,
  updateItemCategories,
  viewCartEvent,
  viewItemEvent,
  viewItemListEvent,
} from './analytics';
import type { Product } from './product/products';

const serum: Product = {
  sku: '100',
  id: 7,
  title: 'Serum',
  price: '50.00',
  gtm_attributes: {
    id: 1,
    name: 'Glow Serum',
    brand: 'Lumi',
    category: 'Skin/Face',
    variant: '100-30',
    price: '45.50',
  },
  categorisations: [
    [],
    [
      { label: 'Skin', id: 3 },
      { label: 'Face', id: 4 },
    ],
  ],
};
/** The same product as search returns it. */
const found: Product = {
  ...serum,
  gtm_attributes: undefined,
  gtm: { 'gtm-main-sku': 1, 'gtm-name': 'Glow Serum' },
};
const untagged: Product = {
  sku: '200',
  title: 'Soap',
  final_price: 5,
  attributes: [{ key: 'brand', value: 'Suds' }],
};

test.each([
  [undefined, [' ', ' ', ' ', ' ']],
  ['Skin', ['Skin', ' ', ' ', ' ']],
  ['a/b/c/d/e/f', ['a', 'b', 'c', 'd,e,f']],
])('the category path %s is reported with the levels %j', (item_category, levels) => {
  const item = updateItemCategories(Object.freeze({ item_category }));
  const { item_category2, item_category3, item_category4, item_category5 } = item;
  expect([item_category2, item_category3, item_category4, item_category5]).toEqual(levels);
});

test('a reported value is cut to 99 characters, and an empty one becomes a blank', () => {
  expect(analyticValueLimiter('x'.repeat(120))).toBe('x'.repeat(99));
  expect(analyticValueLimiter('')).toBe(' ');
});

test('the event for a list has its first five products, and an empty list has no event', () => {
  const products = Array.from({ length: 8 }, () => serum);
  const event = viewItemListEvent(
    { id: 123, path: '/en/shop-skincare/face', products },
    'PLP',
    'AED',
    'Product List',
  );
  expect(event).toMatchObject({
    item_list_id: '123',
    item_list_name: 'PLP-Face',
    item_ids: '["1","1","1","1","1"]',
    item_category_ids: '["123","123","123","123","123"]',
  });
  expect(event?.items).toHaveLength(5);
  expect(event?.items[4]).toMatchObject({ item_id: '1', item_brand: 'Lumi', price: 45.5, index: '4' });

  expect(viewItemListEvent([found], 'Search', 'AED', '', 'Search List')).toMatchObject({
    item_list_id: '',
    item_list_name: 'Search List',
    item_ids: '["1"]',
    item_category_ids: '[]',
  });
  expect(viewItemListEvent({ id: 1, products: [] }, 'PLP', 'AED', '')).toBeUndefined();
});

test.each([
  ['/en/shop-skincare/face', 'PLP-SKINCARE'],
  ['/en/offers/face', 'PLP-offers'],
  ['/en', 'PLP-'],
  [undefined, 'PLP-'],
])('the event for selecting a product at %s names the list %s', (path, list) => {
  expect(selectItemEvent({ ...serum, path }, 'AED', undefined, '').item_list_name).toBe(list);
});

test('the event for a new favourite has a quantity of at least one, and the value of all pieces', () => {
  expect(addToWishlistEvent(serum, 'AED', 'Basket', 0)).toMatchObject({
    value: 50,
    items: [{ quantity: 1 }],
  });
  expect(addToWishlistEvent(untagged, 'AED', 'Basket', 2)).toMatchObject({
    value: 10,
    items: [{ item_name: '', item_brand: 'Suds', price: 0, quantity: 2 }],
  });
});

const NOTHING = { item_id: '', item_name: '', item_brand: '', item_category: '', price: 0 };

test.each([
  ['in a list', viewItemListEvent([untagged], 'PLP', 'AED', ''), NOTHING],
  ['selected in a list', selectItemEvent(untagged, 'AED', 0, ''), NOTHING],
  ['viewed', viewItemEvent(untagged, 'AED'), NOTHING],
  ['added to the basket', addToCartEvent(untagged, 1, 'AED'), NOTHING],
  [
    'removed from the basket',
    removeFromCartEvent(untagged, 1, 'AED', 0, ''),
    { ...NOTHING, item_name: 'Soap', item_brand: 'Suds', price: 5 },
  ],
])('the event for a product without analytics tags has the expected item: %s', (_, event, item) => {
  expect(event?.items).toEqual([expect.objectContaining(item)]);
});

test.each([
  ['com.google.android.Gmail', 'Google'],
  ['com.whatsapp', 'whatsapp'],
  ['WhatsApp', 'WhatsApp'],
  [undefined, undefined],
])('sharing with %s is reported as %s', (target, name) => {
  expect(share(serum, target, undefined, undefined, '').sharing_platform).toBe(name);
});

const lines = [
  { sku: '100', qty: 2, price: 45.5, itemData: serum },
  { sku: '200', qty: 1, price: 5, itemData: untagged },
];

test('the event for a checkout step has all lines, and is missing if one is free or the basket is empty', () => {
  const totals = { base_grand_total: '96.00' };
  expect(checkoutStep(lines, 'AED', 'SAVE', totals, { screen_name: 'Secure Checkout' })).toEqual({
    item_ids: '["1","200"]',
    item_category_ids: '[4]',
    items: [
      {
        item_id: '1',
        item_name: 'Glow Serum',
        item_brand: 'Lumi',
        item_category: 'Skin/Face',
        item_category2: 'Skin',
        item_category3: 'Face',
        item_category4: ' ',
        item_category5: ' ',
        item_variant: '100-30',
        price: 45.5,
        quantity: 2,
        currency: 'AED',
      },
      expect.objectContaining({ item_id: '', item_name: 'Soap', item_brand: 'Suds', price: 0 }),
    ],
    coupon: 'SAVE',
    value: 96,
    currency: 'AED',
    screen_name: 'Secure Checkout',
  });
  expect(viewCartEvent(lines, 'AED', 'SAVE', totals, 'Basket')).toMatchObject({
    items: [{ item_category_id: '4' }, { item_category_id: '' }],
    value: '96.00',
    screen_name: 'Basket',
  });

  const gift = { sku: '300', qty: 1, price: 0, itemData: untagged };
  expect(checkoutStep([...lines, gift], 'AED', '', totals, {})).toBeUndefined();
  expect(checkoutStep([], 'AED', '', totals, {})).toBeUndefined();
});

test.each([
  [{}, { coupon: '', coupon_id: '', coupon_value: 'null', isPelloraCard: 'No' }],
  [{ discount_amount: -5 }, { coupon_value: 'null' }],
  [
    { coupon_code: 'pellora_card', discount_amount: '-5.00' },
    { coupon_value: -5, isPelloraCard: 'Yes' },
  ],
  [
    { increment_id: 90, tax_amount: '0', billing_address: { city: 'Dubai' } },
    { transaction_id: '90', tax: 0, shipping: '', delivery_city: 'Dubai' },
  ],
])('the purchase event for an order with %j has the parameters %j', (order, parameters) => {
  expect(purchase(lines, { base_grand_total: 96, ...order }, 'AED', 'KNET', {})).toMatchObject(parameters);
});
