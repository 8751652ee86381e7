import { beforeEach, expect, test } from 'vitest';
import { connectSandbox } from '../../../sandbox/connect';
import { getLogin } from '../api/account';
import { request } from '../api/request';
import { text } from '../domain/read';
import { loginSuccess } from '../state/login';
import { startWorkflows } from '../state/engine';
import {
  areOrdersAwaited,
  fetchMyOrders,
  getMyOrders,
  getOrderTitles,
  OrderPageReducer,
} from '../state/orders/list';
import { getSelectedStore } from '../state/selection';
import { doLogout } from '../state/session';
import { store } from '../state/store';
import { orderWatchers } from './orders';

startWorkflows([orderWatchers]);

let sandbox: ReturnType<typeof connectSandbox>;
beforeEach(async () => {
  sandbox = connectSandbox();
  store.dispatch(doLogout());
  store.dispatch(getSelectedStore('are'));
  const email = 'layla@example.com';
  const body = { username: email, password: 'Sandbox1!' };
  const userToken = await request(getLogin(), text, { question: body });
  const session = { userToken, id: 1, details: { email }, isSocialSignIn: false };
  store.dispatch(loginSuccess(session));
});

/** Loads the orders, and returns how many requests for them the shop has received in this test. */
async function load() {
  const ended = new Promise<void>((resolve) => {
    const stop = store.subscribe(() => {
      if (OrderPageReducer().isLoading) return;
      stop();
      resolve();
    });
  });
  store.dispatch(fetchMyOrders());
  await ended;
  return (await sandbox.received('user/orders')).length;
}

const order = (entity_id: number) => ({ entity_id, increment_id: `${entity_id}`, items: [] });
const answer = (total_count: number, ...ids: number[]) => ({ items: ids.map(order), total_count });

test('all pages of orders are loaded, and the current titles of their products, too', async () => {
  expect(await load()).toBe(3);
  expect(getMyOrders()).toHaveLength(25);
  await expect.poll(() => Object.keys(getOrderTitles()).length).toBeGreaterThan(10);
});

test('after repeated or unreadable orders the next pages are still loaded, and each order is listed once', async () => {
  await sandbox.overrideResponse({ path: 'currentPage\\]=1', body: { items: [{}, {}], total_count: 29 } });
  await sandbox.overrideResponse({ path: 'currentPage\\]=2', body: answer(29, 5, 4) });
  await sandbox.overrideResponse({ path: 'currentPage\\]=3', body: answer(30, 4, 3) });
  expect(await load()).toBe(3);
  expect(getMyOrders()?.map(({ entity_id }) => entity_id)).toEqual([5, 4, 3]);
});

test('when a later page fails, the loaded orders stay, and the next try loads all of them', async () => {
  await sandbox.overrideResponse({ path: 'currentPage\\]=2', status: 500, times: 1 });
  await load();
  expect([OrderPageReducer().hasFailed, getMyOrders()?.length]).toEqual([true, 10]);
  await load();
  expect([OrderPageReducer().hasFailed, getMyOrders()?.length]).toEqual([false, 25]);
});

test('the list shows that it is loading while it is empty or incomplete, and after a failure', async () => {
  const isAwaited = () => {
    store.dispatch(fetchMyOrders());
    return areOrdersAwaited();
  };
  expect(isAwaited()).toBe(true);
  await sandbox.overrideResponse({ path: 'user/orders', body: answer(0), times: 1 });
  await load();
  expect(isAwaited()).toBe(true);
  await load();
  expect(isAwaited()).toBe(false);
  await sandbox.overrideResponse({ path: 'user/orders', status: 500, times: 1 });
  await load();
  expect(isAwaited()).toBe(true);
});

test('orders that arrive after the sign-out are not stored', async () => {
  await sandbox.overrideResponse({ path: 'user/orders', delay: 200 });
  store.dispatch(fetchMyOrders());
  await expect.poll(async () => (await sandbox.received('user/orders')).length).toBeGreaterThan(0);
  store.dispatch(doLogout());
  await new Promise((passed) => setTimeout(passed, 400));
  expect(getMyOrders()).toBeUndefined();
});

test('a response without a list of orders is a failure, not an empty list', async () => {
  await sandbox.overrideResponse({ path: 'user/orders', body: { message: 'later' } });
  await load();
  expect([OrderPageReducer().hasFailed, getMyOrders()]).toEqual([true, undefined]);
});
