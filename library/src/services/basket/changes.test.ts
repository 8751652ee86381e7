import { beforeEach, describe, expect, test, vi } from 'vitest';
import { products } from '../../../../sandbox/catalogue';
import { connectSandbox } from '../../../../sandbox/connect';
import { marketRecord } from '../../../../sandbox/markets';
import { openDialogs } from '../../platform/dialogs.web';
import { addMarketConfig } from '../../state/app';
import { getCartItems, getCartTotal, isCartLoading } from '../../state/basket/cart';
import { areSumsOld, getTakenOut, getUndoable } from '../../state/basket/page';
import { startWorkflows } from '../../state/engine';
import { getFavouriteList } from '../../state/favourites';
import { loginSuccess } from '../../state/login';
import { getSelectedStore } from '../../state/selection';
import { store } from '../../state/store';
import { basketWatchers } from '../../workflows/basket/cart';
import { favouriteWatchers } from '../../workflows/favourites';
import { signOut } from '../login/signOut';
import { addToBag } from './add';
import { reloadCart } from './load';
import { changeQuantity } from './quantity';
import { moveToFavourites, removeLine, undoRemoval } from './removal';
import { settleBasket } from './settle';

startWorkflows([basketWatchers, favouriteWatchers]);

const sold = products.filter(({ stock, promotion, saleLimit }) => stock > 20 && !promotion && !saleLimit);
const [first, second] = sold.map(({ sku }) => sku);

let sandbox: ReturnType<typeof connectSandbox>;
beforeEach(async () => {
  vi.useRealTimers();
  sandbox = connectSandbox();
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

test('of many quantities chosen quickly the last counts, also when an older answer is slow', async () => {
  await sandbox.order({ path: '/items$', delay: 100, times: 1 });
  for (const qty of [2, 3, 4]) changeQuantity(lineOf(first), qty);
  expect(await settleBasket()).toBe(true);
  expect(held()).toEqual({ [first]: 4, [second]: 1 });
  const sent = await sandbox.received(`/items`);
  expect(sent.filter(({ body }) => JSON.stringify(body).includes('item_id'))).toHaveLength(2);
});

test("what the shop refuses is said in its words, and the line is as it was; another's change holds", async () => {
  await sandbox.order({
    path: '/items$',
    sent: '"qty":9',
    status: 400,
    body: { message: 'Only 5' },
    times: 1,
  });
  changeQuantity(lineOf(first), 9);
  changeQuantity(lineOf(second), 2);
  expect(await settleBasket()).toBe(false);
  expect([held(), said()]).toEqual([{ [first]: 1, [second]: 2 }, ['Only 5']]);
});

test('a line can be had back for five seconds, then the shop removes it', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  removeLine(lineOf(first));
  expect([shown(), areSumsOld()]).toEqual([[second], true]);
  undoRemoval();
  expect([shown(), areSumsOld(), getUndoable()]).toEqual([[first, second], false, undefined]);
  await vi.advanceTimersByTimeAsync(6000);
  expect(await deletions()).toBe(0);

  removeLine(lineOf(first));
  await vi.advanceTimersByTimeAsync(4999);
  expect(await deletions()).toBe(0);
  await vi.advanceTimersByTimeAsync(1);
  vi.useRealTimers();
  await vi.waitFor(() => expect(held()).toEqual({ [second]: 1 }));
  expect(await settleBasket()).toBe(true);
  expect(getCartTotal()?.items).toHaveLength(1);
});

test('a second removal has its own time to be had back, and its own answer', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  await sandbox.order({ path: '/items/', status: 500, times: 1 });
  const [one, other] = [lineOf(first), lineOf(second)];
  removeLine(one);
  removeLine(other);
  expect([shown(), getUndoable()?.item_id]).toEqual([[], one.item_id]);
  await vi.advanceTimersByTimeAsync(5000);
  expect(getUndoable()?.item_id).toBe(other.item_id);
  vi.useRealTimers();
  await vi.waitFor(() => expect(shown()).toEqual([first]));
  expect(said()).toHaveLength(1);
  undoRemoval();
  expect([shown(), await settleBasket(), held()]).toEqual([
    [first, second],
    true,
    { [first]: 1, [second]: 1 },
  ]);
});

test('a line that the shop no longer knows is gone', async () => {
  await sandbox.order({ path: '/items/', status: 404, times: 1 });
  removeLine(lineOf(first));
  expect([await settleBasket(), said()]).toEqual([true, []]);
});

test('whoever leaves the basket has sent what still waited', async () => {
  removeLine(lineOf(first));
  removeLine(lineOf(second));
  signOut();
  await settleBasket();
  expect([await deletions(), said(), getTakenOut()]).toEqual([2, [], []]);
  await reloadCart();
});

const signIn = async () => {
  const userToken = await sandbox.signIn();
  store.dispatch(loginSuccess({ userToken, id: 1, details: { email: '' }, isSocialSignIn: false }));
  return userToken;
};
const favourites = () => getFavouriteList().map(({ sku }) => sku);

test('what a guest has taken out does not come back when they sign in', async () => {
  removeLine(lineOf(first));
  await signIn();
  await reloadCart();
  expect([held(), said()]).toEqual([{ [second]: 1 }, []]);
});

describe('a line that is moved to the favourites', () => {
  test.each(['guest', 'customer'])('leaves the basket of a %s once it is one', async (shopper) => {
    if (shopper === 'customer') await signIn().then(reloadCart);
    moveToFavourites(lineOf(first));
    expect(getUndoable()?.isMoved).toBe(true);
    expect(await settleBasket()).toBe(true);
    expect([held(), favourites()]).toEqual([{ [second]: 1 }, [first]]);
  });

  test('stays in the basket when the wishlist refuses it, and the shopper hears why', async () => {
    await signIn().then(reloadCart);
    await sandbox.order({ path: 'item/add', status: 400, body: { message: 'Full' } });
    moveToFavourites(lineOf(first));
    await vi.waitFor(() => expect(said()).toEqual(['Full']));
    expect([shown(), getUndoable(), await deletions()]).toEqual([[first, second], undefined, 0]);
  });

  test('can be had back, and is a favourite only if it was one before', async () => {
    await signIn().then(reloadCart);
    moveToFavourites(lineOf(first));
    expect(await settleBasket()).toBe(true);
    await addToBag(first);
    await reloadCart();
    for (const sku of [first, second]) {
      // The wishlist answers after the shopper.
      await sandbox.order({ path: 'me/get', delay: 50, times: 1 });
      moveToFavourites(lineOf(sku));
      undoRemoval();
    }
    expect(shown()).toEqual([first, second]);
    await vi.waitFor(async () => expect(await sandbox.received('/delete')).toHaveLength(1));
    await vi.waitFor(() => expect(favourites()).toEqual([first]));
  });
});
