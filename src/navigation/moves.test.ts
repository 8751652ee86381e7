import type { RouteName } from 'brisalde/domain/routes';
import { expect, test } from 'vitest';
import { stateAfter, storablePartOf, type Move, type Stack } from './moves';
import { TAB_NAMES } from './routes';

/** The open routes, from the bottom of the stack: `Shop: Shop ProductListPage, BookAnAppoinment`. */
const summaryOf = ({ routes }: Stack) =>
  routes
    .map(({ name, state }) => {
      const tab = state?.index ?? 0;
      const screens = state?.routes[tab].state?.routes.map((screen) => screen.name);
      return screens ? `${TAB_NAMES[tab]}: ${screens.join(' ')}` : name;
    })
    .join(', ');

const home = stateAfter({ routes: [{ name: 'BottomNavigation' }] }, { route: 'Discover' });
const after = (...moves: Move[]) => moves.reduce(stateAfter, home);

const to = (...routes: RouteName[]) => routes.map((route) => ({ route }));

test.each<[string, Move[], string]>([
  [
    'a page opens in the current tab if that tab has it',
    to('Shop', 'ProductDetailsPage'),
    'Shop: Shop ProductDetailsPage',
  ],
  ['a page that only another tab has opens in that tab', to('MyOrders'), 'MyAccount: Myaccount MyOrders'],
  [
    'a page that no tab has opens above the tabs',
    to('BookAnAppoinment'),
    'Discover: Discover, BookAnAppoinment',
  ],
  [
    'a page that is opened from one above the tabs also opens above the tabs',
    to('BookAnAppoinment', 'ProductDetailsPage'),
    'Discover: Discover, BookAnAppoinment, ProductDetailsPage',
  ],
  [
    'a page that several tabs have opens in the tab from which it is opened',
    to('Favorites', 'ProductDetailsPage', 'HomeDeliveryPage', 'CheckAreaAvailabilityPage', 'SelectCity'),
    'Favorites: Favorites ProductDetailsPage HomeDeliveryPage CheckAreaAvailabilityPage SelectCity',
  ],
  [
    'signing in from a product in a tab returns to that product',
    to('Shop', 'ProductDetailsPage', 'Login', 'Register', 'EmailVerificationPage', 'ProductDetailsPage'),
    'Shop: Shop ProductDetailsPage',
  ],
  [
    'signing in from a product above the tabs returns to that product',
    to('BookAnAppoinment', 'ProductDetailsPage', 'Login', 'ProductDetailsPage'),
    'Discover: Discover, BookAnAppoinment, ProductDetailsPage',
  ],
  [
    'a department stays open below the pages of the loyalty programme',
    to('Shop', 'L2L3Dept', 'LearnMorePage'),
    'Shop: Shop L2L3Dept LearnMorePage',
  ],
  [
    'a search stays above the list that it was started from',
    to('BookAnAppoinment', 'ProductListPage', 'SearchListPage', 'PLPFilter'),
    'Discover: Discover, BookAnAppoinment, ProductListPage, SearchListPage, PLPFilter',
  ],
  [
    'opening a tab closes the pages above the tabs',
    to('Shop', 'BookAnAppoinment', 'Discover'),
    'Discover: Discover',
  ],
  [
    'a tab that the shopper has left returns to its first page',
    [...to('ProductListPage', 'Shop'), { route: 'ErrorPage', from: 'Discover' }],
    'Discover: Discover ErrorPage',
  ],
  [
    'the checkout and its later pages open in the basket tab, wherever they are opened from',
    to('MyOrders', 'SinglePageCheckout', 'KNet'),
    'Basket: Basket SinglePageCheckout KNet',
  ],
  [
    'an order confirmation opens in the basket tab, even from the account tab',
    to('MyOrders', 'OrderConfirmation'),
    'Basket: Basket OrderConfirmation',
  ],
  [
    'opening a page that is already open returns to it',
    to('ProductListPage', 'PLPFilter', 'PLPSort', 'ProductListPage'),
    'Discover: Discover ProductListPage',
  ],
  [
    'a link to a product opens it above a form that was opened from another product',
    [
      { route: 'ProductDetailsPage', params: { sku: '1' } },
      { route: 'Register' },
      { route: 'ProductDetailsPage', params: { sku: '2' } },
    ],
    'Discover: Discover ProductDetailsPage Register ProductDetailsPage',
  ],
  [
    'the filters of a list open above it, also if a link has opened it above the filters of another one',
    [
      { route: 'PLPFilter', params: { id: '/lips' } },
      { route: 'ProductListPage', params: { url: '/eyes' } },
      { route: 'PLPFilter', params: { id: '/eyes' } },
    ],
    'Discover: Discover PLPFilter ProductListPage PLPFilter',
  ],
  [
    'the confirmation of a late order opens above that of another one',
    [1, 2].map((orderId) => ({ route: 'OrderConfirmation', params: { orderId } })),
    'Basket: Basket OrderConfirmation OrderConfirmation',
  ],
  [
    'with `opensNewPage` a page that is already open opens a second time',
    [{ route: 'ProductDetailsPage' }, { route: 'ProductDetailsPage', opensNewPage: true }],
    'Discover: Discover ProductDetailsPage ProductDetailsPage',
  ],
  [
    'a page that is opened from a tab in the background opens in that tab',
    [{ route: 'Shop' }, { route: 'ErrorPage', from: 'Basket' }],
    'Basket: Basket ErrorPage',
  ],
  ['a start-up page replaces all open pages', to('Onboarding', 'AppTracking'), 'AppTracking'],
  ['opening a tab closes the start-up page', to('AppTracking', 'Discover'), 'Discover: Discover'],
  [
    'the page for choosing the market opens in the account tab when opened from the settings',
    to('SettingPage', 'SelectionPage'),
    'MyAccount: Myaccount SelectionPage',
  ],
])('%s', (_, moves, open) => {
  expect(summaryOf(after(...moves))).toBe(open);
});

test('returning to an open page merges the new parameters into its old ones', () => {
  const root = after(
    { route: 'ProductListPage', params: { url: '/lips', page: 'PLP' } },
    { route: 'PLPSort' },
    { route: 'ProductListPage', params: { page: 'sorted' } },
  );
  const [, list] = root.routes[0].state!.routes[0].state!.routes;
  expect(list.params).toEqual({ url: '/lips', page: 'sorted' });
});

test('the first page of a tab loses its parameters when the shopper leaves the tab, even by the back button', () => {
  const basket = (root: Stack) => root.routes[0].state!.routes[2].state!.routes[0];
  const shared = after({ route: 'Basket', params: { isSmartAgent: true } });
  expect(basket(stateAfter(shared, { route: 'Basket' })).params).toEqual({ isSmartAgent: true });
  expect(basket(stateAfter(shared, { route: 'Shop' })).params).toBeUndefined();

  // The phone's back button returns to the first tab without calling this function.
  const [bar] = shared.routes;
  const left = { routes: [{ ...bar, state: { ...bar.state!, index: 0 } }] };
  expect(basket(stateAfter(left, { route: 'Basket' }))).toEqual({ ...basket(shared), params: undefined });
});

test('after a restart the same pages open, up to the first one that has a callback as a parameter', () => {
  const state = after(
    ...to('Favorites', 'ProductDetailsPage', 'HomeDeliveryPage'),
    { route: 'CheckAreaAvailabilityPage', params: { onComplete() {} } },
    { route: 'SelectCity' },
  );
  expect(summaryOf(storablePartOf(state))).toBe('Favorites: Favorites ProductDetailsPage HomeDeliveryPage');
  expect(summaryOf(storablePartOf(home))).toBe(summaryOf(home));
});
