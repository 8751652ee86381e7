import { NotSent, statusOf } from '../../api/call';
import { t, type TextKey } from '../../i18n';
import { shortSku } from '../../domain/favourites/skus';
import { showAlert } from '../../platform/dialogs';
import { orElse } from '../../platform/failures';
import {
  favouriteAdded,
  favouriteChangeEnded,
  favouriteChangeStarted,
  favouriteRemoved,
  favouritesExceeded,
  getFavouriteList,
  isFavourite,
  isFavouriteChanging,
} from '../../state/favourites';
import { currentSession, isGuestUser } from '../../state/login';
import { sessionSignal } from '../../state/session';
import { store, until } from '../../state/store';
import { reportFavouriteAdded, reportFavouriteRemoved, type FavouriteScreen } from './reports';
import { deleteFromWishlist, reloadWishlist, saveToWishlist } from './wishlist';

/** The most products that a wishlist can hold. */
export const MAX_FAVOURITES = 200;

export const areFavouritesFull = () => getFavouriteList().length >= MAX_FAVOURITES;

export function sayFavouritesFull(message: TextKey = 'favourite_limit_new_exceeded') {
  showAlert(t('oops_fav_full'), t(message), [{ text: t('dismiss') }]);
  store.dispatch(favouritesExceeded());
}

/** Shows the change at once. Changes to the same product are sent one after the other. */
async function change(sku: string, isAddition: boolean) {
  const session = currentSession();
  if (isFavouriteChanging(sku)()) await until(() => !isFavouriteChanging(sku)());
  if (session.signal.aborted) throw new NotSent('The wait has ended with the session');
  if (isFavourite(sku)() === isAddition) return false;
  store.dispatch(favouriteChangeStarted({ sku, isFavourite: isAddition }));
  try {
    if (!session.isGuest)
      await (isAddition ? saveToWishlist([sku], session) : deleteFromWishlist(sku, session));
    if (session.signal.aborted) return false;
    const entry = session.isGuest
      ? { sku: shortSku(sku), date: Date.now(), size: t('select_size') }
      : { sku, wishlist_item_id: '' };
    store.dispatch(isAddition ? favouriteAdded(entry) : favouriteRemoved(sku));
    return true;
  } finally {
    // The next shopper may be changing the same product.
    if (!session.signal.aborted) store.dispatch(favouriteChangeEnded(sku));
  }
}

/** Makes a product a favourite. Resolves to false if it was one already, and throws when the wishlist refuses it. */
export async function addFavourite(sku: string) {
  const isNew = await change(sku, true);
  // The reloaded wishlist has the id of the new entry, which a removal needs.
  if (isNew && !isGuestUser()) void reloadWishlist({ isFilled: true }).catch(orElse(undefined));
  return isNew;
}

/** Resolves to whether the product was a favourite, and throws when the wishlist refuses to remove it. */
export const removeFavourite = (sku: string) => change(sku, false);

/**
 * Tells the shopper that a change has failed. After a 401 the app shows another alert instead. After the end of the session
 * nothing is shown, because another shopper may be using the app.
 */
function sayFailed(failure: unknown, message: TextKey, session: AbortSignal) {
  if (!session.aborted && statusOf(failure) !== 401) showAlert(t(message));
}

/** Removes favourites and reports the removals. If some of them fail, the shopper sees one alert. */
export async function discardFavourites(skus: string[], screen: FavouriteScreen) {
  const session = sessionSignal();
  const removals = skus.map(async (sku) => {
    if (await removeFavourite(sku)) reportFavouriteRemoved(sku, screen);
  });
  try {
    await Promise.all(removals);
  } catch (failure) {
    sayFailed(failure, 'favourite_not_removed', session);
  }
}

/** To be called when a product's heart is pressed: adds or removes the favourite, and shows an alert if that fails. */
export async function toggleFavourite(sku: string, screen: FavouriteScreen) {
  if (isFavouriteChanging(sku)()) return;
  if (isFavourite(sku)()) return discardFavourites([sku], screen);
  if (areFavouritesFull()) return sayFavouritesFull('favourite_limit_exceeded');
  const session = sessionSignal();
  try {
    if (await addFavourite(sku)) reportFavouriteAdded(sku, screen);
  } catch (failure) {
    sayFailed(failure, 'error_fav', session);
  }
}
