import { expect, test } from 'vitest';
import { choicesOf, favouriteProducts, firstSkus, rowCount, rowsOf, type KnownProducts } from './products';

const variant = (sku: string, color?: string, size?: string) => ({
  sku,
  final_price: 1,
  attributes: [
    ...(color ? [{ key: 'color', value: color }] : []),
    ...(size ? [{ key: 'size', value: size }] : []),
  ],
});
const product = (sku: string, more: object = {}) =>
  favouriteProducts([{ sku, id: sku, title: 'Soap', final_price: 1, available: true, ...more }])![0];

test('shades of one product share a row, and what is no longer sold has none', () => {
  const known: KnownProducts = {
    a: product('a', { id: 1 }),
    b: product('b'),
    c: product('c', { id: 1 }),
    gone: product('gone', { available: false }),
    unknown: null,
  };
  const skus = ['a', 'gone', 'b', 'unknown', 'c'];
  expect(rowsOf(skus, known).map((row) => [row.sku, row.skus])).toEqual([
    ['c', ['a', 'c']],
    ['b', ['b']],
  ]);
  expect([rowCount(skus, known), rowCount([...skus, 'notRead'], known)]).toEqual([2, 3]);
});

test.each([
  [{ in_stock: true, media: [{ url: 'own.png' }] }, true, 'own.png'],
  [
    { in_stock: 1, media: [{ context: 'listing', media: { images: [{ url: 'first.png' }] } }] },
    true,
    'first.png',
  ],
  [{ in_stock: false, stock: 5, media: [{ url: 'own.png', media: {} }] }, false, undefined],
])('the service says %o', (told, isInStock, picture) => {
  const { grouped_variants, ...whole } = product('a', {
    ...told,
    grouped_variants: [{ ...variant('1'), ...told }],
  });
  for (const each of [whole, ...grouped_variants]) {
    expect([each.isInStock, each.teaserImages[0]?.url]).toEqual([isInStock, picture]);
  }
});

test('what cannot be shown makes room for further favourites', () => {
  const skus = ['a', 'b', 'c', 'd', 'e'];
  expect(firstSkus(skus, {}, 2)).toEqual(['a', 'b']);
  expect(firstSkus(skus, { a: null, b: product('b', { available: false }) }, 2)).toEqual([
    'a',
    'b',
    'c',
    'd',
  ]);
  expect(firstSkus(skus, {}, 9)).toEqual(skus);
});

test.each([
  ['nothing to choose from', [], []],
  ['only one variant', [variant('1', 'Red', '5 ml')], []],
  ['colours of the same size', [variant('1', 'Red', '5 ml'), variant('2', 'Blue', '5 ml')], ['color']],
  ['sizes only', [variant('1', undefined, '5 ml'), variant('2', undefined, '9 ml')], ['size']],
  ['both', [variant('1', 'Red', '5 ml'), variant('2', 'Blue', '9 ml')], ['color', 'size']],
])('a product with %s', (_, grouped_variants, choices) => {
  expect(choicesOf(product('a', { grouped_variants }))).toEqual(choices);
});
