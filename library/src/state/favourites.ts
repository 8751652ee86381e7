import { createAction } from '@reduxjs/toolkit';
import {
  always,
  amount,
  filled,
  flag,
  list,
  needed,
  number,
  or,
  record,
  text,
  type Read,
} from '../domain/read';
import { putInto } from './putInto';
import { doLogout, setEnv } from './session';
import { slice } from './store';

const favourite = record({
  sku: needed(filled),
  /** Its place in the signed-in shopper's wishlist. What a guest has chosen has none yet. */
  wishlist_item_id: amount,
  date: number,
  size: text,
});
export type Favourite = Read<typeof favourite>;
export const favouriteItems = list(favourite);

const favourites = always({
  favouriteList: or(favouriteItems, []),
  favBadgeIcon: or(flag, false),
});
export type FavouriteState = Read<typeof favourites>;

/** Puts a guest's favourites, and those that an older service keeps, into the wishlist of who has signed in. */
export const startWishListSync = createAction('START_WISH_LIST_SYNC');
export const wishListLoaded = createAction<Favourite[]>('GET_WISH_LIST_ITEMS_SUCCESS');

/** Puts a product into the wishlist of the signed-in shopper; `onSuccess` hears whether it was not there before. */
export const saveToWishList = createAction<{
  sku: string;
  onSuccess: (isNew: boolean) => void;
  onError: (failure: unknown) => void;
}>('SAVE_TO_WISH_LIST');
export const removeFromWishList = createAction<{ sku: string }>('REMOVE_FROM_WISH_LIST');
/** What a guest likes stays on the phone. */
export const favouriteAdded = createAction<Favourite>('SAVE_FAVOURITE');
export const favouriteRemoved = createAction<string>('REMOVE_FAVOURITE');
/** Marks the tab: there is something new. */
export const addToFavBadge = createAction<boolean>('FAVOURITE_BADGE');

const isGuests = ({ wishlist_item_id }: Favourite) => wishlist_item_id === undefined;

/** A guest's favourites outlive the sessions of all who sign in, until they stand in a wishlist. */
export const FavouriteReducer = slice(
  'FavouriteReducer',
  favourites,
  (cases) =>
    cases
      .addCase(doLogout, ({ favouriteList }) => favourites({ favouriteList: favouriteList.filter(isGuests) }))
      .addCase(setEnv, () => favourites({}))
      .addCase(wishListLoaded, (state, { payload: saved }) => {
        const isSaved = ({ sku }: Favourite) => saved.some((one) => one.sku === sku);
        const waiting = state.favouriteList.filter((one) => isGuests(one) && !isSaved(one));
        state.favouriteList = [...saved, ...waiting];
      })
      .addCase(favouriteAdded, (state, { payload }) => void state.favouriteList.push(payload))
      .addCase(favouriteRemoved, (state, { payload }) => {
        state.favouriteList = state.favouriteList.filter(({ sku }) => sku !== payload);
      })
      .addCase(addToFavBadge, putInto<FavouriteState>()('favBadgeIcon')),
  { lasting: true },
);

export const getFavouriteList = FavouriteReducer((favourites) => favourites.favouriteList);
export const getGuestFavourites = () => getFavouriteList().filter(isGuests);
export const hasNewFavourites = FavouriteReducer((favourites) => favourites.favBadgeIcon);
