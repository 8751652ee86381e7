import { expect, test } from 'vitest';
import { productDetail, withPictures } from './detail';

const lipstick = (sku: string, url?: string) =>
  productDetail({
    sku,
    title: 'Lipstick',
    final_price: 50,
    media: [{ context: 'detail', media: { images: url ? [{ url }] : [] } }],
  })!;

test('a shade without pictures shows those of the shade before it', () => {
  const [red, plum, bare] = [lipstick('1', 'red.png'), lipstick('2', 'plum.png'), lipstick('3')];
  expect(withPictures(plum, red)).toBe(plum);
  const shown = withPictures(bare, plum);
  expect(shown).toEqual({ ...plum, sku: '3' });
  expect(withPictures(bare, shown).teaserImages).toEqual([{ url: 'plum.png' }]);
});

test.each([
  [{ stock: 1 }, false],
  [{ stock: 1, in_stock: '' }, false],
  [{ stock: 1, in_stock: null }, false],
  [{ stock: 1, in_stock: true }, true],
  [{ stock: 1, in_stock: false }, false],
  [{ stock: 0, in_stock: true }, false],
])('a product with %o is in stock: %s', (fields, isInStock) =>
  expect(productDetail({ sku: '1', title: 'Lipstick', final_price: 50, ...fields })).toMatchObject({
    isInStock,
  }),
);
