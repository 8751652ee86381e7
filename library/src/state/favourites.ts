import { always, filled, flag, list, needed, or, record, type Read } from '../domain/read';
import { slice } from './store';

const favourites = always({
  favouriteList: or(list(record({ sku: needed(filled) })), []),
  favBadgeIcon: or(flag, false),
});
export type FavouriteState = Read<typeof favourites>;

export const FavouriteReducer = slice('FavouriteReducer', favourites, () => {});

export const getFavouriteList = FavouriteReducer((favourites) => favourites.favouriteList);
export const hasNewFavourites = FavouriteReducer((favourites) => favourites.favBadgeIcon);
