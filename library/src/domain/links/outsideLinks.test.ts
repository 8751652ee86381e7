import { expect, test } from 'vitest';
import { schemes } from '../../../../src/brand/links';
import { marketConfigs } from '../markets';
import { reportableLinkOf, decodeLink, sharedCartOf, stepsOf, type LinkContext } from './outsideLinks';

const shop = 'https://www.mirel.example';
const context: LinkContext = {
  schemes,
  webShops: [
    { market: 'are', address: shop, site: 'mirel_ae' },
    { market: 'kwt', address: 'https://mirel.com.kw', site: 'mirel_kw' },
  ],
  market: 'are',
  remoteMarketingURL: 'https://letters.example/ramadan',
  isSignedIn: false,
};

/** Each step in one line: `StaticPages URI=help`. */
const stepsFor = (link: string, changes: Partial<LinkContext> = {}) =>
  stepsOf(link, { ...context, ...changes }).map((step) => {
    if (step.to !== 'screen') return [step.to, ...Object.values(step).slice(1)].join(' ');
    const params = Object.entries(step.params ?? {}).map(([name, value]) => `${name}=${value?.url ?? value}`);
    return [step.route, ...params].join(' ');
  });

const listing = 'ProductListPage url=/rest/v1/category/7/product-list';

test.each<[string, string[]]>([
  // Campaigns
  ['mirelZove://product?id=7', ['ProductDetailsPage sku=7']],
  ['https://x1.adj.st/product?id=7&adj_t=1', ['ProductDetailsPage sku=7']],
  [`${shop}/product?id=7&adjust_t=1&deep_link=mirelzove://product?id=8`, ['ProductDetailsPage sku=8']],
  ['mirelzove://product?id=7&deep_link=mirelzove%3A%2F%2Fproduct%3Fid%3D8', ['ProductDetailsPage sku=7']],
  ['mirelzove://listing?id=7', [listing]],
  ['mirelzove://listing?id=%37', [listing]],
  [
    'mirelzove://listing?id=../../../V1/sendotp/type/reg?',
    ['ProductListPage url=/rest/v1/category/..%2F..%2F..%2FV1%2Fsendotp%2Ftype%2Freg%3F/product-list'],
  ],
  ['mirelzove://listing?id=7&then=shop', [listing, 'Shop']],
  ['mirelzove://cart', ['Basket']],
  ['mirelzove://smart-agent-cart?site=mirel_ae', ['Basket']],
  ['mirelzove://smart-agent-cart?site=mirel_kw&then=shop', []],
  ['mirelzove://login', ['Login']],
  ['mirelzove://myorders', []],
  ['mirelzove://favorites', ['Favorites']],
  [`${shop}/en/belts/adjustable`, ['lookUp /en/belts/adjustable']],

  // Shared carts
  [`${shop}/mirel_ae/smart-agent-cart?code=a1`, [`sharedCart ${shop}/mirel_ae/smart-agent-cart?code=a1 are`]],
  [
    'https://mirel.com.kw/resume-cart-from-agent?code=a1',
    ['marketOfSharedCart https://mirel.com.kw/resume-cart-from-agent?code=a1 kwt'],
  ],
  [`${shop}/smart-agent-cart?code=a1`, []],

  // Web pages
  ['https://letters.example/ramadan', ['browser https://letters.example/ramadan']],
  ['https://letters.example/', ['browser https://letters.example/']],
  ['https://letters.exam', ['lookUp https://letters.exam']],
  [`${shop}/en/wishlist/share?id=1`, [`browser ${shop}/en/wishlist/share?id=1`]],
  ['https://elsewhere.example/en/wishlist/share?id=1', []],
  [`${shop}/en/checkout/success?order=7`, [`browser ${shop}/en/checkout/success?order=7`]],
  [`${shop}/payment/back?id=7`, [`browser ${shop}/payment/back?id=7`]],
  [`${shop}.elsewhere.example/?bvaction=rr_submit_review`, []],
  ['http://www.mirel.example/?bvaction=rr_submit_review', []],
  [`${shop}@elsewhere.example/?bvaction=rr_submit_review`, []],
  [`${shop}:81/?bvaction=rr_submit_review`, []],
  ['https://www.mirel.exam/en/user/registrationpassword/12', []],
  [`${shop}/en/user/reset/12/ab`, ['ResetPassword UserIdToken=reset/12/ab']],
  ['https://elsewhere.example/en/user/reset/12/ab', []],
  [`${shop}/ar/contact`, ['ContactUsPage']],
  [`${shop}/en/privacy-policy`, ['StaticPages URI=privacy-policy']],
  [`${shop}/en/returns-refunds`, ['ReturnsRefunds']],
  [`${shop}/en/cart`, []],
  [`${shop}/en/user/login`, ['LoginDeepLink from=Home']],
  [`${shop}/en/shop-hair/treat`, ['lookUp /en/shop-hair/treat']],
  [`${shop}/ar/shop-hair/treat`, [`lookUp ${shop}/ar/shop-hair/treat`]],
  [`${shop}/en/oud.html`, ['lookUp /en/oud.html']],
  [`${shop}/en/`, []],
  [`${shop}/en`, []],
  [`${shop}/ar?utm_source=mail`, []],
  [`${shop}/?utm_source=mail`, []],
  [`${shop}/english`, [`lookUp ${shop}/english`]],
  [`${shop}/are/en/`, ['Discover', 'lookUp /en/']],
  [`${shop}/en/garden/`, ['lookUp /en/garden/']],
  ['contact', []],

  // Links that carry a query or an anchor
  [`${shop}/en/help?utm_source=mail`, ['StaticPages URI=help']],
  [`${shop}/en/help#faq`, ['StaticPages URI=help']],
  [`${shop}/en/contact?from=https://letters.example/eid`, ['ContactUsPage']],
  [`${shop}/en/user/login?destination=/en/account/orders`, ['LoginDeepLink from=Home']],
  [`${shop}/en/user/reset/12/ab?utm_source=mail`, ['ResetPassword UserIdToken=reset/12/ab']],
  [`${shop}/are/en/?utm_source=mail`, ['Discover', 'lookUp /en/?utm_source=mail']],
  [`${shop}/en/shop-hair/treat?page=2`, ['lookUp /en/shop-hair/treat?page=2']],
])('the link %s from outside the app opens the expected pages, or none', (link, steps) =>
  expect(stepsFor(link)).toEqual(steps),
);

test('a market can have several marketing pages, which open in the browser', () => {
  const pages = ['https://letters.example/ramadan', 'https://letters.example/eid'];
  const { remoteMarketingURL } = marketConfigs({ are: { remoteMarketingURL: pages } }).are!;
  expect(stepsFor(pages[1], { remoteMarketingURL })).toEqual([`browser ${pages[1]}`]);
});

test('a campaign link to the orders opens them for a signed-in customer', () =>
  expect(stepsFor('mirelzove://myorders', { isSignedIn: true })).toEqual(['MyOrders']));

test.each<[string, Partial<LinkContext>, string[]]>([
  ['in the account', {}, ['LoginDeepLink confirmation=* from=Myaccounts']],
  ['in the booking', { signsInFor: 'appointment' }, ['BookAnAppoinment confirmation=* fromPage=Discover']],
  [
    'on the way to the checkout',
    { signsInFor: 'checkout' },
    ['Basket', 'Login confirmation=* from=Checkout'],
  ],
])(
  'the link that activates an account opens the page where the shopper has registered: %s',
  (_, changes, steps) => {
    const link = `${shop}/en/user/registrationpassword/12`;
    expect(stepsFor(link, changes).map((step) => step.replace(link, '*'))).toEqual(steps);
  },
);

test.each([
  ['https://a.example/smart-agent-cart?code=a1&b=2', { code: 'a1' }],
  ['code=a1&b=2', { code: 'a1' }],
])('the code of the shared cart is read from "%s"', (link, body) => expect(sharedCartOf(link)).toEqual(body));

test.each([
  [`${shop}/en/user/reset/12/ab`, shop],
  [`${shop}/en/user/registrationpassword/12`, shop],
  [`${shop}/mirel_ae/smart-agent-cart?code=a1`, shop],
  [`https://x1.adj.st/?deep_link=${encodeURIComponent(`${shop}/en/user/reset/12/ab`)}`, 'https://x1.adj.st'],
  ['mirelzove%3A%2F%2Flogin%3Ftoken%3Da1', ''],
  ['mirelzove://signed-in?code=a1', 'mirelzove://signed-in'],
  ['https://x1.adj.st/product?id=7&adj_t=1', 'https://x1.adj.st/product?id=7&adj_t=1'],
])('the link %s is sent to outside services as "%s"', (link, known) =>
  expect(reportableLinkOf(link)).toBe(known),
);

test('an encoded link is decoded, each encoded character only where it first occurs', () =>
  expect(decodeLink('mirelzove%3A%2F%2Fproduct%3Fid%3D7%0A%3D')).toBe('mirelzove://product?id=7%3D'));
