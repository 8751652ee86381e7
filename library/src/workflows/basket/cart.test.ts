import { beforeEach, expect, test, vi } from 'vitest';
import { products } from '../../../../sandbox/catalogue';
import { connectSandbox } from '../../../../sandbox/connect';
import { MARKET_CONFIG } from '../../domain/markets';
import { openDialogs } from '../../platform/dialogs.web';
import { addToBag } from '../../services/basket/add';
import { addMarketConfig } from '../../state/app';
import {
  fetchCartData,
  getCartItems,
  getGuestUserCartId,
  hasCartFailed,
  isCartLoading,
  loadGuestCartId,
  setCartData,
} from '../../state/basket/cart';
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

/** A customer's cart takes a second. */
const loaded = () => vi.waitFor(() => expect(isCartLoading()).toBe(false), 5000);
const held = () => getCartItems().map(({ sku, qty }) => [sku, qty]);

test('an expired cart is replaced, its lines go, and the shopper is told', async () => {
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

test('a load that fails keeps the lines; a newer one ends the loading of both', async () => {
  await addToBag(first.sku);
  await loaded();
  await sandbox.order({ path: 'cartagrregator', status: 500, times: 1 });
  store.dispatch(fetchCartData());
  await loaded();
  expect([held(), hasCartFailed()]).toEqual([[[first.sku, 1]], true]);

  await sandbox.order({ path: 'cartagrregator', delay: 200, times: 1 });
  store.dispatch(fetchCartData());
  store.dispatch(fetchCartData());
  await loaded();
  expect([isCartLoading(), hasCartFailed()]).toEqual([false, false]);
});

/** Lets the shop do as asked, but lose its answer. */
function loseAnswer(address: string) {
  const fetchIt = globalThis.fetch;
  vi.stubGlobal('fetch', async (asked: string, init?: RequestInit) => {
    const answer = await fetchIt(asked, init);
    if (!asked.includes(address)) return answer;
    vi.stubGlobal('fetch', fetchIt);
    throw new Error('Network request failed');
  });
}

test.each([
  ['at once', () => {}],
  ['at the second try', () => sandbox.order({ path: 'cart/sync', status: 500, times: 1 })],
  ['though nobody heard of it', () => loseAnswer('cart/sync')],
])("a guest's bag goes into the cart of who has signed in %s, and only once", async (_, happen) => {
  await addToBag(second.sku, 2);
  await loaded();
  const userToken = await sandbox.signIn();
  store.dispatch(loginSuccess({ userToken, id: 1, details: { email: '' }, isSocialSignIn: false }));
  await happen();
  store.dispatch(fetchCartData());
  await loaded();
  store.dispatch(fetchCartData());
  await loaded();
  expect([held(), getGuestUserCartId()]).toEqual([[[second.sku, 2]], '']);
});

test("a customer whose guest's bag is refused goes on with their own, reads it, and gets the rest later", async () => {
  await addToBag(second.sku);
  await loaded();
  const userToken = await sandbox.signIn();
  store.dispatch(loginSuccess({ userToken, id: 1, details: { email: '' }, isSocialSignIn: false }));
  await sandbox.order({ path: 'cart/sync', status: 400, times: 1 });
  store.dispatch(fetchCartData());
  await loaded();
  expect([held(), hasCartFailed(), openDialogs.get().length]).toEqual([[], false, 1]);
  store.dispatch(fetchCartData());
  await loaded();
  expect([held(), getGuestUserCartId()]).toEqual([[[second.sku, 1]], '']);
});
