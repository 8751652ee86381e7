import type { RouteName } from 'brisalde/domain/routes';
import { showcase } from '../sandbox/catalogue/showcase';
import { firstOrders } from '../sandbox/gateway/orderHistory';
import { openApp, expect, layla, openRoute, test, texts, threeUnits } from './app';

const t = texts.en;
const { sku, title } = showcase.plain;
const { id: orderId, number } = firstOrders({ id: 1, email: layla }).findLast(
  ({ market }) => market === 'are',
)!;

/** For each page, the requests that it needs, and a text that it shows even if all other requests fail. */
const PAGES: [route: RouteName, needs: string, shows: string, params?: object][] = [
  ['Discover', 'page=front', 'The season of roses'],
  ['Shop', 'page/advanced', 'A scent for every evening'],
  ['ShopByBrands', 'shop-by-brand', 'Amandelle'],
  ['SearchListPage', 'search-settings|hosted-search', 'Lip', { title: 'lip' }],
  ['ProductDetailsPage', 'product-exclude-linked', title.en, { sku }],
  ['HomeDeliveryPage', 'get-applicable', 'Home delivery', { sku }],
  ['Favorites', 'wishlist|RetrieveFavorites', title.en],
  ['Basket', 'cartagrregator', title.en],
  [
    'SinglePageCheckout',
    'cartagrregator|customers/me$|estimate-shipping|shipping-information|totals',
    t.complete_purchase,
  ],
  ['OrderConfirmation', `orders/${orderId}`, number, { orderId }],
  ['PaymentCards', 'getTokenList', 'Visa Card'],
  ['AddrerssBook', 'customers/me$', 'Layla Haddad'],
  ['AddAddress', 'deliverymatrix/address', 'Street Name/Number'],
  ['ChangeAddress', 'customers/me$', 'Layla Haddad'],
  ['CheckAreaAvailabilityPage', 'deliverymatrix/address', 'Al Nahda'],
  ['FindStorePage', 'storeLocator', 'Mirel Dubai Marina'],
  ['CnCCheckout', 'storeLocator|click-and-collect/stores', 'Mirel Dubai Marina'],
  ['BookAnAppoinment', 'utility/url|get/programs', 'Optics'],
  ['MyAppointments', 'utility/url|get/client|get/appointments', '10:00 AM'],
  ['Myaccount', 'customers/me$', 'Layla Haddad'],
  ['MyDetailsPage', 'customers/me$', t.full_name],
  ['MyOrders', 'user/orders', number],
  ['MyOrdersDetails', `orders/${orderId}`, number, { orderID: orderId }],
  ['MyReviews', 'reviews.json', 'Love it'],
  ['KorOrviMyOrviPage', 'customers/me$|tkr-search', 'Layla Haddad'],
  ['ContactUsPage', 'none', t.email_address],
];

/** The paths of the back end and of all other services. */
const OUTSIDE = /^\/(gateway|services|pay-later|hosted-search|reviews|bookings|language|maps)\//;
/** The response to all other requests, and its delay in milliseconds. */
const FAULTS = { missing: { status: 404, delay: 0 }, silent: { status: 503, delay: 25_000 } };

test.use({ permissions: ['geolocation'], geolocation: { latitude: 25.2048, longitude: 55.2708 } });

for (const [fault, { status, delay }] of Object.entries(FAULTS)) {
  for (const [route, needs, shows, params] of PAGES) {
    test(`${route} shows its main content even if optional services are ${fault}`, async ({
      page,
      sandbox,
    }) => {
      await sandbox.setOnlyAddress('are');
      await sandbox.fillCart(layla, threeUnits);
      const slices = await sandbox.signIn();
      const needed = RegExp(`page=front|remoteConfig|isEmailAvailable|${needs}`);
      // Answered here and not by the sandbox, so that delayed requests don't use up the browser's connections to it.
      await page.route(
        ({ pathname, search }) => OUTSIDE.test(pathname) && !needed.test(pathname + search),
        async (route) => {
          await new Promise((answer) => setTimeout(answer, delay));
          await route.fulfill({ status }).catch(() => {}); // The page may be closed by then.
        },
      );
      await openApp(page, { slices });
      await openRoute(page, route, params);
      const content = page.getByText(shows).filter({ visible: true }).first();
      await expect(content).toBeVisible();
      await page.waitForTimeout(1000); // An error page could still cover the content after the last response.
      await expect(content).toBeVisible();
    });
  }
}
