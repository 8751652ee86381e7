import { expect, test } from 'vitest';
import { dyProductCarousel, type RecommendedItem } from './personalisation';

const prices = { regular_price: 20, price: 18, sale_price: 12.5 };

test.each<[string, Partial<RecommendedItem>, object]>([
  ['on sale', { ...prices, on_sale: 'true' }, { original_price: 20, final_price: 12.5 }],
  ['no longer on sale', { ...prices, on_sale: 'false' }, { original_price: 20, final_price: 18 }],
  ['on sale without a price', { price: 18, sale_price: '', on_sale: 'true' }, { final_price: 18 }],
  ['promoted', { promo_label: '2 for 1', promo_link: '/p' }, { promotions: [{ text: '2 for 1' }] }],
  ['promoted without a link', { promo_label: '2 for 1' }, { promotions: [] }],
  ['hardly known', {}, { sku: '100', title: '', original_price: undefined, images: [] }],
])('a recommended product %s', (_, item, card) => {
  expect(dyProductCarousel('', [{ item: { group_id: '100', ...item } }])?.items).toEqual([
    expect.objectContaining(card),
  ]);
});

test('nothing recommended is no carousel', () => expect(dyProductCarousel('For you', [])).toBeUndefined());
