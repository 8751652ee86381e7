import { i18n, type Language } from '../i18n';
import { gateway, type Id, getGatewayStoreView, cartPath } from './gateway';

export const AGRREGATOR_CART_SECURE_CHECKOUT = () => gateway`rest/V1/cart/secheckout/Agrregator`;
export const GET_ESTIMATE_SHIPPING_METHODS = (cartId: Id) =>
  gateway`rest/V1/guest-carts/${cartId}/estimate-shipping-methods`;
export const LOGGED_USER_ESTIMATE_SHIPPING_COST = () => gateway`rest/V1/carts/mine/estimate-shipping-methods`;
export const SET_SHIP_BILLING_ADDRESS = (cartId: Id) =>
  gateway`rest/V1/guest-carts/${cartId}/shipping-information`;
export const SET_SHIP_BILLING_ADDRESS_LOGGED_USER = () => gateway`rest/V1/carts/mine/shipping-information`;
export const Payment_Method_CART_ID = (cartId: Id) => gateway`rest/V1/carts/${cartId}/payment-methods`;
export const UPDATE_PAYMENT_METHOD = (isGuest: boolean, cartId: Id) =>
  gateway`rest/V1/${cartPath(isGuest, cartId)}/selected-payment-method`;
/** The gateway expects the store view after "rest" for a guest, and before it for a customer. */
export const PLACE_ORDER = (isGuest: boolean, cartId: Id) =>
  isGuest
    ? gateway`rest/${getGatewayStoreView()}/V1/guest-carts/${cartId}/order`
    : gateway`${getGatewayStoreView()}/rest/V1/carts/mine/order`;
export const GET_CHECKOUT_SETTINGS_TITLES = (language: Language) =>
  gateway`${language}/rest/v1/checkout-settings`;
export const Delivery_Method = () => gateway`${i18n.locale}/rest/v1/delivery-methods`;
export const TRANSLATE_DELIVERY_METHODS = Delivery_Method;
export const Payment_Method = () => gateway`${i18n.locale}/rest/v1/payment-methods`;
