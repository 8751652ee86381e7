import { i18n, type Language } from '../i18n';
import { getGuestUserCartId } from '../state/basket/cart';
import { getStoreId } from '../state/market';
import { asIs, gateway, type Id, blockPage, cartPath } from './gateway';

export const GET_GUEST_CART = () => gateway`rest/V1/guest-carts/`;
export const CREATE_GUEST_CARD_ID_TOKEN = (maskedId: string) => gateway`rest/V1/guest-carts/${maskedId}`;
export const CREATE_CARD_ID = (userToken: string) => gateway`rest/V1/carts/mine/${userToken}`;
export const ADD_TO_CART = () => gateway`rest/V1/carts/mine/items`;
export const ADD_TO_CART_GUEST = (cartId: Id) => gateway`rest/V1/guest-carts/${cartId}/items`;
export const UPDATE_ITEM_QTY = (cartId: Id, isGuest: boolean) =>
  gateway`rest/V1/${cartPath(isGuest, cartId)}/items`;
export const DELETE_CART = (itemId: Id) => gateway`rest/V1/carts/mine/items/${itemId}`;
export const DELETE_CART_GUEST = (cartId: Id, itemId: Id) =>
  gateway`rest/V1/guest-carts/${cartId}/items/${itemId}`;
export const DeleteLineItem = (isGuest: boolean, guestCartId: Id, itemId: Id) =>
  gateway`rest/V1/${cartPath(isGuest, guestCartId)}/items/${itemId}`;
export const AGRREGATOR_CART = () => gateway`rest/V1/carts/mine/items/cartagrregator`;
export const GUEST_CART_MERGE = (customerId: Id, guestCartId: Id) =>
  gateway`rest/V1/cart-merge/customer-id/${customerId}/active-quote/${guestCartId}/store-id/${getStoreId() ?? ''}`;
export const GUEST_CART_MERGE_AGGREGATOR = () => gateway`rest/V1/cart/sync/Agrregator`;
export const GET_CART_TOTAL = () => gateway`rest/V1/carts/mine/totals`;
export const GUEST_CART_TOTAL = (cartId: Id) => gateway`rest/V1/guest-carts/${cartId}/totals`;
export const GET_APPLIED_NEW_RULES = (isGuest: boolean, cartId: Id = getGuestUserCartId()) =>
  gateway`rest/V1/${cartPath(isGuest, cartId)}`;
export const APPLY_COUPON = (code: string) => gateway`rest/V1/carts/mine/coupons/${code}`;
export const APPLY_COUPON_GUEST = (cartId: Id, code: string) =>
  gateway`rest/V1/guest-carts/${cartId}/coupons/${code}`;
export const AddDiscountCode = APPLY_COUPON;
export const AddDiscountCodeGuest = APPLY_COUPON_GUEST;
export const DELETE_COUPON = () => gateway`rest/V1/carts/mine/coupons`;
export const DELETE_COUPON_GUEST = (cartId: Id) => gateway`rest/V1/guest-carts/${cartId}/coupons/`;
export const GET_BAG_UP_SELL = (cartId: Id) => gateway`rest/V1/carts/${cartId}/carousel`;
export const BagProductCarousel = GET_BAG_UP_SELL;
export const GET_CART_TABBY_CONFIG = () => gateway`rest/V1/carts/mine/tabby-available-products`;
export const GET_CART_TABBY_CONFIG_GUEST = (cartId: Id) =>
  gateway`rest/V1/guest-carts/${cartId}/tabby-available-products`;
export const SmartAgentCartData = () => gateway`rest/V1/smart-agent`;
export const bagPage = (language: Language) => blockPage(language, 'bag-page');
export const GET_PROMOTIONS = (query: string) =>
  gateway`${i18n.locale}/rest/v1/promotions/dynamic-label-cart?${asIs(query)}&context=web`;
export const GET_PROMOTION_ALL = () => gateway`${i18n.locale}/rest/v1/promotion/all`;
