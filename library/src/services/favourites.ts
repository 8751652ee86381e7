import { t } from '../i18n';
import { showAlert } from '../platform/dialogs';
import {
  addToFavBadge,
  favouriteAdded,
  favouriteRemoved,
  getFavouriteList,
  removeFromWishList,
  saveToWishList,
} from '../state/favourites';
import { isGuestUser } from '../state/login';
import { store } from '../state/store';

const MOST = 200;

export const areFavouritesFull = () => getFavouriteList().length >= MOST;

export function sayFavouritesFull() {
  showAlert(t('oops_fav_full'), t('favourite_limit_new_exceeded'), [{ text: t('dismiss') }]);
  store.dispatch(addToFavBadge(true));
}

const save = (sku: string) =>
  new Promise<boolean>((onSuccess, onError) => {
    store.dispatch(saveToWishList({ sku, onSuccess, onError }));
  });

/**
 * Makes a product a favourite, and answers the way to take that back. One that was a favourite before stays one; what
 * the shop does not take fails.
 */
export async function addFavourite(sku: string): Promise<() => void> {
  const isGuest = isGuestUser();
  const isNew = isGuest ? !getFavouriteList().some((favourite) => favourite.sku === sku) : await save(sku);
  if (!isNew) return () => undefined;
  if (isGuest) store.dispatch(favouriteAdded({ sku, date: Date.now(), size: t('select_size') }));
  store.dispatch(addToFavBadge(true));
  return () => store.dispatch(isGuest ? favouriteRemoved(sku) : removeFromWishList({ sku }));
}
