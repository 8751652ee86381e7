import { slice } from './store';

export interface FavouriteState {
  favouriteList: { sku: string }[];
  favBadgeIcon: boolean;
}

const initial: FavouriteState = { favouriteList: [], favBadgeIcon: false };

export const FavouriteReducer = slice('FavouriteReducer', initial, () => {});

export const getFavouriteList = FavouriteReducer((favourites) => favourites.favouriteList);
export const hasNewFavourites = FavouriteReducer((favourites) => favourites.favBadgeIcon);
