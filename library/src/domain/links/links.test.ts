import { expect, test } from 'vitest';
import { lookUpPathOf, destinationOf, type LinkSource } from './links';

test.each<[link: string, route: string | undefined, params?: object, source?: LinkSource]>([
  ['/rest/v1/search/product?q=lip balm', 'SearchListPage', { title: 'lip balm' }],
  ['/rest/v1/search/product?q=lip%20balm&page=2', 'SearchListPage', { title: 'lip balm' }],
  ['/rest/v1/search/product?q=100%', 'SearchListPage', { title: '100%' }],
  ['/shop-department', 'Shop'],
  [
    '/rest/v1/page/advanced?url=shop-makeup',
    'L2L3Dept',
    {
      endpoint: { path: '/rest/v1/page/advanced?url=', query: 'shop-makeup' },
    },
  ],
  [
    '/rest/v1/page/advanced?url=autumn',
    'Inspiration',
    { endpoint: { path: '/rest/v1/page/advanced?url=', query: 'autumn' } },
  ],
  [
    '/rest/v1/page/advanced?url=autumn',
    'Inspiration',
    { lhnParam: { lhn_status: true } },
    {
      sideMenuItem: { lhn_status: true },
    },
  ],
  ['/rest/v1/page/advanced?url=', undefined],
  ['/rest/v1/page/advanced?url=before-your-appointment', 'BookAnAppoinment'],
  ['/rest/v1/page/advanced?url=before-your-appointment', 'Inspiration', {}, { isOfMagazine: true }],
  ['/rest/v1/page/advanced?url=/new-in-stores', 'Inspiration', {}, { isOfMagazine: true }],
  ['/rest/v1/page/advanced?url=how-to-shop-for-oils', 'Inspiration', {}, { isOfMagazine: true }],
  ['/rest/v1/page/advanced?url=shop-in-stores', 'L2L3Dept', {}, { isOfMagazine: true }],
  ['/rest/v1/shop-department', 'Shop', {}, { isOfMagazine: true }],
  ['/appointment', 'BookAnAppoinment', {}, { isOfMagazine: true }],
  ['/rest/v1/category/7/product-list', 'ProductListPage', { url: '/rest/v1/category/7/product-list' }],
  ['/rest/v1/product/123?x=1', 'ProductDetailsPage', { sku: '123' }],
  ['/en/product/123', undefined],
  ['/en/brand/some-brand', 'Brands', { title: 'SOME-BRAND' }],
  ['/brand/some-brand', 'Brands', { title: '' }],
  ['/rest/v1/brands', 'ShopByBrands'],
  ['/shop-by-brand', undefined],
  ['/rest/v1/page/simple?url= faqs ', 'StaticPages', { URI: 'faqs' }],
  ['/rest/v1/page/simple', undefined],
  ['/nowhere', 'ErrorPage', { type: 'pagenotfound' }],
])('%s opens %s', (link, route, params = {}, source) => {
  const destination = destinationOf(link, source);
  expect(destination?.route).toBe(route);
  expect(destination?.params ?? {}).toMatchObject(params);
});

test.each([
  ['/en/tabby-faqs', 'tabby-faqs'],
  ['/en/faqs#pay', 'faqs'],
  ['/en/stores', 'en/stores'],
  ['https://shop.example/en/stores', 'https://shop.example/en/stores'],
  ['/', ''],
])('for the link %s in the text carousel, the app looks up "%s"', (href, address) =>
  expect(lookUpPathOf(href)).toBe(address),
);
