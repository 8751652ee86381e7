import { createAction } from '@reduxjs/toolkit';
import { isSameSku, shortSku } from '../domain/favourites/skus';
import {
  always,
  numberOrText,
  flag,
  list,
  needed,
  number,
  or,
  record,
  text,
  type Read,
} from '../domain/read';
import { doLogout, setEnv } from './session';
import { addSlice, type RootState } from './store';

const favourite = record({
  sku: needed(text),
  /**
   * The id of the entry in the customer's wishlist: an empty text until the wishlist has been read again, and undefined for a
   * guest's favourite.
   */
  wishlist_item_id: numberOrText,
  date: number,
  size: text,
  /** A guest's favourite for which the wishlist of the signed-in customer has no room. */
  isRefused: flag,
});
export type Favourite = Read<typeof favourite>;
export const favouriteItems = list(favourite);

const favourites = always({
  /** The newest first. */
  favouriteList: or(favouriteItems, []),
  /** The tab has a dot: something was added, or the list was full, since the page was last shown. */
  favBadgeIcon: or(flag, false),
  /** The SKUs that were added since the page was last shown. */
  tempFavList: or(list(text), []),
  /** Something could not be added, because the list was full: a notice says so. */
  isFavBadgeExceed: or(flag, false),
});
export type FavouriteState = Read<typeof favourites>;

/** Saves a guest's favourites in the customer's wishlist, and those that earlier versions kept in another service. */
export const startWishListSync = createAction('START_WISH_LIST_SYNC');
export const wishListLoaded = createAction<Favourite[]>('GET_WISH_LIST_ITEMS_SUCCESS');
export const favouriteAdded = createAction<Favourite>('SAVE_FAVOURITE');
export const favouriteRemoved = createAction<string>('REMOVE_FAVOURITE');
/** An addition was refused because the list is full. */
export const favouritesExceeded = createAction('FAVOURITE_BADGE_EXCEED');
/** The wishlist has no room for what the customer chose as a guest. */
export const wishListExceeded = createAction('WISH_LIST_EXCEEDED');
/** The page of favourites is shown: takes the dot off the tab. */
export const favouritesSeen = createAction('FAVOURITE_BADGE_CLEAR');
/** The notice that the list is full has been shown for long enough. */
export const exceededNoticeEnded = createAction('FAVOURITE_BADGE_EXCEED_SEEN');

const isOfGuest = ({ wishlist_item_id }: Favourite) => wishlist_item_id === undefined;

function showExceeded(state: FavouriteState) {
  state.favBadgeIcon = true;
  state.isFavBadgeExceed = true;
}

/** A guest's favourites stay when customers sign in and out, until a customer's wishlist has accepted or refused them. */
export const FavouriteReducer = addSlice(
  'FavouriteReducer',
  favourites,
  (cases) =>
    cases
      .addCase(doLogout, ({ favouriteList }) =>
        favourites({ favouriteList: favouriteList.filter((one) => isOfGuest(one) && !one.isRefused) }),
      )
      .addCase(setEnv, () => favourites({}))
      .addCase(wishListLoaded, (state, { payload: saved }) => {
        const isSaved = ({ sku }: Favourite) => saved.some((one) => isSameSku(one.sku, sku));
        const waiting = state.favouriteList.filter((one) => isOfGuest(one) && !isSaved(one));
        state.favouriteList = [...saved, ...waiting];
      })
      .addCase(favouriteAdded, (state, { payload }) => {
        // The wishlist may have been read in the meantime.
        const isListed = state.favouriteList.some(({ sku }) => isSameSku(sku, payload.sku));
        if (!isListed) state.favouriteList.unshift(payload);
        state.tempFavList.push(payload.sku);
        state.favBadgeIcon = true;
      })
      .addCase(favouriteRemoved, (state, { payload: removed }) => {
        state.favouriteList = state.favouriteList.filter(({ sku }) => !isSameSku(sku, removed));
        state.tempFavList = state.tempFavList.filter((sku) => !isSameSku(sku, removed));
        if (!state.tempFavList.length) state.favBadgeIcon = false;
        state.isFavBadgeExceed = false;
      })
      .addCase(favouritesExceeded, showExceeded)
      .addCase(wishListExceeded, (state) => {
        for (const one of state.favouriteList.filter(isOfGuest)) one.isRefused = true;
        showExceeded(state);
      })
      .addCase(favouritesSeen, (state) => {
        state.favBadgeIcon = false;
        state.tempFavList = [];
      })
      .addCase(exceededNoticeEnded, (state) => {
        state.isFavBadgeExceed = false;
      }),
  { outlivesSession: true },
);

export const getFavouriteList = FavouriteReducer((state) => state.favouriteList);
export const getGuestFavourites = () => getFavouriteList().filter(isOfGuest);
export const hasNewFavourites = FavouriteReducer((state) => state.favBadgeIcon);
export const isExceededNoticeShown = FavouriteReducer((state) => state.isFavBadgeExceed);

interface Change {
  sku: string;
  isFavourite: boolean;
}

export const favouriteChangeStarted = createAction<Change>('FAVOURITE_CHANGE_STARTED');
export const favouriteChangeEnded = createAction<string>('FAVOURITE_CHANGE_ENDED');

/** Changes that have not been answered yet, by SKU: true for an addition. */
const initial: Partial<Record<string, boolean>> = {};
const FavouriteChangesReducer = addSlice('FavouriteChangesReducer', initial, (cases) =>
  cases
    .addCase(favouriteChangeStarted, (changes, { payload: { sku, isFavourite } }) => {
      changes[sku] = isFavourite;
    })
    .addCase(favouriteChangeEnded, (changes, { payload: sku }) => void delete changes[sku]),
);
export const getFavouriteChanges = FavouriteChangesReducer((changes) => changes);
export const isFavouriteChanging = (sku: string) => FavouriteChangesReducer((changes) => sku in changes);

/** The SKUs of the newest list as sets: a page has many hearts, and each of them looks up its product. */
let index = indexOf([]);
function indexOf(favouriteList: Favourite[]) {
  const skus = favouriteList.map(({ sku }) => sku);
  return { favouriteList, skus: new Set(skus), shortSkus: new Set(skus.map(shortSku)) };
}

const isInList = (sku: string) =>
  FavouriteReducer(({ favouriteList }) => {
    if (index.favouriteList !== favouriteList) index = indexOf(favouriteList);
    return index.skus.has(sku) || index.skus.has(shortSku(sku)) || index.shortSkus.has(sku);
  });

/** Whether the app shows the product as a favourite. A change is shown at once, before the shop has answered. */
export const isFavourite = (sku: string) => {
  const change = FavouriteChangesReducer((changes) => changes[sku]);
  const held = isInList(sku);
  return (root?: RootState) => change(root) ?? held(root);
};
