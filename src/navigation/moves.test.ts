import type { RouteName } from 'brisalde/domain/routes';
import { expect, test } from 'vitest';
import { moved, reopenable, type Move, type Stack } from './moves';
import { TAB_NAMES } from './routes';

/** The open routes, from the bottom of the stack: `Shop: Shop ProductListPage, BookAnAppoinment`. */
const told = ({ routes }: Stack) =>
  routes
    .map(({ name, state }) => {
      const tab = state?.index ?? 0;
      const screens = state?.routes[tab].state?.routes.map((screen) => screen.name);
      return screens ? `${TAB_NAMES[tab]}: ${screens.join(' ')}` : name;
    })
    .join(', ');

const home = moved({ routes: [{ name: 'BottomNavigation' }] }, { route: 'Discover' });
const after = (...moves: Move[]) => moves.reduce(moved, home);

const to = (...routes: RouteName[]) => routes.map((route) => ({ route }));

test.each<[string, Move[], string]>([
  ['the own stack comes first', to('Shop', 'ProductDetailsPage'), 'Shop: Shop ProductDetailsPage'],
  ['then the tab that has the name', to('MyOrders'), 'MyAccount: Myaccount MyOrders'],
  ['then the root', to('BookAnAppoinment'), 'Discover: Discover, BookAnAppoinment'],
  [
    'the root is the own stack of its screens',
    to('BookAnAppoinment', 'ProductDetailsPage'),
    'Discover: Discover, BookAnAppoinment, ProductDetailsPage',
  ],
  [
    'a page of several tabs opens above the one that leads to it',
    to('Favorites', 'ProductDetailsPage', 'HomeDeliveryPage', 'CheckAreaAvailabilityPage', 'SelectCity'),
    'Favorites: Favorites ProductDetailsPage HomeDeliveryPage CheckAreaAvailabilityPage SelectCity',
  ],
  [
    'a sign-in returns to the product in its tab',
    to('Shop', 'ProductDetailsPage', 'Login', 'Register', 'EmailVerificationPage', 'ProductDetailsPage'),
    'Shop: Shop ProductDetailsPage',
  ],
  [
    'and above the tabs',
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
  ['a tab shows above what covered it', to('Shop', 'BookAnAppoinment', 'Discover'), 'Discover: Discover'],
  [
    'a tab that was left starts anew',
    [...to('ProductListPage', 'Shop'), { route: 'ErrorPage', from: 'Discover' }],
    'Discover: Discover ErrorPage',
  ],
  [
    'a checkout has all its later pages above it, wherever it was opened',
    to('MyOrders', 'SinglePageCheckout', 'KNet'),
    'Basket: Basket SinglePageCheckout KNet',
  ],
  [
    'an order of the account is confirmed in the basket',
    to('MyOrders', 'OrderConfirmation'),
    'Basket: Basket OrderConfirmation',
  ],
  [
    'an open route is returned to',
    to('ProductListPage', 'PLPFilter', 'PLPSort', 'ProductListPage'),
    'Discover: Discover ProductListPage',
  ],
  [
    'unless it is wanted once more',
    [{ route: 'ProductDetailsPage' }, { route: 'ProductDetailsPage', again: true }],
    'Discover: Discover ProductDetailsPage ProductDetailsPage',
  ],
  [
    'a caller behind the front opens in its own stack',
    [{ route: 'Shop' }, { route: 'ErrorPage', from: 'Basket' }],
    'Basket: Basket ErrorPage',
  ],
  ['nothing leads back to the start-up', to('Onboarding', 'AppTracking'), 'AppTracking'],
  ['the start-up leads to the tabs', to('AppTracking', 'Discover'), 'Discover: Discover'],
  [
    'the settings have a market page of their own',
    to('SettingPage', 'SelectionPage'),
    'MyAccount: Myaccount SelectionPage',
  ],
])('%s', (_, moves, open) => {
  expect(told(after(...moves))).toBe(open);
});

test('parameters are merged into those of the route returned to', () => {
  const root = after(
    { route: 'ProductListPage', params: { url: '/lips', page: 'PLP' } },
    { route: 'PLPSort' },
    { route: 'ProductListPage', params: { page: 'sorted' } },
  );
  const [, list] = root.routes[0].state!.routes[0].state!.routes;
  expect(list.params).toEqual({ url: '/lips', page: 'sorted' });
});

test('a tab forgets what its first screen was told, however the shopper left it', () => {
  const basket = (root: Stack) => root.routes[0].state!.routes[2].state!.routes[0];
  const shared = after({ route: 'Basket', params: { isSmartAgent: true } });
  expect(basket(moved(shared, { route: 'Basket' })).params).toEqual({ isSmartAgent: true });
  expect(basket(moved(shared, { route: 'Shop' })).params).toBeUndefined();

  // The phone's back button returns to the first tab without calling this function.
  const [bar] = shared.routes;
  const left = { routes: [{ ...bar, state: { ...bar.state!, index: 0 } }] };
  expect(basket(moved(left, { route: 'Basket' }))).toEqual({ ...basket(shared), params: undefined });
});

test('after a restart the same pages open, but none that has to answer the one below it', () => {
  const state = after(
    ...to('Favorites', 'ProductDetailsPage', 'HomeDeliveryPage'),
    { route: 'CheckAreaAvailabilityPage', params: { onComplete() {} } },
    { route: 'SelectCity' },
  );
  expect(told(reopenable(state))).toBe('Favorites: Favorites ProductDetailsPage HomeDeliveryPage');
  expect(told(reopenable(home))).toBe(told(home));
});
