import { DeleteFavourite, RetrieveFavourites } from '../api/favourites';
import { isFinalRefusal, statusOf } from '../api/call';
import { acceptUnlessStatusFalse, request } from '../api/request';
import { always } from '../domain/read';
import { orElse } from '../platform/failures';
import { MAX_FAVOURITES } from '../services/favourites/change';
import {
  ensureWishlist,
  guestFavourites,
  reloadWishlist,
  saveToWishlist,
} from '../services/favourites/wishlist';
import { watchLatest, type Task } from '../state/engine';
import {
  favouriteItems,
  getFavouriteList,
  getGuestFavourites,
  startWishListSync,
  wishListExceeded,
  type Favourite,
} from '../state/favourites';
import { currentSession, getSignInUserEmail, type Session } from '../state/login';
import { store } from '../state/store';

/** The number of products that are sent to the wishlist in one request. */
const AT_ONCE = 5;

const olderFavourites = always({ products: favouriteItems });

/**
 * Whether the wishlist may have refused a group because of one product, for example one that is no longer sold. A 401 (the
 * session has ended) applies to all products.
 */
const mayAcceptOthers = (failure: unknown) =>
  statusOf(failure) === 404 || (isFinalRefusal(failure) && statusOf(failure) !== 401);

/**
 * Saves favourites in small groups, and a refused group one by one. The oldest go first: the wishlist puts new items at its
 * beginning. Returns the favourites that were saved. The next sync tries the others again.
 */
async function saveAll(favourites: Favourite[], session: Session, task: Task, atOnce = AT_ONCE) {
  const saved: Favourite[] = [];
  for (let end = favourites.length; end > 0; end -= atOnce) {
    const group = favourites.slice(Math.max(0, end - atOnce), end);
    const skus = group.map(({ sku }) => sku);
    try {
      await saveToWishlist(skus, session, { signal: task.signal, quiet: true });
      saved.push(...group);
    } catch (failure) {
      if (group.length > 1 && mayAcceptOthers(failure))
        saved.push(...(await saveAll(group, session, task, 1)));
    }
  }
  return saved;
}

async function saveGuestFavourites(session: Session, task: Task) {
  await ensureWishlist(session).catch(orElse(undefined));
  await saveAll(getGuestFavourites(), session, task);
}

/** Moves the favourites that earlier versions kept in another service. */
async function moveOlderFavourites(session: Session, task: Task) {
  const userId = getSignInUserEmail();
  const options = { session, quiet: true, signal: task.signal };
  const older = await request(RetrieveFavourites(), olderFavourites, { ...options, question: { userId } });
  const saved = await saveAll(older.products ?? [], session, task);
  const deletions = saved.map(({ sku, size }) => {
    const products = [{ sku, date: Date.now(), size: size ?? {} }];
    return request(DeleteFavourite(), acceptUnlessStatusFalse, {
      ...options,
      method: 'POST',
      body: { userId, products },
    });
  });
  await Promise.allSettled(deletions);
}

export const favouriteWatchers = {
  startWishListSyncWatcher: watchLatest(startWishListSync, async (_, task) => {
    const session = currentSession();
    try {
      const saving = saveGuestFavourites(session, task);
      guestFavourites().saving = saving;
      await saving;
      await moveOlderFavourites(session, task).catch(orElse(undefined));
      if (task.signal.aborted) return;
      await reloadWishlist();
      if (getFavouriteList().length > MAX_FAVOURITES) store.dispatch(wishListExceeded());
    } catch {
      // The shopper sees their favourites as they were. The next start tries it again.
    }
  }),
};
