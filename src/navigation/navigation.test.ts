import { appNavigation, type Moves } from 'brisalde/navigation';
import { beforeEach, expect, test, vi } from 'vitest';
import { moved, type Open, type Stack } from './moves';
import { navigationOf } from './navigation';

const phone = vi.hoisted(() => ({ root: { routes: [] } as Stack }));

const top = ({ routes, index = routes.length - 1 }: Stack): Open =>
  routes[index].state ? top(routes[index].state) : routes[index];

vi.mock('@react-navigation/native', () => ({
  createNavigationContainerRef: () => ({
    isReady: () => true,
    getRootState: () => phone.root,
    resetRoot: (root: Stack) => void (phone.root = root),
    getCurrentRoute: () => top(phone.root),
  }),
}));

beforeEach(() => {
  phone.root = moved({ routes: [{ name: 'BottomNavigation' }] }, { route: 'Discover' });
});

const front = () => top(phone.root).name;
/** A later turn of the app's one thread. */
const later = () => new Promise((resolve) => setTimeout(resolve));

const callers: [string, () => Moves][] = [
  ['a screen', () => navigationOf('Discover', top(phone.root).key!, {} as never)],
  ['what came from outside and had to be looked up', () => appNavigation.fromHere()],
];

test.each(callers)('%s moves the shopper only from where it began', async (_, begin) => {
  const home = begin();
  home.navigate('ProductListPage');
  home.navigate('ProductDetailsPage'); // at the same press
  expect(front()).toBe('ProductDetailsPage');

  await later();
  home.navigate('Shop');
  home.reset('BottomNavigation');
  expect(front()).toBe('ProductDetailsPage');

  appNavigation.navigate('Discover');
  home.push('FindStorePage');
  expect(front()).toBe('FindStorePage');
});

test('what concerns the whole app moves the shopper from everywhere', async () => {
  appNavigation.navigate('Basket');
  await later();
  appNavigation.navigate('MaintenancePage');
  expect(front()).toBe('MaintenancePage');
});
