import { expect, test } from 'vitest';
import { labelOf } from '../basket/cart';
import { staticTexts } from '../staticTexts';
import { carouselsOf, linkedProducts } from './others';

const soap = { sku: '1', title: 'Soap', final_price: 5, medias: { images: [{ url: 'soap.png' }] } };
const texts = staticTexts([
  { machine_name: 'pdp_upsell_title', message: 'You may like' },
  { machine_name: 'pdp_related_title', message: 'Of the same brand' },
]);

test('carousels of other products have a fixed order, and recommendations replace the upsell products', () => {
  const others = linkedProducts('en')({
    linked: [
      { link_type: 'related', skus: [soap, { sku: 'no name' }] },
      { link_type: 'upsell', skus: [soap] },
      { link_type: 'crosssell', skus: [] },
      { link_type: 'unheard-of', skus: [soap] },
    ],
  })!;
  const rows = (all: typeof others) => carouselsOf(all, texts).map(({ kind, title }) => [kind, title]);
  expect(rows(others)).toEqual([
    ['upsell', 'You may like'],
    ['related', 'Of the same brand'],
  ]);
  expect(rows({ ...others, recommended: others.related })[0]).toEqual(['recommended', 'You may like']);
  expect(others.related).toMatchObject([{ images: [{ url: 'soap.png' }] }]);
});

test('the label of an offer in the basket is found for products that belong to this offer', () => {
  const label = { label: 'One more', promotion_nid: '501', link: '/offer' };
  const basket = {
    products_labels: {
      a: { labels: { 7: { label: 'Other', promotion_nid: '7', link: '/7' } } },
      b: { labels: { 501: label } },
    },
  };
  expect(labelOf(basket, [{ deeplink: '/rest/v1/promotion/501/product-list' }])).toBe(label);
  expect(labelOf(basket, [{ deeplink: '/rest/v1/promotion/502/product-list' }, {}])).toBeUndefined();
});
