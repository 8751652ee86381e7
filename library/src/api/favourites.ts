import { type Language } from '../i18n';
import { headerParams } from './environments';
import { asIs, gateway, type Id, blockPage, getSelectedStoreView } from './gateway';

const wishlist = () => asIs(`${headerParams.brandApp}/${getSelectedStoreView()}/rest/v3/wishlist/me`);
export const CREATE_WISH_LIST_ID = () => gateway`${wishlist()}/create`;
export const GET_WISH_LIST_DETAILS = () => gateway`${wishlist()}/get`;
export const GET_WISH_LIST_ITEMS = () =>
  gateway`${wishlist()}/items?searchCriteria[pageSize]=200&searchCriteria[currentPage]=1`;
export const ADD_TO_WISH_LIST = () => gateway`${wishlist()}/item/add`;
export const DELETE_WISH_LIST_ITEM = (itemId: Id) => gateway`${wishlist()}/item/${itemId}/delete`;
export const AddFavourite = () => gateway`AddFavorite`;
export const DeleteFavourite = () => gateway`DeleteFavorite`;
export const RETRIVE_FAV = () => gateway`RetrieveFavorites`;
export const RETRIVE_FAV_GUEST = () => gateway`RetrieveFavoritesGuests`;
export const RetrieveFavourites = () => gateway`RetrieveFavoriteSKUs`;
export const loveItList = (language: Language) => blockPage(language, 'favourites-page');
