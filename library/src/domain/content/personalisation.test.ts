import { expect, test } from 'vitest';
import { dyProductCarousel, type RecommendedItem } from './personalisation';

const item = { group_id: '100', name: 'Serum', price: 18 };
const prices = { regular_price: 20, sale_price: 12.5 };

test.each<[string, RecommendedItem, object]>([
  ['on sale', { ...prices, on_sale: 'true' }, { original_price: 20, final_price: 12.5 }],
  ['no longer on sale', { ...prices, on_sale: 'false' }, { original_price: 20, final_price: 18 }],
  ['on sale without a price', { sale_price: '', on_sale: 'true' }, { final_price: 18 }],
  ['promoted', { promo_label: '2 for 1', promo_link: '/p' }, { promotions: [{ text: '2 for 1' }] }],
  ['promoted without a link', { promo_label: '2 for 1' }, { promotions: [] }],
  ['hardly known', {}, { sku: '100', title: 'Serum', images: [{}], labels: [] }],
])('a recommended product %s', (_, more, card) => {
  expect(dyProductCarousel('', [{ item: { ...item, ...more } }])?.items).toEqual([
    expect.objectContaining(card),
  ]);
});

test.each<[string, { item: RecommendedItem }[]]>([
  ['nothing recommended', []],
  ['a product without a name', [{ item: { ...item, name: '' } }]],
  ['a product without a price', [{ item: { ...item, price: undefined } }]],
])('%s is no carousel', (_, answer) => expect(dyProductCarousel('For you', answer)).toBeUndefined());
