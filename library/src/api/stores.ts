import { gateway, matching, type Id } from './gateway';

export const StoreList = () => gateway`rest/V1/storeLocator/search/status/1/finset`;
export const GET_STORE_DETAIL = (storeCode: Id) =>
  gateway`rest/V1/storeLocator/search?${matching('store_code', storeCode)}`;
/** The same endpoint, for requests that carry the customer's token. */
export const STORE_DETAIL_BY_CODE = ({ storeCode }: { storeCode: Id }) => GET_STORE_DETAIL(storeCode);
export const oMsStoreListGuest = (latitude: Id, longitude: Id, cartId: Id) =>
  gateway`rest/V1/click-and-collect/stores/cart/${cartId}/lat/${latitude}/lon/${longitude}`;
export const oMsStoreListUser = (latitude: Id, longitude: Id) =>
  oMsStoreListGuest(latitude, longitude, 'mine');
