import { gateway, matching, type Id } from './gateway';
import { USER_DETAILS } from './account';

export const ADD_ADDRESS = USER_DETAILS;
export const DELETE_ADDRESS = (addressId: Id) => gateway`rest/V1/addresses/${addressId}`;
export const GET_AREA_LIST = (countryCode: string) =>
  gateway`rest/V1/deliverymatrix/address-locations/search?${matching('country_id', countryCode)}`;
export const SELECT_AREA = (countryCode: string) =>
  gateway`rest/V1/deliverymatrix/address-structure/country/${countryCode}`;
