import { expect, test } from 'vitest';
import { bannerkeys, bannerLink, staticPageOf } from './bannerLinks';

const { eventUrl } = bannerkeys;

test.each([
  ['/rest/v1/category/7/product-list', 'PLP', '/rest/v1/category/7/product-list'],
  ['/search?product=kohl', 'SLP', '/search?product=kohl'],
  ['/fragrance/oud', 'SLP', 'search#refinementList[attr_fragrance_category][0]=oud'],
  ['/rest/v1/page/advanced?url=shop', 'L2L3Dept', '/rest/v1/page/advanced?url=shop'],
  ['/rest/v1/product/123', 'PDP', '/rest/v1/product/123'],
  ['/en/brand/mirel', 'Brands', '/en/brand/mirel'],
])('%s opens a page of the kind %s', (path, page, url) => {
  expect(bannerLink(eventUrl + path)).toEqual({
    page,
    url,
    query: '?limit=0,24',
    isRestURLFound: path.includes('rest'),
    previousNavigation: page === 'PLP' ? 'Home' : '',
  });
});

test('a banner link without a known word opens nothing', () => {
  expect(bannerLink(bannerkeys.baseUrl)).toBeUndefined();
  expect(bannerLink(`${eventUrl}/MLP/summer`)).toBeUndefined();
});

test.each([
  ['/rest/v1/page/simple?url= about-us ', 'about-us'],
  ['/rest/v1/page/simple', undefined],
  ['/rest/v1/product/simple?url=soap', undefined],
])('the information page in the banner link %s is %s', (path, name) =>
  expect(staticPageOf(eventUrl + path)).toBe(name),
);
