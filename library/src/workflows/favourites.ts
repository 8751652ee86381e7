import { call, type CallOptions, type Endpoint } from '../api/call';
import {
  ADD_TO_WISH_LIST,
  CREATE_WISH_LIST_ID,
  DeleteFavourite,
  GET_WISH_LIST_DETAILS,
  GET_WISH_LIST_ITEMS,
  RetrieveFavourites,
} from '../api/favourites';
import { needed, number, record } from '../domain/read';
import { latest } from '../state/engine';
import {
  favouriteItems,
  getGuestFavourites,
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

export const favouriteWatchers = {
  startWishListSyncWatcher: latest(startWishListSync, async (_, { signal, dispatch }) => {
    const token = getUserToken();
    const ask: Ask = async (address, options) =>
      (await call(address, { ...options, token, signal, quiet: true })).data;
    try {
      await openWishlist(ask);
      await save(ask, getGuestFavourites());
      await moveOlderFavourites(ask).catch(() => undefined);
      const saved = wishlistItems(await ask(GET_WISH_LIST_ITEMS()))?.items;
      if (saved && getUserToken() === token) dispatch(wishListLoaded(saved));
    } catch {
      // The shopper sees their favourites as they were. The next start tries it again.
    }
  }),
};
