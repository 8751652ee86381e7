import { beforeEach, expect, test, vi } from 'vitest';
import { products } from '../../../sandbox/catalogue';
import { connectSandbox } from '../../../sandbox/connect';
import { marketRecord } from '../../../sandbox/markets';
import { development } from '../../../src/config/development';
import { events } from '../events';
import { openDialogs } from '../platform/dialogs.web';
import { addMarketConfig } from '../state/app';
import {
  AddToCartActions,
  cartMerge,
  getCartItems,
  getCartTotal,
  getGuestUserCartIdToken,
  isCartLoading,
} from '../state/basket';
import { getTakenOut, getUndoable } from '../state/basketPage';
import { startWorkflows } from '../state/engine';
import { getSelectedStore } from '../state/selection';
import { doLogout, restored, store } from '../state/store';
import { basketWatchers } from '../workflows/basket';
import { changeQuantity, reloadCart, removeLine, settleBasket, undoRemoval } from './basketChanges';

startWorkflows([basketWatchers]);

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
    await new Promise<unknown>((onSuccess) => {
      store.dispatch(AddToCartActions({ selectedVarient: { sku }, qty: 1, onSuccess, onError: onSuccess }));
    });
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
  expect(shown()).toEqual([second]);
  undoRemoval();
  expect([shown(), getUndoable()]).toEqual([[first, second], undefined]);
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
  events.emit('basketIsLeft', {});
  store.dispatch(doLogout());
  await settleBasket();
  expect([await deletions(), said(), getTakenOut()]).toEqual([2, [], []]);
  await reloadCart();
});

test('what a guest has taken out does not come back when the carts are merged', async () => {
  const guestCartId = getGuestUserCartIdToken()!.id;
  removeLine(lineOf(first));
  const response = await fetch('/gateway/prod/integration/customer/token', {
    method: 'POST',
    headers: { 'content-type': 'application/json', dexkey: development.gatewayKeys.prod },
    body: JSON.stringify({ username: 'layla@example.com', password: 'Sandbox1!' }),
  });
  const token: string = await response.json();
  const login = { userToken: token, logedInUserData: { id: 1 } };
  store.dispatch(restored({ LoginReducer: login }));
  await new Promise<void>((onSuccess, onError) => {
    store.dispatch(cartMerge({ customerId: 1, guestCartId, token, onSuccess, onError }));
  });
  await reloadCart();
  expect([held(), said()]).toEqual([{ [second]: 1 }, []]);
});
