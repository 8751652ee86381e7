import { beforeEach, expect, test, vi } from 'vitest';
import { products } from '../../../../sandbox/catalogue';
import { connectSandbox } from '../../../../sandbox/connect';
import { MARKET_CONFIG } from '../../domain/markets';
import { t } from '../../i18n';
import { openDialogs } from '../../platform/dialogs.web';
import { addToBag } from '../../services/basket/add';
import { syncBasket } from '../../services/basket/sync';
import { findRequestedOrder, forgetRequest, requestOrder } from '../../services/payments/requestedOrder';
import { addMarketConfig } from '../../state/app';
import {
  fetchCartData,
  getCartItems,
  clearCartIdentifiers,
  getGuestUserCartId,
  hasCartFailed,
  isCartLoading,
  loadGuestCartId,
  loadLoggedInCartId,
  setCartData,
} from '../../state/basket/cart';
import { checkoutClosed, checkoutOpened } from '../../state/checkout';
import { startWorkflows } from '../../state/engine';
import { loginSuccess } from '../../state/login';
import { getSelectedStore } from '../../state/selection';
import { store } from '../../state/store';
import { basketWatchers } from './cart';

startWorkflows([basketWatchers]);

const sold = products.filter(({ stock, promotion, saleLimit }) => stock > 20 && !promotion && !saleLimit);
const [first, second] = sold;

let sandbox: ReturnType<typeof connectSandbox>;
beforeEach(() => {
  vi.useRealTimers();
  sandbox = connectSandbox();
  store.dispatch(addMarketConfig(MARKET_CONFIG));
  store.dispatch(getSelectedStore('kwt'));
  openDialogs.set([]);
});

/** A customer's cart needs a second to load. */
const loaded = () => vi.waitFor(() => expect(isCartLoading()).toBe(false), 5000);
const held = () => getCartItems().map(({ sku, qty }) => [sku, qty]);

test('adding a product replaces an expired cart, loading an expired cart removes it, and each time an alert says so', async () => {
  store.dispatch(loadGuestCartId({ data: 'gone' }));
  const line = { item_id: 1, quote_id: 'gone', sku: 'old', qty: 1, price: 1, itemData: {} };
  store.dispatch(setCartData({ cartId: 'gone', items: [line] }));
  expect(await addToBag(first.sku)).toBe('added');
  await loaded();
  expect(held()).toEqual([[first.sku, 1]]);
  expect(openDialogs.get()).toHaveLength(1);

  store.dispatch(loadGuestCartId({ data: 'gone' }));
  store.dispatch(fetchCartData());
  await loaded();
  expect([held(), getGuestUserCartId(), openDialogs.get().length]).toEqual([[], '', 2]);
});

test('an expired cart is replaced after a new release, too, which has removed the script that looks for orders', async () => {
  vi.doMock('../../services/checkout/lostOrder', () => Promise.reject(new Error('404')));
  store.dispatch(loadGuestCartId({ data: 'gone' }));
  const line = { item_id: 1, quote_id: 'gone', sku: 'old', qty: 1, price: 1, itemData: {} };
  store.dispatch(setCartData({ cartId: 'gone', items: [line] }));
  expect(await addToBag(first.sku)).toBe('added');
  vi.doUnmock('../../services/checkout/lostOrder');
  await loaded();
  expect(openDialogs.get().map(({ title }) => title)).toEqual([t('basket_expired')]);
});

test('a late response that the old cart has expired does not remove the new cart', async () => {
  store.dispatch(loadGuestCartId({ data: 'gone' }));
  await sandbox.overrideResponse({ path: 'cartagrregator', delay: 50, times: 1 });
  await sandbox.overrideResponse({ path: 'guest-carts/(?!gone)[^/]+/items', delay: 100, times: 1 });
  store.dispatch(fetchCartData());
  expect(await addToBag(first.sku)).toBe('added');
  await loaded();
  expect(held()).toEqual([[first.sku, 1]]);
});

test('a failed load keeps the lines, and a load that is replaced by a newer one does not count as failed', async () => {
  await addToBag(first.sku);
  await loaded();
  await sandbox.overrideResponse({ path: 'cartagrregator', status: 500, times: 1 });
  store.dispatch(fetchCartData());
  await loaded();
  expect([held(), hasCartFailed()]).toEqual([[[first.sku, 1]], true]);

  await sandbox.overrideResponse({ path: 'cartagrregator', delay: 200, times: 1 });
  store.dispatch(fetchCartData());
  store.dispatch(fetchCartData());
  await loaded();
  expect([isCartLoading(), hasCartFailed()]).toEqual([false, false]);
});

/** The shop carries out the next request to this address, but its answer is lost. */
function loseAnswer(address: string) {
  const fetchIt = globalThis.fetch;
  vi.stubGlobal('fetch', async (asked: string, init?: RequestInit) => {
    const answer = await fetchIt(asked, init);
    if (!asked.includes(address)) return answer;
    vi.stubGlobal('fetch', fetchIt);
    throw new Error('Network request failed');
  });
}

/** Signs in a guest with a bag. */
async function signInWithBag() {
  await addToBag(second.sku);
  await loaded();
  const userToken = await sandbox.signIn();
  store.dispatch(loginSuccess({ userToken, id: 1, details: { email: '' }, isSocialSignIn: false }));
}

test.each([
  ['the first request succeeds', () => {}],
  ['the first request fails', () => sandbox.overrideResponse({ path: 'cart/sync', status: 500, times: 1 })],
  ['the first response is lost', () => loseAnswer('cart/sync')],
  [
    'the first response is a web page',
    () => sandbox.overrideResponse({ path: 'cart/sync', body: '<html>', times: 1 }),
  ],
])("a guest's cart is merged into the customer's exactly once when %s", async (_, happen) => {
  await signInWithBag();
  await happen();
  store.dispatch(fetchCartData());
  await loaded();
  store.dispatch(fetchCartData());
  await loaded();
  expect([held(), getGuestUserCartId()]).toEqual([[[second.sku, 1]], '']);
});

test("a product that is added while a guest's cart is being merged stays in the basket", async () => {
  await signInWithBag();
  const fetchIt = globalThis.fetch;
  vi.stubGlobal('fetch', async (asked: string, init?: RequestInit) => {
    const answer = await fetchIt(asked, init);
    if (asked.includes('cart/sync')) await addToBag(first.sku);
    return answer;
  });
  store.dispatch(fetchCartData());
  await loaded();
  expect(held()).toEqual([
    [first.sku, 1],
    [second.sku, 1],
  ]);
});

/** Signs in a guest with a bag while the shop can't merge it. */
async function signInWithFailedMerge(status = 400) {
  await signInWithBag();
  await sandbox.overrideResponse({ path: 'cart/sync', status, times: status < 500 ? 1 : 2 });
  store.dispatch(fetchCartData());
  await loaded();
}
const alertTitles = () => openDialogs.get().map(({ title }) => title);
const mergedLate = [t('guest_bag_not_merged'), t('guest_bag_merged')];
const merged = () => vi.waitFor(() => expect(held()).toEqual([[second.sku, 1]]), 5000);

test.each([400, 404, 500])(
  "when a guest's cart can't be merged (%i), an alert says so, and a later load merges it with another alert",
  async (status) => {
    await signInWithFailedMerge(status);
    expect([held(), hasCartFailed(), alertTitles()]).toEqual([[], false, [t('guest_bag_not_merged')]]);
    store.dispatch(fetchCartData());
    await merged();
    await vi.waitFor(() => expect([getGuestUserCartId(), alertTitles()]).toEqual(['', mergedLate]));
  },
);

async function pass(seconds: number) {
  for (let second = 0; second < seconds; second++) await vi.advanceTimersByTimeAsync(1000);
}

test.each([
  { seconds: 7, at: 'first', nextLoad: 20, texts: [] },
  { seconds: 13, at: 'first', nextLoad: 20, texts: mergedLate },
  { seconds: 15, at: 'first', nextLoad: 12, texts: mergedLate },
  { seconds: 15, at: 'second', nextLoad: 12, texts: mergedLate },
])(
  'a merge that takes $seconds seconds at the $at try is made once, and alerts appear only if it is late',
  async ({ seconds, at, nextLoad, texts }) => {
    await signInWithBag();
    await sandbox.slowMerges(seconds * 1000);
    if (at === 'second') await sandbox.overrideResponse({ path: 'cart/sync', status: 500, times: 1 });
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    for (const wait of [nextLoad, 20, 5]) {
      store.dispatch(fetchCartData());
      await pass(wait);
    }
    expect([held(), alertTitles(), getGuestUserCartId()]).toEqual([[[second.sku, 1]], texts, '']);
  },
);

test('before the checkout opens, the app waits for a slow merge and loads the merged cart', async () => {
  await signInWithBag();
  await sandbox.slowMerges(30_000);
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  store.dispatch(fetchCartData());
  await pass(12);
  const synced = syncBasket().then((isSettled) => [isSettled, held()]);
  await pass(25);
  expect(await synced).toEqual([true, [[second.sku, 1]]]);
});

test('the first load waits ten seconds for a merge without a response, and later loads do not wait again', async () => {
  await signInWithBag();
  const fetchIt = globalThis.fetch;
  vi.stubGlobal('fetch', (asked: string, init?: RequestInit) =>
    asked.includes('cart/sync')
      ? new Promise((_, reject) => init?.signal?.addEventListener('abort', reject))
      : fetchIt(asked, init),
  );
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  for (const seconds of [12, 2]) {
    store.dispatch(fetchCartData());
    await vi.advanceTimersByTimeAsync(seconds * 1000);
    expect([isCartLoading(), held(), alertTitles()]).toEqual([false, [], [t('guest_bag_not_merged')]]);
  }
});

let own: string;
/** Requests an order for a cart. The response is lost. */
const orderWithoutResponse = (cart: string) =>
  expect(
    requestOrder({ owner: '1', cart, email: '' }, () => Promise.reject(new Error('Lost'))),
  ).rejects.toThrow('Lost');

test.each<[string, () => unknown, () => unknown]>([
  ['in the checkout', () => store.dispatch(checkoutOpened()), () => store.dispatch(checkoutClosed())],
  [
    'in an unconfirmed order',
    () => orderWithoutResponse(own),
    async () => forgetRequest((await findRequestedOrder(own))!),
  ],
])("a guest's cart is not merged while the customer's own is %s", async (_, begin, end) => {
  own = `${(await sandbox.createEmptyCart('layla@example.com', 'kwt')).id}`;
  await orderWithoutResponse('gone'); // An order of another cart doesn't prevent the merge.
  await signInWithFailedMerge();
  await begin();
  store.dispatch(fetchCartData());
  await loaded();
  expect(await sandbox.received('cart/sync')).toHaveLength(1);
  await end();
  store.dispatch(fetchCartData());
  await merged();
});

test('products are added to the bag that the customer has begun on another device, without a message about the old one', async () => {
  const userToken = await sandbox.signIn();
  store.dispatch(loginSuccess({ userToken, id: 1, details: { email: '' }, isSocialSignIn: false }));
  store.dispatch(clearCartIdentifiers());
  store.dispatch(loadLoggedInCartId({ data: 1 }));
  const bag = { customer: 'layla@example.com', market: 'kwt', lines: [{ sku: first.sku, qty: 1 }] };
  await fetch('/_sandbox/carts', { method: 'POST', body: JSON.stringify(bag) });
  store.dispatch(fetchCartData());
  await loaded();
  expect(await addToBag(second.sku)).toBe('added');
  await loaded();
  expect([held(), openDialogs.get()]).toEqual([
    [
      [second.sku, 1],
      [first.sku, 1],
    ],
    [],
  ]);
});
