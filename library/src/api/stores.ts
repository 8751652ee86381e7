import { gateway, type Id } from './gateway';

export const StoreList = () => gateway`rest/V1/storeLocator/search/status/1/finset`;
export const oMsStoreListGuest = (latitude: Id, longitude: Id, cartId: Id) =>
  gateway`rest/V1/click-and-collect/stores/cart/${cartId}/lat/${latitude}/lon/${longitude}`;
export const oMsStoreListUser = (latitude: Id, longitude: Id) =>
  oMsStoreListGuest(latitude, longitude, 'mine');
