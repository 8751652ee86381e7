import { describe, expect, test } from 'vitest';
import type { ProductDelivery } from '../product/delivery';
import { productDetail } from '../product/detail';
import { cartLine, cartTotals, promotionLabels } from './cart';
import {
  colourNameOf,
  deliveryOf,
  expectedOffer,
  isFreeGift,
  isLimitReached,
  isSoldOut,
  isTooMuch,
  lineLimit,
  promotionOf,
  quantitiesOf,
  isStaffCardRefused,
  wheelQuantitiesOf,
} from './lines';

const line = (qty: number, itemData: object = {}, price = 5) =>
  cartLine({ item_id: 7, quote_id: 1, sku: 'blue', qty, price, itemData: { sku: 'blue', ...itemData } })!;

const parent = (max_sale_qty: number | string) => ({ parentInfo: { max_sale_qty } });

describe('the quantity of a line', () => {
  const nothing = { limit: Infinity, offered: 10, wheel: 10 };
  test.each([
    { qty: 3, stock: 5, max_sale_qty: 3, limit: 3, offered: 3, wheel: 3, notes: ['limit'] },
    { qty: 1, stock: 2, max_sale_qty: 3, limit: 3, offered: 3, wheel: 2, notes: [] },
    { qty: 2, stock: 2, max_sale_qty: 3, limit: 3, offered: 3, wheel: 2, notes: ['limit'] },
    { qty: 3, stock: 2, max_sale_qty: 3, limit: 3, offered: 3, wheel: 2, notes: ['limit', 'too much'] },
    { qty: 1, stock: 10, max_sale_qty: 6, ...parent('4'), limit: 4, offered: 4, wheel: 6, notes: [] },
    { qty: 1, stock: 3, max_sale_qty: 6, ...parent(4), limit: 6, offered: 6, wheel: 3, notes: [] },
    { qty: 1, stock: 50, max_sale_qty: 0, limit: 50, offered: 10, wheel: 10, notes: [] },
    { qty: 12, stock: '50.0000', max_sale_qty: '0', limit: 50, offered: 12, wheel: 12, notes: [] },
    { qty: 1, stock: 100, max_sale_qty: 15, limit: 15, offered: 10, wheel: 15, notes: [] },
    { qty: 5, stock: 3, limit: 3, offered: 3, wheel: 3, notes: ['too much'] },
    { qty: 1, stock: 0, limit: 0, offered: 0, wheel: 0, notes: ['too much', 'sold out'] },
    { qty: 1, stock: null, limit: 0, offered: 0, wheel: 0, notes: ['too much', 'sold out'] },
    { qty: 2, ...nothing, notes: [] },
  ])(
    "a quantity of $qty, a stock of $stock and a maximum of $max_sale_qty give the line's limit, menus and warnings",
    ({ qty, limit, offered, wheel, notes, ...itemData }) => {
      const held = line(qty, itemData);
      expect(lineLimit(held)).toBe(limit);
      expect(quantitiesOf(held)).toHaveLength(offered);
      expect(wheelQuantitiesOf(held)).toHaveLength(wheel);
      const said = { limit: isLimitReached(held), 'too much': isTooMuch(held), 'sold out': isSoldOut(held) };
      expect(Object.entries(said).flatMap(([note, holds]) => (holds ? note : []))).toEqual(notes);
    },
  );

  test("a free gift that is sold out doesn't block the checkout", () =>
    expect(isTooMuch(line(1, { stock: 0 }, 0))).toBe(false));
});

describe('the entry of a line in the totals', () => {
  const totals = (entry: object) => cartTotals({ items: [{ item_id: 8 }, { item_id: '7', ...entry }] });
  test.each([
    { discount_amount: 59.7, price_incl_tax: 19.9, qty: 3, isGift: true },
    { discount_amount: 5, price_incl_tax: 19.9, qty: 1, isGift: false },
    { discount_amount: 0, price_incl_tax: 0, qty: 1, isGift: false },
  ])(
    'a line with $discount_amount off $qty at $price_incl_tax is a free gift only if that is its whole price',
    ({ isGift, ...entry }) => {
      expect(isFreeGift(line(1), totals(entry))).toBe(isGift);
    },
  );

  test.each([
    { plr_card_applicable: false, refused: true },
    { plr_card_applicable: 'false', refused: true },
    { plr_card_applicable: 'true', refused: false },
    { plr_card_applicable: '', refused: false },
  ])(
    'a line refuses the staff card only if plr_card_applicable is false, here "$plr_card_applicable"',
    ({ refused, ...extension_attributes }) => {
      expect(isStaffCardRefused(line(1), totals({ extension_attributes }))).toBe(refused);
    },
  );

  test("a line without an entry is no free gift and doesn't refuse the staff card", () => {
    expect(isFreeGift(line(1), undefined)).toBe(false);
    expect(isStaffCardRefused(line(1), cartTotals({ items: [] }))).toBe(false);
  });
});

test.each([
  { values: [{ attribute_code: 'attr_color_label', value: 'Plum' }], colour: 'Plum' },
  { values: [{ attribute_code: 'attr_size_label', value: '30 ml' }], colour: undefined },
  { values: [], colour: 'Violet' },
])(
  'a product in the basket or an order has the chosen colour, or its own if nothing was chosen: $colour',
  ({ values, colour }) => {
    const product = {
      ...{ sku: 'blue', title: 'Lipstick', final_price: 5 },
      attributes: [{ key: 'color', value: 'Violet' }],
      configurable_values: values,
    };
    expect([line(1, product).itemData, productDetail(product)!].map(colourNameOf)).toEqual([colour, colour]);
  },
);

test('a line shows the last of its offer labels, and none if that one is empty', () => {
  const labelled = (labels: object) =>
    promotionOf(line(1), promotionLabels({ products_labels: { blue: { labels } } }));
  const [buy, get] = [{ label: 'Buy 2', link: '/a' }, { label: 'Get 3' }];
  expect(labelled({ 12: buy, 7: get })).toEqual(buy);
  expect(labelled({ b: buy, a: get })).toEqual({ label: 'Get 3' });
  expect(labelled({ a: buy, b: { label: '' } })).toBeNull();
  expect(promotionOf(line(1), undefined)).toBeUndefined();
});

test("until its offer is known, a line without a discount is expected to get the product's own promotion", () => {
  const promoted = line(1, { promotions: [{}, { text: 'Buy 2' }] });
  const reducedBy = (discount_amount: number) => cartTotals({ items: [{ item_id: 7, discount_amount }] });
  expect(expectedOffer(promoted, reducedBy(0))).toBe('Buy 2');
  expect(expectedOffer(promoted, reducedBy(5))).toBeUndefined();
  expect(expectedOffer(line(1), reducedBy(0))).toBeUndefined();
});

test('a line has the delivery methods of its product or parent product that the market offers', () => {
  const ways = (product_sku: string, ...codes: string[]): ProductDelivery => ({
    product_sku,
    applicable_shipping_methods: codes.map((carrier_code) => ({
      carrier_code,
      method_title: '',
      available: true,
    })),
  });
  const answer = [ways('blue', 'OLD'), ways('family', 'STANDARD', 'SAMEDAY', 'EXPRESS'), ways('red', 'RED')];
  const codes = (features: object | undefined, itemData?: object) =>
    deliveryOf(line(1, itemData), answer, features)?.map(({ carrier_code }) => carrier_code);
  expect(codes({ ed: true }, { parent_sku: 'family' })).toEqual(['STANDARD', 'EXPRESS']);
  expect(codes(undefined, { parent_sku: 'family' })).toEqual(['STANDARD']);
  expect(codes(undefined)).toEqual(['OLD']);
  expect(deliveryOf(line(1), [], { sdd: true })).toBeUndefined();
});
