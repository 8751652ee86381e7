import { expect, test } from 'vitest';
import { dyProductCarousel, type RecommendedItem } from './personalisation';

const item = { group_id: '100', name: 'Serum', price: 18 };
const prices = { regular_price: 20, sale_price: 12.5 };

test.each<[string, RecommendedItem, object]>([
  [
    'on sale has its sale price and its regular price',
    { ...prices, on_sale: 'true' },
    { original_price: 20, final_price: 12.5 },
  ],
  [
    'no longer on sale has its usual price',
    { ...prices, on_sale: 'false' },
    { original_price: 20, final_price: 18 },
  ],
  [
    'on sale without a sale price has its usual price',
    { sale_price: '', on_sale: 'true' },
    { final_price: 18 },
  ],
  [
    'with a promotion shows it',
    { promo_label: '2 for 1', promo_link: '/p' },
    { promotions: [{ text: '2 for 1' }] },
  ],
  ['with a promotion without a link shows none', { promo_label: '2 for 1' }, { promotions: [] }],
  ['with few fields has a SKU and a title', {}, { sku: '100', title: 'Serum', images: [{}], labels: [] }],
])('a recommended product %s', (_, more, card) => {
  expect(dyProductCarousel('', [{ item: { ...item, ...more } }])?.items).toEqual([
    expect.objectContaining(card),
  ]);
});

test.each<[string, { item: RecommendedItem }[]]>([
  ['nothing recommended', []],
  ['a product without a name', [{ item: { ...item, name: '' } }]],
  ['a product without a price', [{ item: { ...item, price: undefined } }]],
])('no carousel is shown without a valid product: %s', (_, answer) =>
  expect(dyProductCarousel('For you', answer)).toBeUndefined(),
);
