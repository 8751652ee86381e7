import { call, type CallOptions, type Endpoint } from '../api/call';
import {
  ADD_TO_WISH_LIST,
  CREATE_WISH_LIST_ID,
  DELETE_WISH_LIST_ITEM,
  DeleteFavourite,
  GET_WISH_LIST_DETAILS,
  GET_WISH_LIST_ITEMS,
  RetrieveFavourites,
} from '../api/favourites';
import { needed, number, record } from '../domain/read';
import { every, latest, type Task } from '../state/engine';
import {
  favouriteItems,
  getGuestFavourites,
  removeFromWishList,
  saveToWishList,
  startWishListSync,
  wishListLoaded,
  type Favourite,
} from '../state/favourites';
import { getSignInUserEmail, getUserToken } from '../state/login';

/** The wishlist takes so many at once. */
const AT_ONCE = 5;

const wishlist = record({ wishlist_id: needed(number) });
const wishlistItems = record({ items: needed(favouriteItems) });
const olderFavourites = record({ products: favouriteItems });

type Ask = (address: Endpoint, options?: CallOptions) => Promise<unknown>;

async function openWishlist(ask: Ask) {
  if (wishlist(await ask(GET_WISH_LIST_DETAILS()))) return;
  await ask(CREATE_WISH_LIST_ID(), { method: 'POST', body: { name: 'MyFavorites', visibility: true } });
}

/** Each is told of once the wishlist has it. A few that it refuses keep none of the others out. */
async function save(ask: Ask, favourites: Favourite[], onSaved?: (favourite: Favourite) => Promise<unknown>) {
  for (let place = 0; place < favourites.length; place += AT_ONCE) {
    const some = favourites.slice(place, place + AT_ONCE);
    const body = { items: some.map(({ sku }) => ({ sku })) };
    try {
      await ask(ADD_TO_WISH_LIST(), { method: 'POST', body });
      if (onSaved) await Promise.all(some.map(onSaved));
    } catch {
      // They stay where they are until the next time.
    }
  }
}

/** Earlier versions kept favourites in another service. */
async function moveOlderFavourites(ask: Ask) {
  const userId = getSignInUserEmail();
  const older = olderFavourites(await ask(RetrieveFavourites(), { method: 'POST', body: { userId } }));
  await save(ask, older?.products ?? [], ({ sku, size }) => {
    const products = [{ sku, date: Date.now(), size: size ?? {} }];
    return ask(DeleteFavourite(), { method: 'POST', body: { userId, products } });
  });
}

const readWishlist = async (ask: Ask) => wishlistItems(await ask(GET_WISH_LIST_ITEMS()))?.items;

/** Asks for the shopper who is signed in now, whatever becomes of them. */
function asShopper({ signal }: Task): Ask {
  const token = getUserToken();
  return async (address, options) => (await call(address, { ...options, token, signal, quiet: true })).data;
}

export const favouriteWatchers = {
  saveToWishListWatcher: every(saveToWishList, async ({ sku, onSuccess, onError }, task) => {
    const ask = asShopper(task);
    try {
      await openWishlist(ask);
      const before = await readWishlist(ask);
      const isNew = !before?.some((favourite) => favourite.sku === sku);
      if (isNew) await ask(ADD_TO_WISH_LIST(), { method: 'POST', body: { items: [{ sku }] } });
      const saved = isNew ? await readWishlist(ask).catch(() => undefined) : before;
      if (saved) task.dispatch(wishListLoaded(saved));
      onSuccess(isNew);
    } catch (failure) {
      onError(failure);
    }
  }),

  removeFromWishListWatcher: every(removeFromWishList, async ({ sku }, task) => {
    const ask = asShopper(task);
    try {
      const saved = await readWishlist(ask);
      const item = saved?.find((favourite) => favourite.sku === sku);
      if (item?.wishlist_item_id === undefined) return;
      await ask(DELETE_WISH_LIST_ITEM(item.wishlist_item_id), { method: 'DELETE' });
      task.dispatch(wishListLoaded(saved!.filter((other) => other !== item)));
    } catch {
      // It stays a favourite, as the shopper will see.
    }
  }),

  startWishListSyncWatcher: latest(startWishListSync, async (_, task) => {
    const { dispatch } = task;
    const token = getUserToken();
    const ask = asShopper(task);
    try {
      await openWishlist(ask);
      await save(ask, getGuestFavourites());
      await moveOlderFavourites(ask).catch(() => undefined);
      const saved = await readWishlist(ask);
      if (saved && getUserToken() === token) dispatch(wishListLoaded(saved));
    } catch {
      // The shopper sees their favourites as they were. The next start tries it again.
    }
  }),
};
