import { createReducer } from '@reduxjs/toolkit';

export interface FavouriteState {
  favouriteList: { sku: string }[];
  favBadgeIcon: boolean;
}

const initial: FavouriteState = { favouriteList: [], favBadgeIcon: false };

export const FavouriteReducer = createReducer(initial, () => {});
