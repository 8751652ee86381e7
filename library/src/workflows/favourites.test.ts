import { expect, test, vi } from 'vitest';
import { products } from '../../../sandbox/catalogue';
import { connectSandbox } from '../../../sandbox/connect';
import { AddFavourite } from '../api/favourites';
import { request, acceptUnlessStatusFalse } from '../api/request';
import { removeFavourite } from '../services/favourites/change';
import { ensureWishlist, reloadWishlist, saveToWishlist } from '../services/favourites/wishlist';
import { startWorkflows } from '../state/engine';
import { getFavouriteList, isExceededNoticeShown, startWishListSync } from '../state/favourites';
import { loginSuccess, sessionOf } from '../state/login';
import { doLogout } from '../state/session';
import { restored, store } from '../state/store';
import { favouriteWatchers } from './favourites';

startWorkflows([favouriteWatchers]);

const email = 'layla@example.com';
const skus = products.slice(0, 13).map(({ sku }) => sku);
const chosen = skus.slice(0, 12).map((sku) => ({ sku }));

const held = () => getFavouriteList().map(({ sku, wishlist_item_id: id }) => [sku, id !== undefined]);

test("a guest's favourites and those of the older service are saved in the wishlist exactly once, although requests fail", async () => {
  const sandbox = connectSandbox();
  await sandbox.emptyWishlists();
  const userToken = await sandbox.signIn();
  const signIn = () =>
    store.dispatch(loginSuccess({ userToken, id: 1, details: { email }, isSocialSignIn: false }));
  const body = { userId: email, products: [{ sku: skus[12] }, { sku: skus[0] }] };
  await request(AddFavourite(), acceptUnlessStatusFalse, {
    session: sessionOf(userToken),
    method: 'POST',
    body,
  });
  store.dispatch(restored({ FavouriteReducer: { favouriteList: chosen } }));

  // There is no wishlist at first. The second group of five and the favourites of the older service fail at the first sync.
  // The next sync saves them.
  signIn();
  await sandbox.overrideResponse({ path: 'wishlist/me/get', status: 500, times: 1 });
  await sandbox.overrideResponse({ path: 'item/add', sent: skus[5], status: 429, times: 1 });
  await sandbox.overrideResponse({ path: 'item/add', sent: skus[12], status: 500, times: 2 });
  store.dispatch(startWishListSync());
  await vi.waitFor(() => expect(held().filter(([, isSaved]) => isSaved)).toHaveLength(7));
  expect(await sandbox.received('DeleteFavorite')).toHaveLength(0);

  store.dispatch(doLogout());
  expect(held()).toEqual(skus.slice(2, 7).map((sku) => [sku, false]));

  signIn();
  store.dispatch(startWishListSync());
  await vi.waitFor(() => expect(held()).toHaveLength(13));
  expect(held().toSorted()).toEqual(skus.map((sku) => [sku, true]).toSorted());
  expect(await sandbox.received('DeleteFavorite')).toHaveLength(2);
});

test.each([400, 404])('a favourite that the wishlist refuses with %i keeps no other out', async (status) => {
  const sandbox = connectSandbox();
  await sandbox.emptyWishlists();
  const userToken = await sandbox.signIn();
  store.dispatch(restored({ FavouriteReducer: { favouriteList: chosen.slice(0, 5) } }));
  store.dispatch(loginSuccess({ userToken, id: 1, details: { email }, isSocialSignIn: false }));
  await sandbox.overrideResponse({ path: 'item/add', sent: skus[2], status });
  store.dispatch(startWishListSync());
  const saved = [0, 1, 3, 4].map((place) => [skus[place], true]);
  await vi.waitFor(() => expect(held()).toEqual([...saved, [skus[2], false]]));
});

test("a guest's favourite that is removed while the wishlist receives it doesn't come back", async () => {
  const sandbox = connectSandbox();
  await sandbox.emptyWishlists();
  const userToken = await sandbox.signIn();
  store.dispatch(restored({ FavouriteReducer: { favouriteList: chosen.slice(0, 2) } }));
  store.dispatch(loginSuccess({ userToken, id: 1, details: { email }, isSocialSignIn: false }));
  await sandbox.overrideResponse({ path: 'item/add', delay: 50, times: 1 });
  store.dispatch(startWishListSync());
  await vi.waitFor(async () => expect(await sandbox.received('item/add')).toHaveLength(1));
  await removeFavourite(skus[0]);
  await vi.waitFor(() => expect(held()).toEqual([[skus[1], true]]));
});

test('a wishlist that was emptied on another device is empty here after a reload', async () => {
  const sandbox = connectSandbox();
  await sandbox.emptyWishlists();
  const userToken = await sandbox.signIn();
  store.dispatch(loginSuccess({ userToken, id: 1, details: { email }, isSocialSignIn: false }));
  store.dispatch(restored({ FavouriteReducer: { favouriteList: [{ sku: skus[0], wishlist_item_id: 1 }] } }));
  await ensureWishlist(sessionOf(userToken));
  await reloadWishlist();
  expect(held()).toEqual([]);
});

test('favourites that do not fit in the wishlist stay in the list with a notice until the sign-out', async () => {
  const sandbox = connectSandbox();
  await sandbox.emptyWishlists();
  const userToken = await sandbox.signIn();
  const refused = products.slice(200, 203).map(({ sku }) => ({ sku }));
  store.dispatch(restored({ FavouriteReducer: { favouriteList: refused } }));
  store.dispatch(loginSuccess({ userToken, id: 1, details: { email }, isSocialSignIn: false }));
  const most = products.slice(0, 200).map(({ sku }) => sku);
  await saveToWishlist(most, sessionOf(userToken));

  store.dispatch(startWishListSync());
  await vi.waitFor(() => expect(isExceededNoticeShown()).toBe(true));
  expect(held()).toHaveLength(203);
  store.dispatch(doLogout());
  expect(held()).toEqual([]);
});
