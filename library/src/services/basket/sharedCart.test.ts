import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { marketRecord } from '../../../../sandbox/markets';
import { t } from '../../i18n';
import { appNavigation } from '../../navigation';
import { openDialogs } from '../../platform/dialogs.web';
import { addMarketConfig } from '../../state/app';
import {
  fetchCartData,
  getCartCount,
  getGuestUserCartId,
  getGuestUserCartIdToken,
  hasCartLoaded,
  isCartLoading,
} from '../../state/basket/cart';
import { startWorkflows } from '../../state/engine';
import { loginSuccess } from '../../state/login';
import { getSelectedStore } from '../../state/selection';
import { setEnv } from '../../state/session';
import { store } from '../../state/store';
import { basketWatchers } from '../../workflows/basket/cart';
import { addToBag } from './add';
import { mayBagGrow } from '../checkout/resumeAtStart';
import { openSharedCart } from './sharedCart';
import { showcase } from '../../../../sandbox/catalogue/showcase';

startWorkflows([basketWatchers]);

let sandbox: ReturnType<typeof connectSandbox>;
const navigate = vi.fn();
beforeEach(() => {
  sandbox = connectSandbox();
  store.dispatch(addMarketConfig({ are: marketRecord('are', '') }));
  store.dispatch(getSelectedStore('are'));
  openDialogs.set([]);
  navigate.mockReset();
  appNavigation.replace({ navigate });
});
const open = (code: string) =>
  openSharedCart(`https://shop.example/smart-agent-cart?code=${code}`, mayBagGrow);
const ids = () => [getGuestUserCartId(), getGuestUserCartIdToken()?.id];
const loaded = () => vi.waitFor(() => expect(isCartLoading()).toBe(false), 5000);
const signIn = (userToken: string) =>
  store.dispatch(loginSuccess({ userToken, id: 1, details: { email: '' }, isSocialSignIn: false }));

test('if a guest signs in while a shared cart is loading, it still loads, without a message about an expired cart', async () => {
  await addToBag(showcase.plain.sku);
  await loaded();
  const userToken = await sandbox.signIn();
  await sandbox.overrideResponse({ path: 'cartagrregator', delay: 100, times: 1 });
  await open('agent1');
  expect([isCartLoading(), hasCartLoaded(), getCartCount()]).toEqual([true, false, 0]);
  signIn(userToken);
  store.dispatch(fetchCartData());
  await loaded();
  expect([getCartCount(), openDialogs.get()]).toEqual([2, []]);
});

test('a shared cart that arrives after a change of market is ignored', async () => {
  await sandbox.overrideResponse({ path: 'smart-agent', delay: 100 });
  const opened = open('agent1');
  await vi.waitFor(async () => expect(await sandbox.received('smart-agent')).toHaveLength(1));
  store.dispatch(setEnv('prod'));
  await opened;
  expect([ids(), getCartCount(), navigate.mock.calls]).toEqual([['', undefined], 0, []]);
});

test("a shared cart replaces a guest's cart and is merged into a customer's, and its link works once", async () => {
  await open('agent1');
  await loaded();
  const shared = ids();
  expect(shared).toEqual([expect.any(String), expect.any(Number)]);
  expect(navigate.mock.calls).toEqual([['Basket']]);

  await open('agent1'); // A link works once.
  expect([ids(), navigate.mock.calls.length]).toEqual([shared, 1]);
  expect(openDialogs.get().map(({ message }) => message)).toEqual([t('kvx_link_already_used')]);

  await sandbox.overrideResponse({ path: 'guest-carts', status: 500, times: 1 });
  await open('agent2');
  await loaded();
  expect([getCartCount() > 0, navigate.mock.calls.length]).toEqual([true, 2]);
  expect(ids()[0]).not.toBe(shared[0]);

  signIn(await sandbox.signIn());
  store.dispatch(fetchCartData());
  await loaded();
  await addToBag(showcase.plain.sku);
  await loaded();
  const before = getCartCount();
  await sandbox.overrideResponse({ path: 'cart-merge', status: 500, isLate: true, times: 1 });
  await open('agent3');
  await loaded();
  expect([navigate.mock.calls.length, getCartCount() > before]).toEqual([3, true]);
});

test.each([
  ["the customer's cart can't be created", 'carts/mine/[^/]+$'],
  ['the merge fails', 'cart-merge'],
])('if %s, the link can be opened again', async (_, path) => {
  signIn(await sandbox.signIn());
  await sandbox.overrideResponse({ path, status: 500, times: 2 });
  await open('agent1');
  expect(openDialogs.get()).toHaveLength(1);
  await open('agent1');
  await loaded();
  expect([getCartCount(), openDialogs.get().length]).toEqual([2, 1]);
});

test('a merge that takes longer than the app waits is not made twice', async () => {
  signIn(await sandbox.signIn());
  await sandbox.slowMerges(65_000);
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  void open('agent1');
  await vi.advanceTimersByTimeAsync(150_000);
  store.dispatch(fetchCartData());
  await vi.advanceTimersByTimeAsync(2000);
  expect(getCartCount()).toBe(2);
});
