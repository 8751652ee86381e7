import { beforeEach, expect, test, vi } from 'vitest';
import { products } from '../../../../sandbox/catalogue';
import { connectSandbox } from '../../../../sandbox/connect';
import { marketRecord } from '../../../../sandbox/markets';
import { DELETE_WISH_LIST_ITEM, GET_WISH_LIST_ITEMS } from '../../api/favourites';
import { request, acceptUnlessStatusFalse } from '../../api/request';
import { untouched } from '../../domain/read';
import { events } from '../../events';
import { t } from '../../i18n';
import { openDialogs } from '../../platform/dialogs.web';
import { addMarketConfig } from '../../state/app';
import {
  favouriteAdded,
  getFavouriteList,
  hasNewFavourites,
  isFavourite,
  wishListLoaded,
} from '../../state/favourites';
import { loginSuccess, sessionOf } from '../../state/login';
import { getSelectedStore } from '../../state/selection';
import { doLogout } from '../../state/session';
import { store } from '../../state/store';
import { addFavourite, discardFavourites, removeFavourite, toggleFavourite } from './change';
import { reportFavouriteAdded, reportFavouriteRemoved } from './reports';
import { ensureWishlist, reloadWishlist } from './wishlist';

vi.mock('./reports');

const [a, b, c] = products.map(({ sku }) => sku);

let sandbox: ReturnType<typeof connectSandbox>;
let token: string;
beforeEach(async () => {
  sandbox = connectSandbox();
  await sandbox.emptyWishlists();
  store.dispatch(addMarketConfig({ are: marketRecord('are', '') }));
  store.dispatch(getSelectedStore('are'));
  openDialogs.set([]);
  vi.clearAllMocks();
});

async function signIn() {
  token = await sandbox.signIn();
  store.dispatch(
    loginSuccess({ userToken: token, id: 1, details: { email: 'layla@example.com' }, isSocialSignIn: false }),
  );
  store.dispatch(wishListLoaded([]));
}
const held = () => getFavouriteList().map(({ sku }) => sku);
const said = () => openDialogs.get().map(({ title }) => title);
const reported = () =>
  [reportFavouriteAdded, reportFavouriteRemoved].map((report) => vi.mocked(report).mock.calls.length);

test('adding a favourite takes two requests, and succeeds even if the second fails', async () => {
  await signIn();
  await addFavourite(a);
  await vi.waitFor(() => expect(getFavouriteList()[0].wishlist_item_id).toBeTruthy());
  await sandbox.overrideResponse({ path: 'me/items', status: 500 });
  const before = (await sandbox.received('wishlist')).length;
  await addFavourite(b);
  expect([held(), hasNewFavourites()]).toEqual([[b, a], true]);
  await vi.waitFor(async () => expect(await sandbox.received('wishlist')).toHaveLength(before + 2));
});

test('adding a favourite creates the wishlist of a customer who has none', async () => {
  await signIn();
  await sandbox.overrideResponse({ path: 'wishlist/me/get', body: 'null', times: 1 });
  await addFavourite(a);
  await reloadWishlist();
  expect(held()).toEqual([a]);
});

test('an empty wishlist in the response right after an addition does not remove the new favourite', async () => {
  await signIn();
  await sandbox.overrideResponse({ path: 'me/items', body: { items: [] } });
  await addFavourite(a);
  await vi.waitFor(async () => expect(await sandbox.received('me/items')).toHaveLength(1));
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(held()).toEqual([a]);
});

test('favourites that are removed together do not come back with the response of an earlier request', async () => {
  await signIn();
  for (const sku of [a, b, c]) await addFavourite(sku);
  await reloadWishlist();
  await sandbox.overrideResponse({ path: 'me/items', delay: 60, times: 1 });
  const earlier = reloadWishlist();
  await new Promise((resolve) => setTimeout(resolve, 20));
  await Promise.all([removeFavourite(a), removeFavourite(b)]);
  expect(held()).toEqual([c]);
  await earlier;
  expect(held()).toEqual([c]);
});

test('removing a favourite that was already removed on another device succeeds', async () => {
  await signIn();
  await addFavourite(a);
  await reloadWishlist();
  const { wishlist_item_id } = getFavouriteList()[0];
  await request(DELETE_WISH_LIST_ITEM(wishlist_item_id!), acceptUnlessStatusFalse, {
    session: sessionOf(token),
    method: 'DELETE',
  });
  expect(await removeFavourite(a)).toBe(true);
  expect(held()).toEqual([]);
});

test('favourites chosen as a guest stay after the sign-in to an account without a wishlist', async () => {
  await addFavourite(a);
  await signIn();
  await reloadWishlist();
  expect(held()).toEqual([a]);
});

test('removing a favourite after the shop has ended the session emits "unauthorized" and keeps the favourite', async () => {
  const listener = vi.fn();
  const stop = events.on('unauthorized', listener);
  await signIn();
  await ensureWishlist(sessionOf(token));
  await sandbox.overrideResponse({ path: 'me/items', status: 500, times: 1 });
  await addFavourite(a); // The id of its entry is not known yet.
  await sandbox.overrideResponse({ path: 'wishlist', status: 401 });
  await toggleFavourite(a, 'Product List');
  expect([held(), listener.mock.calls.length]).toEqual([[a], 1]);
  stop();
});

test("a guest's favourite is found by both forms of its SKU", async () => {
  const [long, short] = ['01QZ12345678', 'QZ12345678'];
  await addFavourite(long);
  expect(held()).toEqual([short]);
  expect([isFavourite(long)(), isFavourite(short)()]).toEqual([true, true]);
  expect(await addFavourite(long)).toBe(false);
  expect([await removeFavourite(long), held()]).toEqual([true, []]);
});

test('a heart changes at once, and changes back with an alert when the wishlist refuses', async () => {
  await signIn();
  await sandbox.overrideResponse({ path: 'item/add', status: 400, times: 1 });
  const addition = toggleFavourite(a, 'Product List');
  expect(isFavourite(a)()).toBe(true);
  await addition;
  expect([isFavourite(a)(), said(), reported()]).toEqual([false, [t('error_fav')], [0, 0]]);

  await toggleFavourite(a, 'Product List');
  await sandbox.overrideResponse({ path: 'delete', status: 400, times: 1 });
  await toggleFavourite(a, 'Product List');
  expect([isFavourite(a)(), said().at(-1)]).toEqual([true, t('favourite_not_removed')]);
  await toggleFavourite(a, 'Product List');
  expect([isFavourite(a)(), reported()]).toEqual([false, [1, 1]]);
  const data = await request(GET_WISH_LIST_ITEMS(), untouched, { session: sessionOf(token) });
  expect(data).toEqual({ total_count: 0 });
});

test.each([
  ['item/add', { status: false }, 'error_fav'],
  ['delete', { status: '0' }, 'favourite_not_removed'],
] as const)(
  'when the response to %s refuses the change with the status 200, nothing changes and an alert appears',
  async (path, body, message) => {
    await signIn();
    await addFavourite(b);
    const sku = path === 'delete' ? b : a;
    await sandbox.overrideResponse({ path, body, times: 1 });
    await toggleFavourite(sku, 'Product List');
    expect([held(), said()]).toEqual([[b], [t(message)]]);
  },
);

test('adding and removing a favourite succeed though the responses are lost', async () => {
  await signIn();
  await ensureWishlist(sessionOf(token));
  const lost = { status: 504, isLate: true, times: 1 };
  await sandbox.overrideResponse({ path: 'item/add', ...lost });
  await sandbox.overrideResponse({ path: 'delete', ...lost });
  expect([await addFavourite(a), held(), hasNewFavourites()]).toEqual([true, [a], true]);
  expect([await removeFavourite(a), held(), said()]).toEqual([true, [], []]);
});

test('when removing two favourites together fails, both stay with one alert, and the next try removes them', async () => {
  await signIn();
  for (const sku of [a, b, c]) await addFavourite(sku);
  await sandbox.overrideResponse({ path: 'delete', status: 400, times: 2 });
  await discardFavourites([a, b], 'Favourite Page');
  expect([held(), said()]).toEqual([[c, b, a], [t('favourite_not_removed')]]);
  await discardFavourites([a, b], 'Favourite Page');
  expect(held()).toEqual([c]);
});

test('a full list of favourites refuses additions with an alert, but allows removals', async () => {
  products.slice(0, 200).forEach(({ sku }) => store.dispatch(favouriteAdded({ sku })));
  const sku = products[200].sku;
  await toggleFavourite(sku, 'Product List');
  expect([isFavourite(sku)(), said()]).toEqual([false, [t('oops_fav_full')]]);
  await toggleFavourite(a, 'Product List');
  expect(isFavourite(a)()).toBe(false);
});

test('an addition whose response arrives after the sign-out adds no favourite and shows no alert', async () => {
  await signIn();
  await sandbox.overrideResponse({ path: 'item/add', delay: 40, times: 1 });
  const late = toggleFavourite(a, 'Product List');
  await new Promise((resolve) => setTimeout(resolve, 10));
  store.dispatch(doLogout());
  await late;
  expect([held(), said()]).toEqual([[], []]);
});

test("a change that is still waiting at the sign-out doesn't block the next shopper's heart for the product", async () => {
  await signIn();
  await sandbox.overrideResponse({ path: 'item/add', delay: 40, times: 1 });
  const first = toggleFavourite(a, 'Product List');
  const second = addFavourite(a);
  await new Promise((resolve) => setTimeout(resolve, 10));
  store.dispatch(doLogout());
  await Promise.allSettled([first, second]);
  await toggleFavourite(a, 'Product List');
  expect(held()).toEqual([a]);
});
