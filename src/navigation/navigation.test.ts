import { KorTextWithLink } from 'brisalde/components/buttons/KorTextWithLink';
import { appNavigation, ScreenProvider, type Moves } from 'brisalde/navigation';
import { useProductReviews } from 'brisalde/screens/product/reviews/useProductReviews';
import { errorNavigation } from 'brisalde/services/errorNavigation';
import { handleDeeplinkScreen } from 'brisalde/services/links';
import type { Origin } from 'brisalde/services/login/signIn';
import { store } from 'brisalde/state/store';
import { createElement, type ReactNode } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { Provider, type ProviderProps } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { stateAfter, type OpenRoute, type Stack } from './moves';
import { navigationOf } from './navigation';
import type { StackName } from './routes';

const phone = vi.hoisted(() => ({ root: { routes: [] } as Stack, links: [] as (() => void)[] }));
vi.mock('react-native-safe-area-context', () => ({}));
vi.mock('brisalde/platform/Pressable', () => ({
  Pressable: ({ onPress }: { onPress: () => void }) => void phone.links.push(onPress),
}));

const top = ({ routes, index = routes.length - 1 }: Stack): OpenRoute =>
  routes[index].state ? top(routes[index].state) : routes[index];

vi.mock('@react-navigation/native', () => ({
  createNavigationContainerRef: () => ({
    isReady: () => true,
    getRootState: () => phone.root,
    resetRoot: (root: Stack) => void (phone.root = root),
    getCurrentRoute: () => top(phone.root),
  }),
  StackActions: { pop: (screens: number) => ({ screens }) },
}));

beforeEach(() => {
  phone.root = stateAfter({ routes: [{ name: 'BottomNavigation' }] }, { route: 'Discover' });
});

const front = () => top(phone.root).name;
/** The open pages of the tab in front. */
function openPages() {
  const { index = 0, routes } = phone.root.routes[0].state!;
  return routes[index].state!.routes.map(({ name }) => name);
}
/** Resolves in a later task of the event loop. */
const later = () => new Promise((resolve) => setTimeout(resolve));

const callers: [string, () => Moves][] = [
  ['the navigation of a screen', () => navigationOf('Discover', top(phone.root).key!, {} as never)],
  ['appNavigation.fromHere()', () => appNavigation.fromHere()],
];

test.each(callers)('%s only works while the screen it was created for is in front', async (_, begin) => {
  const home = begin();
  home.navigate('ProductListPage');
  home.navigate('ProductDetailsPage'); // in the same event handler
  expect(front()).toBe('ProductDetailsPage');

  await later();
  home.navigate('Shop');
  home.reset('BottomNavigation');
  expect(front()).toBe('ProductDetailsPage');

  appNavigation.navigate('Discover');
  home.push('FindStorePage');
  expect(front()).toBe('FindStorePage');
});

test('appNavigation opens a page whatever screen is in front', async () => {
  appNavigation.navigate('Basket');
  await later();
  appNavigation.navigate('MaintenancePage');
  expect(front()).toBe('MaintenancePage');
});

/** Draws a part of the page in front, which is in this stack. */
function draw(part: () => ReactNode, stack: StackName = 'Discover') {
  const { key, name } = top(phone.root);
  const value = { navigation: navigationOf(stack, key!, {} as never), route: { name, params: {} } };
  const screen = createElement(ScreenProvider, { value }, createElement(part));
  renderToStaticMarkup(createElement(Provider, { store } as ProviderProps, screen));
}

test('the terms open above the registration form, also if the form was opened from an information page', () => {
  for (const route of ['StaticPages', 'Login', 'Register'] as const) appNavigation.navigate(route);
  draw(KorTextWithLink);
  phone.links[0]();
  expect(openPages()).toEqual(['Discover', 'StaticPages', 'Login', 'Register', 'StaticPages']);
});

test('a guest who signs in for a review keeps the checkout below it, and returns to the same product', () => {
  const pages = ['Basket', 'Login', 'SinglePageCheckout'] as const;
  for (const route of pages) appNavigation.navigate(route);
  appNavigation.push('ProductDetailsPage', { sku: 'red' });
  const before = openPages();
  let write = () => {};
  draw(function Reviews() {
    ({ write } = useProductReviews('all colours', 'red'));
    return null;
  }, 'Basket');
  write();
  expect(openPages()).toEqual([...before, 'Login']);
  const { redirectData } = top(phone.root).params as Origin;
  appNavigation.navigate('ProductDetailsPage', { sku: redirectData?.sku });
  expect(openPages()).toEqual(before);
});

test('a list or a product that a banner leads to opens above the one with the banner', async () => {
  for (const path of ['category/1/product-list', 'category/2/product-list', 'product/1', 'product/2'])
    await handleDeeplinkScreen(`/rest/v1/${path}`, appNavigation.fromHere());
  const [list, product] = ['ProductListPage', 'ProductDetailsPage'];
  expect(openPages()).toEqual(['Discover', list, list, product, product]);
});

test('after a second missing page, the shopper returns to the page from which they opened that one', () => {
  const show404 = () => errorNavigation('404', appNavigation);
  show404();
  for (const route of ['ProductListPage', 'ProductDetailsPage'] as const) appNavigation.push(route);
  show404();
  show404();
  const missing = 'ErrorPage';
  expect(openPages()).toEqual(['Discover', missing, 'ProductListPage', 'ProductDetailsPage', missing]);
});

test('two quick taps on the back button go back only one page', async () => {
  const keys = ['home', 'form', 'picker'];
  const navigator = {
    getState: () => ({ routes: keys.map((key) => ({ key })) }),
    dispatch: ({ screens }: { screens: number }) => keys.splice(-screens),
  };
  const picker = navigationOf('Discover', top(phone.root).key!, navigator as never);
  keys[2] = top(phone.root).key!;
  picker.goBack();
  picker.goBack();
  await later();
  picker.pop(2);
  expect(keys).toEqual(['home', 'form']);
});

test('the compiler refuses unknown routes, wrong parameters and parameters that the screen does not read', () => {
  const navigate: Moves['navigate'] = vi.fn();
  // @ts-expect-error: there is no such route.
  navigate('SinglePageChekout');
  // @ts-expect-error: SKUs are texts.
  navigate('ProductDetailsPage', { sku: 7 });
  // @ts-expect-error: the list reads only its address.
  navigate('ProductListPage', { url: '/lips', query: '?limit=0,24' });
  // @ts-expect-error: the basket reads none.
  navigate('Basket', { isShared: true });
  navigate('ProductDetailsPage', { sku: '7' });
  expect(navigate).toHaveBeenLastCalledWith('ProductDetailsPage', { sku: '7' });
});
