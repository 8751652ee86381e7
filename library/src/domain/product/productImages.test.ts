import { expect, test } from 'vitest';
import { getProductImageURL } from './productImages';

test.each([
  ['https://shop/sites/files/a.png', 'https://shop/sites/files/styles/product_listing/public/a.png'],
  ['https://shop/files/2/files/a.png', 'https://shop/files/2/files/styles/product_listing/public/a.png'],
  ['https://shop/pictures/a.png', 'https://shop/pictures/a.png'],
  [undefined, ''],
])('%s in a listing is %s', (url, styled) => {
  expect(getProductImageURL(url, 'PLP')).toBe(styled);
});
