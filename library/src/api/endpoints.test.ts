import { beforeEach, expect, test } from 'vitest';
import { MARKET_CONFIG } from '../domain/markets';
import { i18n, type Language } from '../i18n';
import { addBvConfig, addBvDrupalConfig, addMarketConfig } from '../state/app';
import { setEnv } from '../state/session';
import { store } from '../state/store';
import { getSelectedStore } from '../state/selection';
import { api_environments, headerParams } from './environments';
import * as appointments from './appointments';
import * as account from './account';
import * as basket from './basket';
import * as checkout from './checkout';
import * as content from './content';
import * as favourites from './favourites';
import * as listing from './listing';
import * as loyalty from './loyalty';
import * as orders from './orders';
import * as payments from './payments';
import * as product from './product';
import * as shop from './shop';
import * as stores from './stores';
import * as reviews from './reviews';

beforeEach(() => {
  headerParams.brandApp = 'mirel';
  Object.assign(api_environments, {
    prod: 'https://prod/',
    uat: 'https://uat/',
    google_api: 'https://maps/json',
  });
  store.dispatch(setEnv('uat'));
  store.dispatch(getSelectedStore('kwt'));
  store.dispatch(addMarketConfig({ kwt: { ...MARKET_CONFIG.kwt, dex: { market: 'kw1' } } }));
  i18n.locale = 'ar';
});

test("texts that a shopper has typed are encoded in URLs, so that they can't change the path", () => {
  const typed = 'A/B?x=1#&ج';
  const encoded = 'A%2FB%3Fx%3D1%23%26%D8%AC';
  expect(basket.APPLY_COUPON(typed).url).toBe(`https://uat/rest/V1/carts/mine/coupons/${encoded}`);
  expect(account.VERIFY_LOGIN('en', 'a+b@x.com').url).toContain('/get-status/a%2Bb@x.com');
  expect(new URL(basket.APPLY_COUPON('..').url).pathname).toBe('/rest/V1/carts/mine/coupons/..%20');
});

test.each(['/../../rest', '/%2e%2E/..', '/x/.%2e/../..?a=b', '\\..\\..\\rest', '/p/./..#'])(
  'the path "%s" of a product list can\'t lead out of the folder of its language',
  (url) =>
    expect(new URL(listing.PRODUCT_LIST({ url, query: '' }).url).pathname).toMatch(/^\/ar\/.*\.\.?%20/i),
);

const STORE_SEARCH =
  'rest/V1/storeLocator/search?searchCriteria[filter_groups][0][filters][0][field]=store_code&searchCriteria[filter_groups][0][filters][0][value]=s7&searchCriteria[filter_groups][0][filters][0][condition_type]=eq';

test.each([
  [() => basket.UPDATE_ITEM_QTY('g7', true), 'rest/V1/guest-carts/g7/items'],
  [() => basket.DeleteLineItem(false, 'g7', 3), 'rest/V1/carts/mine/items/3'],
  [() => account.NEW_SOCIAL_SIGNIN(), 'rest/V2/integration/customer/Agrregator/bySocialDetail'],
  [() => checkout.PLACE_ORDER(true, 'g7'), 'rest/kw1_ar/V1/guest-carts/g7/order'],
  [() => checkout.PLACE_ORDER(false, 7), 'kw1_ar/rest/V1/carts/mine/order'],
  [() => payments.GET_SAVED_CARDS(), 'rest/kw1_en/V1/checkoutcom/getTokenList'],
  [
    () => payments.DELETE_SAVED_CARDS('h', 7),
    '/rest/V1/checkoutcom/deleteTokenByCustomerIdAndHash/h/customerId/7',
  ],
  [
    () => orders.GET_MY_LAST_ORDER_URL(7),
    'rest/V1/user/orders?searchCriteria[filter_groups][0][filters][0][field]=customer_id&searchCriteria[filter_groups][0][filters][0][value]=7&searchCriteria[filter_groups][0][filters][0][condition_type]=eq&searchCriteria[sortOrders][0][field]=entity_id&searchCriteria[sortOrders][0][direction]=DESC&searchCriteria[pageSize]=1&searchCriteria[currentPage]=1',
  ],
  [() => orders.ORDER_DETAILS(5, true, 'in@x.com', 'guest@x.com'), 'rest/kwt_ar/V1/orders/5/guest@x.com'],
  [() => favourites.GET_WISH_LIST_DETAILS(), 'mirel/kwt_ar/rest/v3/wishlist/me/get'],
  [() => loyalty.SEARCH_TKR_BY_PHONE('9651'), 'mirel/kw1_ar/rest/v3/customers/tkr-search/phone/9651'],
  [() => product.PRODUCT_DETAIL('en', '5'), 'en/rest/v1/product-exclude-linked/5?context=MAPP'],
  [
    () => content.STATICPAGES_URL('ar', 'writing-guidelines'),
    'ar/rest/v1/page/advanced?url=writing-guidelines',
  ],
  [() => content.STATICPAGES_URL('ar', 'privacy-policy'), 'ar/rest/v1/page/simple?url=privacy-policy'],
  [
    () => shop.Inspriration_AdvanceList('en', 'cr%C3%A8me-care'),
    'en/rest/v1/page/advanced?url=cr%C3%A8me-care',
  ],
  [() => listing.PRODUCT_LIST({ url: '/p/5', query: '?f[0]=a:B%20C' }), 'ar/p/5?f[0]=a:B%20C'],
  [
    () => loyalty.ORVI_VERIFY_OTP_WITH_IDENTIFIER('6299', 1234, 'link'),
    'mirel/kw1_ar/rest/v3/verifyotp/identifierNo/6299/otp/1234/type/link',
  ],
  [
    () => loyalty.ORVI_TKR_CUSTOMER_DATA_USING_TKR('6299'),
    'rest/V1/customers/tkrCustomerData/tkrIdentiferId/6299',
  ],
  [() => stores.GET_STORE_DETAIL('s7'), STORE_SEARCH],
  [() => stores.STORE_DETAIL_BY_CODE({ storeCode: 's7' }), STORE_SEARCH],
  [() => stores.oMsStoreListUser(1.5, 2), 'rest/V1/click-and-collect/stores/cart/mine/lat/1.5/lon/2'],
])('%s returns the URL of its endpoint', (endpoint, path) =>
  expect(endpoint().url).toBe(`https://uat/${path}`),
);

test('in production the URL of a product has its context in lower case', () => {
  store.dispatch(setEnv('prod'));
  expect(product.PRODUCT_DETAIL('en', '5').url).toMatch(/\?context=mapp$/);
});

test('endpoints of the appointment service combine its base URL with the search values and the language', () => {
  const search = { latitude: 1, longitude: 2, radius: 5, unit: 'miles', maxLocation: 9 };
  expect(appointments.FETCH_STORE_LIST('https://booking', { ...search, geo: true }).url).toBe(
    'https://booking/appointment/public/get/stores?radius=5&unit=miles&max-locations=9&latitude=1&longitude=2&geo=true&langcode=ar',
  );
  expect(appointments.CLIENT_EXTERNAL_ID('https://booking', 7).url).toBe(
    'https://booking/appointment/public/get/client?id=7&langcode=ar',
  );
});

function configureReviews(locale: string, content_locale: string) {
  store.dispatch(addBvConfig({ base_url: 'https://reviews', pass_key: 'pass' }));
  const rest = { api_version: '5.4', Include: 'Products', reviews_per_page: '8' };
  store.dispatch(addBvDrupalConfig({ basic: { ...rest, locale, content_locale } }));
}

test('URLs of the review service include its settings, the filters of a list and the answers of a review', () => {
  configureReviews('en_KW', 'en_KW,en_AE');
  const list = {
    productSku: 'P1',
    offset: 8,
    userToken: '',
    filterBy: '5,4',
    context: { age: '20', skin: 'dry' },
  };
  expect(reviews.BV_GET_SHOW_REVIEWLIST(list)).toBe(
    'https://reviews/data/reviews.json?apiversion=5.4&passkey=pass&locale=en_KW&filter=ProductId:P1&filter=contentlocale:ar_KW,en_KW,en_AE&filter=rating:5,4&filter=contextdatavalue_age:20&filter=contextdatavalue_skin:dry&Include=Products&Limit=8&Stats=Reviews&FilteredStats=Reviews&Offset=8',
  );
  expect(reviews.MY_REVIEW_DETAIL(7)).toBe(
    'https://reviews/data/reviews.json?apiversion=5.4&passkey=pass&Filter=AuthorId:7&Limit=8&Include=Products&Stats=Reviews',
  );
  const answers = { rating: '5', title: 'Me & "you"', reviewtext: 'Long', pros: '' };
  const photos = ['https://photos/1?a=b&c', 'https://photos/2'];
  expect(
    reviews.formUrl({
      productSku: 'P1',
      userToken: 'u',
      isVerified: true,
      answers,
      photos,
      fingerPrint: '',
    }),
  ).toBe(
    'https://reviews/data/submitreview.json?Action=Submit&ApiVersion=5.4&PassKey=pass&AgreedToTermsAndConditions=TRUE&locale=en_KW&ProductId=P1&user=u&contextdatavalue_VerifiedPurchaser=True&rating=5&title=Me%20%26%20%22you%22&PhotoUrl_1=https:%2F%2Fphotos%2F1%3Fa%3Db%26c&PhotoUrl_2=https:%2F%2Fphotos%2F2',
  );
});

test.each<[Language, string, string, string, string]>([
  ['ar', 'en_KW', 'en_KW,en_AE', 'ar_KW,en_KW,en_AE', 'ar_KW,en_KW,en_AE'],
  ['ar', 'en_KW', 'en_KW,ar_KW', 'en_KW,ar_KW', 'ar_KW,en_KW,ar_KW'],
  ['ar', 'ar_KW', 'ar*', 'ar_KW,ar*', 'en*,en_KW,ar*'],
  ['en', 'ar_KW', 'ar*', 'en_KW,ar*', 'ar*'],
  ['en', 'en_KW', '', 'en_KW', ''],
])(
  'in %s with the locale %s and the content locales "%s", lists show the reviews of %s, and the total rating includes those of "%s"',
  (language, locale, shown, listed, rated) => {
    i18n.locale = language;
    configureReviews(locale, shown);
    expect(reviews.getBVContentLocale()).toBe(listed);
    expect(reviews.BV_GET_TOTAL_RATINGS_AND_COUNT('P1', false)).toContain(`&filter=contentlocale:${rated}&`);
  },
);
