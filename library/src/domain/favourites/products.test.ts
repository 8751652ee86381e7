import { expect, test } from 'vitest';
import { productsBySku, choicesOf, favouriteProducts, rowsOf } from './products';

const variant = (sku: string, color?: string, size?: string) => ({
  sku,
  final_price: 1,
  attributes: [
    ...(color ? [{ key: 'color', value: color }] : []),
    ...(size ? [{ key: 'size', value: size }] : []),
  ],
});
const product = (sku: string, more: object = {}) =>
  favouriteProducts([
    { sku, id: sku, title: 'Soap', final_price: 1, in_stock: true, available: true, ...more },
  ])![0];

test('shades of one product share a row, but a shade that is no longer sold has a row of its own', () => {
  const skus = ['a', 'gone', 'b', 'unknown', 'c'];
  const known = productsBySku(skus, [
    product('a', { id: 1 }),
    product('b'),
    product('c', { id: 1 }),
    product('gone', { id: 1, available: false, in_stock: true }),
  ]);
  const rows = rowsOf([...skus, 'notRead'], known);
  expect(rows.map((row) => [row.skus.join(), row.product.isInStock])).toEqual([
    ['a,c', true],
    ['gone', false],
    ['b', true],
    ['unknown', false],
  ]);
});

test.each([
  [{ in_stock: true, media: [{ url: 'own.png' }] }, true, 'own.png'],
  [
    { in_stock: 1, media: [{ context: 'listing', media: { images: [{ url: 'first.png' }] } }] },
    true,
    'first.png',
  ],
  [{ in_stock: false, stock: 5, media: [{ url: 'own.png', media: {} }] }, false, undefined],
])(
  'a favourite and its variants have the stock and the first picture that the service sends: %o',
  (fields, isInStock, picture) => {
    const { grouped_variants, ...whole } = product('a', {
      ...fields,
      grouped_variants: [{ ...variant('1'), ...fields }],
    });
    for (const each of [whole, ...grouped_variants]) {
      expect([each.isInStock, each.teaserImages[0]?.url]).toEqual([isInStock, picture]);
    }
  },
);

test.each([
  [false, false],
  ['', true],
  [null, true],
])('a shade whose in_stock is %o can be chosen: %s', (in_stock, canBeChosen) => {
  const { grouped_variants } = product('a', { grouped_variants: [{ ...variant('1'), in_stock }] });
  expect(grouped_variants[0].isInStock).toBe(canBeChosen);
});

test.each([
  ['nothing to choose from', [], []],
  ['only one variant', [variant('1', 'Red', '5 ml')], []],
  ['colours of the same size', [variant('1', 'Red', '5 ml'), variant('2', 'Blue', '5 ml')], ['color']],
  ['sizes only', [variant('1', undefined, '5 ml'), variant('2', undefined, '9 ml')], ['size']],
  ['both', [variant('1', 'Red', '5 ml'), variant('2', 'Blue', '9 ml')], ['color', 'size']],
])(
  'the shopper chooses a colour or a size only if the variants differ in it: %s',
  (_, grouped_variants, choices) => {
    expect(choicesOf(product('a', { grouped_variants }))).toEqual(choices);
  },
);
