import { expect, test } from 'vitest';
import { cartLine, cartTotals } from './cart';
import {
  describeCheckoutStart,
  describePersonalisedRemoval,
  describePersonalisedWish,
  describeCartRemoval,
  describeCartContents,
  describeCartUpdate,
  describeCartView,
} from './reports';

const around = { language: 'en', currency: 'AED', country: 'United Arab Emirates' };

const line = (item_id: number, qty: number, itemData: object) =>
  cartLine({ item_id, quote_id: 1, sku: `${item_id}00`, qty, price: 12.99, size: '30 ml', itemData })!;

const serum = line(1, 2, {
  sku: '100',
  title: 'Serum',
  price: '14.99',
  final_price: 12.99,
  original_price: '14.99',
  gtm_attributes: {
    id: 7,
    name: 'Glow Serum',
    brand: 'Lumi',
    category: 'Skin/Face/Serums/Day',
    price: '13.00',
  },
  categorisations: [
    [],
    [
      { label: 'Skin', id: 3 },
      { label: 'Face', id: 4 },
    ],
  ],
});
const soap = line(2, 1, {
  sku: '200',
  title: 'Soap',
  final_price: 5,
  attributes: [{ key: 'brand', value: 'Suds' }],
});

test.each([
  {
    of: serum,
    event: {
      product_id: '7',
      brand: 'Lumi',
      category_1: 'Skin',
      category_2: 'Face',
      category_3: 'Serums',
      categories_path: 'Skin/Face/Serums/Day',
      price: 12.99,
      original_price: 14.99,
      total_price: 38.97,
    },
  },
  {
    of: soap,
    event: { product_id: '', brand: 'Suds', category_1: '', price: 5, original_price: '', total_price: 15 },
  },
])(
  'the customer-data event for an added product has its categories and prices: $event.brand',
  ({ of: { itemData }, event }) => {
    expect(describeCartUpdate('add', itemData, 3, around)).toMatchObject({
      ...event,
      action: 'add',
      variant_id: itemData.sku,
      total_quantity: 3,
      total_price: expect.closeTo(event.total_price),
      local_currency: 'AED',
    });
  },
);

test('the events for a removed line have its price and quantity, and the personalisation event also has the other lines', () => {
  expect(describeCartRemoval(serum.itemData, 3, 1, 'AED')).toMatchObject({
    quantity: 3,
    value: 14.99,
    items: [{ item_id: '7', item_name: 'Serum', item_variant: '100', price: 14.99, quantity: 3, index: 1 }],
  });
  expect(describePersonalisedRemoval(serum.itemData, 3, [serum, soap], 'AED')).toMatchObject({
    productId: '7',
    value: 13,
    quantity: 3,
    cart: [{ productId: '7', quantity: 2, itemPrice: 13 }],
  });
});

test("the event for viewing the basket has prices before the discount, and isn't sent with a free gift in it", () => {
  const totals = cartTotals({ base_grand_total: 30.98 })!;
  expect(describeCartView([serum, soap], totals, 'GLOW20', 'AED')).toMatchObject({
    item_ids: '["7","200"]',
    item_category_ids: '[4]',
    value: 30.98,
    coupon: 'GLOW20',
    items: [
      { item_id: '7', item_name: 'Glow Serum', item_variant: '100', price: 14.99, quantity: 2 },
      { item_id: '', item_name: 'Soap', item_brand: 'Suds', item_variant: '200', price: 5, quantity: 1 },
    ],
  });
  expect(describeCartView([serum, { ...soap, price: 0 }], totals, '', 'AED')).toBeUndefined();
});

test('the personalisation service is sent all lines of the basket', () => {
  expect(describeCartContents([serum, soap], (amount) => Number(amount).toFixed(3), 'AED').cart).toEqual([
    { productId: '100', quantity: 2, itemPrice: '12.990', size: '30 ml' },
    { productId: '200', quantity: 1, itemPrice: '5.000', size: '30 ml' },
  ]);
});

test('the event for a line that was moved to the favourites has its price', () => {
  expect(describePersonalisedWish(serum.itemData, 'AED')).toMatchObject({
    value: 14.99,
    items: [{ item_id: '7', item_name: 'Glow Serum', price: 13, quantity: 1 }],
  });
});

test.each([
  ['GLOW20', 'Voucher Applied'],
  ['', 'My Bag'],
])(
  'the event for opening the checkout with the code "%s" has the step title, the lines and the sums',
  (coupon, step_title) => {
    // The totals have the lines in another order than the cart.
    const totals = cartTotals({
      items_qty: 3,
      subtotal_incl_tax: 30.98,
      items: [{ item_id: 2 }, { item_id: 1 }],
    })!;
    const event = describeCheckoutStart(
      { lines: [serum, soap], totals, total: 25, coupon, deliveryFee: 5 },
      around,
    );
    expect(event).toMatchObject({
      step_title,
      product_list: [
        { product_id: '7', quantity: 2 },
        { product_id: '200', quantity: 1 },
      ],
      variant_ids: ['100', '200'],
      voucher_code: coupon,
      total_quantity: 3,
      total_price: 25,
      delivery_fee: 5,
      discount: 0,
    });
  },
);
