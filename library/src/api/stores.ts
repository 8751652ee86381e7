import { api_environments } from './environments';
import { address, asIs, gateway, matching, query, type Id } from './gateway';
import { type Position } from '../domain/markets';

export const StoreList = () => gateway`rest/V1/storeLocator/search/status/1/finset`;
export const StoreSuggestions = ({ latitude, longitude }: Position) =>
  gateway`en/rest/v1/store/search/${latitude}/${longitude}`;
export const GET_STORE_DETAIL = (storeCode: string) =>
  gateway`rest/V1/storeLocator/search?${matching('store_code', storeCode)}`;
export const STORE_DETAIL_BY_CODE = ({ storeCode }: { storeCode: string }) => GET_STORE_DETAIL(storeCode);
export const oMsStoreListGuest = (latitude: Id, longitude: Id, cartId: Id) =>
  gateway`rest/V1/click-and-collect/stores/cart/${cartId}/lat/${latitude}/lon/${longitude}`;
export const oMsStoreListUser = (latitude: Id, longitude: Id) =>
  oMsStoreListGuest(latitude, longitude, 'mine');
/** The map service's request for the position of a typed place. */
export const GEOCODE_PLACE = (place: string, googleKey: string) =>
  address`${asIs(api_environments.google_api)}?${query({ address: place, key: googleKey })}`;
