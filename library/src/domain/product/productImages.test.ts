import { expect, test } from 'vitest';
import { getProductImageURL } from './productImages';

test.each([
  ['https://shop/sites/files/a.png', 'https://shop/sites/files/styles/product_listing/public/a.png'],
  ['https://shop/files/2/files/a.png', 'https://shop/files/2/files/styles/product_listing/public/a.png'],
  ['https://shop/pictures/a.png', 'https://shop/pictures/a.png'],
  [undefined, ''],
])('the picture %s has this address in a listing: %s', (url, styled) => {
  expect(getProductImageURL(url, 'PLP')).toBe(styled);
});
