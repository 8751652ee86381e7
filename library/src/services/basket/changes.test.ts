import { beforeEach, describe, expect, test, vi } from 'vitest';
import { products } from '../../../../sandbox/catalogue';
import { connectSandbox } from '../../../../sandbox/connect';
import { marketRecord } from '../../../../sandbox/markets';
import { UPDATE_ITEM_QTY } from '../../api/basket';
import { acceptUnlessMessage, request } from '../../api/request';
import { t } from '../../i18n';
import { changeAppState } from '../../platform/appState.web';
import { openDialogs } from '../../platform/dialogs.web';
import { pause } from '../../platform/pause';
import { customerData } from '../../platform/sdk/customerData';
import { addMarketConfig } from '../../state/app';
import {
  getCartItems,
  getCartTotal,
  getGuestUserCartId,
  getVoucherCode,
  isCartLoading,
} from '../../state/basket/cart';
import { areTotalsOutdated, getTakenOut, getUndoable } from '../../state/basket/page';
import { startWorkflows } from '../../state/engine';
import { getFavouriteList } from '../../state/favourites';
import { loginSuccess } from '../../state/login';
import { getSelectedStore } from '../../state/selection';
import { store } from '../../state/store';
import { basketWatchers } from '../../workflows/basket/cart';
import { favouriteWatchers } from '../../workflows/favourites';
import { toggleFavourite } from '../favourites/change';
import { signOut } from '../login/signOut';
import { addToBag } from './add';
import { applyCode, waitForCodeChange, isCodeRefused, removeCode } from './codes';
import { reloadCart } from './load';
import { changeQuantity } from './quantity';
import { moveToFavourites, removeLine, undoRemoval } from './removal';
import { sendPendingChanges, confirmBasket, syncBasket } from './sync';

const sendEvent = vi.hoisted(() => vi.fn());
vi.mock('../../platform/sdk/wire', async (original) => ({ ...(await original<object>()), sendEvent }));

startWorkflows([basketWatchers, favouriteWatchers]);

const sold = products.filter(({ stock, promotion, saleLimit }) => stock > 20 && !promotion && !saleLimit);
const [first, second] = sold.map(({ sku }) => sku);

let sandbox: ReturnType<typeof connectSandbox>;
beforeEach(async () => {
  vi.useRealTimers();
  sandbox = connectSandbox();
  await sandbox.emptyWishlists();
  store.dispatch(addMarketConfig({ are: marketRecord('are', '') }));
  store.dispatch(getSelectedStore('are'));
  openDialogs.set([]);
  for (const sku of [second, first]) {
    await addToBag(sku);
  }
  await vi.waitFor(() => expect(isCartLoading()).toBe(false));
});

const held = () => Object.fromEntries(getCartItems().map(({ sku, qty }) => [sku, qty]));
const lineOf = (sku: string) => getCartItems().find((line) => line.sku === sku)!;
const shown = () =>
  getCartItems()
    .filter(({ item_id }) => !getTakenOut().includes(item_id))
    .map(({ sku }) => sku);
const deletions = async () =>
  (await sandbox.received('/items/')).filter(({ method }) => method === 'DELETE').length;
const said = () => openDialogs.get().map(({ title }) => title);

test('of several quantities chosen quickly the last one counts, even if an earlier response is slow', async () => {
  await sandbox.overrideResponse({ path: '/items$', delay: 100, times: 1 });
  for (const qty of [2, 3, 4]) changeQuantity(lineOf(first), qty);
  expect(await syncBasket()).toBe(true);
  expect(held()).toEqual({ [first]: 4, [second]: 1 });
  const sent = await sandbox.received(`/items`);
  expect(sent.filter(({ body }) => JSON.stringify(body).includes('item_id'))).toHaveLength(2);
});

test.each([400, 200])('a quantity refused with %i is undone, and a message says why', async (status) => {
  await sandbox.overrideResponse({
    path: '/items$',
    sent: '"qty":9',
    status,
    body: { message: 'Only 5' },
    times: 1,
  });
  changeQuantity(lineOf(first), 9);
  changeQuantity(lineOf(second), 2);
  expect(await syncBasket()).toBe(false);
  expect([held(), said()]).toEqual([{ [first]: 1, [second]: 2 }, ['Only 5']]);
});

test('removing a line can be undone for five seconds, then the shop deletes it', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  removeLine(lineOf(first));
  expect([shown(), areTotalsOutdated()]).toEqual([[second], true]);
  undoRemoval();
  expect([shown(), areTotalsOutdated(), getUndoable()]).toEqual([[first, second], false, undefined]);
  await vi.advanceTimersByTimeAsync(6000);
  expect(await deletions()).toBe(0);

  removeLine(lineOf(first));
  await vi.advanceTimersByTimeAsync(4999);
  expect(await deletions()).toBe(0);
  await vi.advanceTimersByTimeAsync(1);
  vi.useRealTimers();
  await vi.waitFor(() => expect(held()).toEqual({ [second]: 1 }));
  expect(await syncBasket()).toBe(true);
  expect(getCartTotal()?.items).toHaveLength(1);
});

test('a second removal sends the first, and only the second can be undone', async () => {
  const [one, other] = [lineOf(first), lineOf(second)];
  removeLine(one);
  removeLine(other);
  expect([shown(), getUndoable()?.item_id]).toEqual([[], other.item_id]);
  undoRemoval();
  await vi.waitFor(() => expect(held()).toEqual({ [second]: 1 }));
  expect([shown(), await deletions(), getUndoable()]).toEqual([[second], 1, undefined]);
});

test.each([
  ['removed', removeLine],
  ['moved to the favourites', moveToFavourites],
])('a product that is added again just after it was %s stays in the basket', async (_, takeOut) => {
  takeOut(lineOf(first));
  await addToBag(first);
  expect(await syncBasket()).toBe(true);
  expect(held()).toEqual({ [first]: 1, [second]: 1 });
});

test.each([400, 200])(
  'if the shop refuses a removal with status %i, its line is shown again, but another removed line is deleted',
  async (status) => {
    await sandbox.overrideResponse({ path: '/items/', status, body: { message: 'Not now' }, times: 1 });
    removeLine(lineOf(first));
    removeLine(lineOf(second));
    expect([await syncBasket(), held(), said()]).toEqual([false, { [first]: 1 }, ['Not now']]);
  },
);

test('a removal that can still be undone is sent when the app goes to the background', async () => {
  removeLine(lineOf(first));
  changeAppState('background');
  await vi.waitFor(async () => expect(await deletions()).toBe(1));
});

test('removing a line that the shop no longer has counts as a success', async () => {
  await sandbox.overrideResponse({ path: '/items/', status: 404, times: 1 });
  removeLine(lineOf(first));
  expect([await syncBasket(), said()]).toEqual([true, []]);
});

test('signing out sends the removals that the shop has not received yet', async () => {
  removeLine(lineOf(first));
  removeLine(lineOf(second));
  signOut();
  await syncBasket();
  expect([await deletions(), said(), getTakenOut()]).toEqual([2, [], []]);
  await reloadCart();
});

const signIn = async () => {
  const userToken = await sandbox.signIn();
  store.dispatch(loginSuccess({ userToken, id: 1, details: { email: '' }, isSocialSignIn: false }));
  return userToken;
};
const favourites = () => getFavouriteList().map(({ sku }) => sku);

test.each<[string, string, () => void]>([
  ['changed quantity', '/items$', () => changeQuantity(lineOf(first), 2)],
  ['discount code', 'coupons', () => void applyCode('WELCOME10')],
  ['first addition', 'carts/mine/', () => void addToBag(first)],
])("a %s without a response doesn't delay the customer who signs in next", async (_, path, change) => {
  await signIn().then(reloadCart);
  await sandbox.overrideResponse({ path, delay: 9000, times: 1 });
  change();
  await pause(50); // The request is on its way.
  signOut();
  await signIn().then(reloadCart);
  const isFree = Promise.all([addToBag(second), sendPendingChanges(), waitForCodeChange()]).then(() => true);
  expect(await Promise.race([isFree, pause(3000)])).toBe(true);
});

test("a line that a guest has removed doesn't come back when they sign in", async () => {
  removeLine(lineOf(first));
  await signIn();
  await reloadCart();
  expect([held(), said()]).toEqual([{ [second]: 1 }, []]);
});

describe('a line that is moved from the basket to the favourites', () => {
  test.each(['guest', 'customer'])('leaves the basket of a %s and becomes a favourite', async (shopper) => {
    if (shopper === 'customer') await signIn().then(reloadCart);
    moveToFavourites(lineOf(first));
    expect(getUndoable()?.isMoved).toBe(true);
    expect(await syncBasket()).toBe(true);
    expect([held(), favourites()]).toEqual([{ [second]: 1 }, [first]]);
  });

  test('leaves the basket, too, if the move was undone and repeated before the wishlist answered', async () => {
    await signIn().then(reloadCart);
    await sandbox.overrideResponse({ path: 'item/add', delay: 50, times: 1 });
    moveToFavourites(lineOf(first));
    undoRemoval();
    moveToFavourites(lineOf(first));
    expect(await syncBasket()).toBe(true);
    expect([held(), favourites()]).toEqual([{ [second]: 1 }, [first]]);
  });

  test('is reported as a favourite, and as removed only to the personalisation service', async () => {
    await customerData.configure({ defaultProperties: {} });
    sendEvent.mockClear();
    moveToFavourites(lineOf(first));
    await syncBasket();
    const reports = () => sendEvent.mock.calls.map(([service, , { event }]) => `${service}: ${event}`);
    await vi.waitFor(() => expect(reports()).toContain('personalisation: Remove from Cart'));
    expect(reports()).toContain('customerData: add_to_wishlist');
    expect(reports().join()).not.toMatch(/cart_update|remove_from_cart/);
  });

  test.each([
    ['leaves the basket', 200, 1],
    ['stays in the basket when the wishlist refuses it', 400, 0],
  ])('%s, even if the customer signs out at once', async (_, status, count) => {
    await signIn().then(reloadCart);
    await sandbox.overrideResponse({ path: 'item/add', status, delay: 50, times: 1 });
    moveToFavourites(lineOf(first));
    signOut();
    await vi.waitFor(async () => expect(await sandbox.received('item/add')).toHaveLength(1));
    await pause(100);
    expect([await deletions(), said()]).toEqual([count, []]);
  });

  test('stays in the basket if the customer signs out while the product is still being removed from the favourites', async () => {
    await signIn().then(reloadCart);
    await toggleFavourite(first, 'Product List');
    await sandbox.overrideResponse({ path: 'item/.*delete', delay: 100, times: 1 });
    void toggleFavourite(first, 'Product List');
    moveToFavourites(lineOf(first));
    await pause(20);
    signOut();
    await pause(200);
    expect([await deletions(), said()]).toEqual([0, []]);
  });

  test('stays in the basket when the wishlist refuses it, and a message gives the reason', async () => {
    await signIn().then(reloadCart);
    await sandbox.overrideResponse({ path: 'item/add', status: 400, body: { message: 'Full' } });
    moveToFavourites(lineOf(first));
    await vi.waitFor(() => expect(said()).toEqual(['Full']));
    expect([shown(), getUndoable(), await deletions()]).toEqual([[first, second], undefined, 0]);
  });

  test('stays in the basket when the wishlist is not found', async () => {
    await signIn().then(reloadCart);
    await sandbox.overrideResponse({ path: 'wishlist', status: 404 });
    moveToFavourites(lineOf(first));
    await vi.waitFor(() => expect(said()).toHaveLength(1));
    expect([shown(), await deletions()]).toEqual([[first, second], 0]);
  });

  test('can be restored, and stays a favourite only if it was one before', async () => {
    await signIn().then(reloadCart);
    moveToFavourites(lineOf(first));
    expect(await syncBasket()).toBe(true);
    await addToBag(first);
    await reloadCart();
    for (const sku of [first, second]) {
      // The wishlist answers only after the shopper has undone the removal.
      await sandbox.overrideResponse({ path: 'me/get', delay: 50, times: 1 });
      moveToFavourites(lineOf(sku));
      undoRemoval();
    }
    expect(shown()).toEqual([first, second]);
    await vi.waitFor(async () => expect(await sandbox.received('/delete')).toHaveLength(1));
    await vi.waitFor(() => expect(favourites()).toEqual([first]));
  });
});

describe('before the checkout', () => {
  test('a basket that was changed elsewhere is reloaded, and a message says that it has changed', async () => {
    expect([await confirmBasket(), said()]).toEqual([true, []]);
    const [line] = getCartItems();
    await request(UPDATE_ITEM_QTY(getGuestUserCartId(), true), acceptUnlessMessage, {
      session: undefined,
      method: 'POST',
      body: { cart_item: { quote_id: line.quote_id, item_id: line.item_id, qty: 3 } },
    });
    expect([await confirmBasket(), said()]).toEqual([false, [t('basket_changed')]]);
    expect(held()).toEqual({ [first]: 3, [second]: 1 });
    expect(await confirmBasket()).toBe(true);
  });

  test('an expired basket is emptied, and a message says that it has expired', async () => {
    await fetch('/_sandbox/carts', { method: 'DELETE' });
    expect([await confirmBasket(), said(), getCartItems()]).toEqual([false, [t('basket_expired')], []]);
  });

  test('the shopper can go on if the totals fail to load once but the basket has not changed', async () => {
    await sandbox.overrideResponse({ path: 'totals', status: 500, times: 1 });
    expect([await confirmBasket(), said()]).toEqual([true, []]);
  });
});

test('the sums are marked as old from a failed load until one succeeds', async () => {
  await sandbox.overrideResponse({ path: 'cartagrregator', status: 500, times: 1 });
  await reloadCart();
  expect(areTotalsOutdated()).toBe(true);
  await reloadCart();
  expect(areTotalsOutdated()).toBe(false);
});

describe('a discount code', () => {
  test('replaces the one in use, even if the removal of the old one is slow', async () => {
    changeQuantity(lineOf(first), 20);
    await syncBasket();
    await applyCode('WELCOME10');
    await sandbox.overrideResponse({ path: 'coupons', method: 'DELETE', delay: 60, times: 1 });
    await Promise.all([removeCode(), applyCode('GLOW20')]);
    await reloadCart();
    expect(getVoucherCode()).toBe('GLOW20');
  });

  test('is ignored if the shop accepts it only after the sign-out', async () => {
    await sandbox.overrideResponse({ path: 'coupons', delay: 60, times: 1 });
    const late = applyCode('WELCOME10');
    await new Promise((resolve) => setTimeout(resolve, 20));
    signOut();
    await late;
    expect(getVoucherCode()).toBe('');
  });

  const use = () => applyCode('welcome10');
  test.each([
    ['is used', '', use, { isLate: true }, 'done', 'WELCOME10'],
    ['is used', '', use, { isLate: true, times: 1 }, 'done', 'WELCOME10'],
    ['is not used', '', use, {}, 'failed', ''],
    ['is not used', '', use, { status: 429, times: 1 }, 'failed', ''],
    ['is refused', '', () => applyCode('NONE'), { status: 404, times: 1 }, 'refused', ''],
    ['is taken out', 'WELCOME10', removeCode, { isLate: true }, 'done', ''],
    ['stays', 'WELCOME10', removeCode, {}, 'failed', 'WELCOME10'],
  ])("%s if the shop's cart says so, despite an error", async (_, before, change, fault, outcome, after) => {
    if (before) await applyCode(before);
    await sandbox.overrideResponse({ path: 'coupons', status: 500, times: 2, ...fault });
    const end = change().then(
      () => 'done',
      (failure) => (isCodeRefused(failure) ? 'refused' : 'failed'),
    );
    expect([await end, getVoucherCode()]).toEqual([outcome, after]);
  });

  test.each([
    ['applied to', use],
    ['taken out of', removeCode],
  ])("that is %s an expired cart isn't refused: a message says the cart has expired", async (_, change) => {
    await applyCode('WELCOME10');
    await fetch('/_sandbox/carts', { method: 'DELETE' });
    await change().catch((failure) => expect(isCodeRefused(failure)).toBe(false));
    expect([held(), said()]).toEqual([{}, [t('basket_expired')]]);
  });
});
