import { i18n, type Language } from '../../i18n';
import {
  getGatewayMarket,
  getGuestUserCartId,
  getMarketConfigs,
  getSelectedCountry,
  getStoreId,
} from '../../state/selectors';
import { api_environments, headerParams } from '../request';
import { address, asIs, gateway, matching, query, type Id } from './address';

// Some store views go by the gateway's code of the market, others by the selected one.
const marketView = () => `${getGatewayMarket()}_${i18n.locale}`;
const countryView = () => `${getSelectedCountry()}_${i18n.locale}`;

// Carts

const cart = (isGuest: boolean, cartId: Id) => asIs(isGuest ? address`guest-carts/${cartId}` : 'carts/mine');

export const GET_GUEST_CART = () => gateway`rest/V1/guest-carts/`;
export const CREATE_GUEST_CARD_ID_TOKEN = (maskedId: string) => gateway`rest/V1/guest-carts/${maskedId}`;
export const CREATE_CARD_ID = (userToken: string) => gateway`rest/V1/carts/mine/${userToken}`;
export const ADD_TO_CART = () => gateway`rest/V1/carts/mine/items`;
export const ADD_TO_CART_GUEST = (cartId: Id) => gateway`rest/V1/guest-carts/${cartId}/items`;
export const UPDATE_ITEM_QTY = (cartId: Id, isGuest: boolean) =>
  gateway`rest/V1/${cart(isGuest, cartId)}/items`;
export const DELETE_CART = (itemId: Id) => gateway`rest/V1/carts/mine/items/${itemId}`;
export const DELETE_CART_GUEST = (cartId: Id, itemId: Id) =>
  gateway`rest/V1/guest-carts/${cartId}/items/${itemId}`;
export const DeleteLineItem = (isGuest: boolean, guestCartId: Id, itemId: Id) =>
  gateway`rest/V1/${cart(isGuest, guestCartId)}/items/${itemId}`;
export const AGRREGATOR_CART = () => gateway`rest/V1/carts/mine/items/cartagrregator`;
export const AGRREGATOR_CART_SECURE_CHECKOUT = () => gateway`rest/V1/cart/secheckout/Agrregator`;
export const GUEST_CART_MERGE = (customerId: Id, guestCartId: Id) =>
  gateway`rest/V1/cart-merge/customer-id/${customerId}/active-quote/${guestCartId}/store-id/${getStoreId() ?? ''}`;
export const GUEST_CART_MERGE_AGGREGATOR = () => gateway`rest/V1/cart/sync/Agrregator`;
export const GET_CART_TOTAL = () => gateway`rest/V1/carts/mine/totals`;
export const GUEST_CART_TOTAL = (cartId: Id) => gateway`rest/V1/guest-carts/${cartId}/totals`;
export const GET_APPLIED_NEW_RULES = (isGuest: boolean) =>
  gateway`rest/V1/${cart(isGuest, getGuestUserCartId())}`;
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

// Customers and sign-in

export const getLogin = () => gateway`rest/V1/integration/customer/token`;
export const NEW_SOCIAL_SIGNIN = () =>
  gateway`rest/${getMarketConfigs().social_login_version ?? 'V2'}/integration/customer/Agrregator/bySocialDetail`;
export const register = () => gateway`rest/V1/customers`;
export const isCustomerExist = () => gateway`rest/V1/customers/isCustomerExist`;
export const CHECK_EMAIL_AVAILABLE = () => gateway`rest/V1/customers/isEmailAvailable`;
export const VERIFY_LOGIN = (language: Language, email: string) =>
  gateway`${language}/rest/v1/user/get-status/${email}`;
export const forgotPasswordEmail = (language: Language) =>
  gateway`${language}/rest/v1/user/forgot-password-email`;
export const RESET_PASSWORD = (language: Language) => gateway`${language}/rest/v1/user/reset-password`;
export const USER_DETAILS = () => gateway`rest/V1/customers/me`;
export const ADD_ADDRESS = USER_DETAILS;
export const DELETE_ADDRESS = (addressId: Id) => gateway`rest/V1/addresses/${addressId}`;
export const CHANGE_PASSWORD = (customerId: Id) => gateway`rest/V1/customers/me/password/${customerId}`;
export const GET_STYLES_AND_SIZE_API = (email: string) => gateway`rest/v1/bra-styles/${email}`;
export const POST_STYLES_AND_SIZE_API = () => gateway`rest/v1/bra-styles`;

// Checkout

export const GET_ESTIMATE_SHIPPING_METHODS = (cartId: Id) =>
  gateway`rest/V1/guest-carts/${cartId}/estimate-shipping-methods`;
export const LOGGED_USER_ESTIMATE_SHIPPING_COST = () => gateway`rest/V1/carts/mine/estimate-shipping-methods`;
export const SET_SHIP_BILLING_ADDRESS = (cartId: Id) =>
  gateway`rest/V1/guest-carts/${cartId}/shipping-information`;
export const SET_SHIP_BILLING_ADDRESS_LOGGED_USER = () => gateway`rest/V1/carts/mine/shipping-information`;
export const Payment_Method_CART_ID = (cartId: Id) => gateway`rest/V1/carts/${cartId}/payment-methods`;
export const UPDATE_PAYMENT_METHOD = (isGuest: boolean, cartId: Id) =>
  gateway`rest/V1/${cart(isGuest, cartId)}/selected-payment-method`;
/** The gateway wants the store view behind "rest" for a guest and before it for a signed-in shopper. */
export const PLACE_ORDER = (isGuest: boolean, cartId: Id) =>
  isGuest
    ? gateway`rest/${marketView()}/V1/guest-carts/${cartId}/order`
    : gateway`${marketView()}/rest/V1/carts/mine/order`;
export const GET_CHECKOUT_SETTINGS_TITLES = (language: Language) =>
  gateway`${language}/rest/v1/checkout-settings`;

// Payments

export const CHECKOUT_CONFIG = () => gateway`rest/V1/checkoutcomupapi/config`;
export const POST_CARD_CUST_UPAPI = () => gateway`rest/V1/tokens/cardupapi`;
export const POST_CARD_GUEST_UPAPI = () => gateway`rest/V1/tokens/guest/cardupapi`;
export const POST_SAVED_CARD_UPAPI = () => gateway`rest/V1/tokens/saved/cardupapi`;
export const APPLEPAY_UPAPI_CUST = () => gateway`rest/V1/tokens/applepayapi`;
export const APPLEPAY_UPAPI_GUEST = () => gateway`rest/V1/tokens/guest/applepayapi`;
export const GET_SAVED_UPAPI_CARDS = () => gateway`rest/V1/checkoutcomupapi/getTokenList`;
/** The older card service knows the English store view only. */
export const GET_SAVED_CARDS = () => gateway`rest/${getGatewayMarket()}_en/V1/checkoutcom/getTokenList`;
export const SAVED_CARDS = GET_SAVED_CARDS;
export const DELETE_SAVED_CARDS = (publicHash: string, customerId: Id) =>
  gateway`/rest/V1/checkoutcom/deleteTokenByCustomerIdAndHash/${publicHash}/customerId/${customerId}`;
export const GET_CARD_TOKEN = () => gateway`tokens/card`;
export const CARD_PAYMENT = () => gateway`3d/payments`;
export const GET_CARD_PAYMENT_INFO = (paymentId: string) => gateway`3d/payments/${paymentId}`;
export const GET_MADA_CARD = () => gateway`/checkout/charges/token`;
export const GET_MADA_SAVED_CARD = () => gateway`/checkout/charges/card`;
export const KNET_INIT_DRUPAL = (cartId: Id) => gateway`${i18n.locale}/rest/v1/knet/init/${cartId}`;
export const KNET_FINALIZE_DRUPAL = (stateKey: string) =>
  gateway`${i18n.locale}/rest/v1/knet/finalize/${stateKey}`;
export const KNET_GET_INCREMENT_ID_ORDER_CURRENCY_CODE = (orderId: Id) =>
  gateway`rest/${countryView()}/V1/orders/${orderId}?fields=increment_id,order_currency_code`;
export const KNET_POST_COMMENT_IN_ORDER = () =>
  gateway`rest/${countryView()}/V1/order-manager/orders/comments`;
export const GET_TABBY_CONFIG = () => gateway`rest/V1/tabby/config`;
export const GET_POSTPAY_CONFIG = () => gateway`rest/V1/postpay/config`;

type BenefitPayment = Record<
  'merchantId' | 'transactionAmount' | 'transactionCurrency' | 'appId' | 'referenceNumber' | 'API_SECRET',
  Id
>;
/** The payment page that the in-app browser opens. */
export const REDIRECT_BENEFITPAY = (payment: BenefitPayment) =>
  address`${asIs(api_environments.benefitpay)}assets/BenefitPay/index.html?${query(payment)}`;

// Orders

/** A customer's orders, the newest first. */
const orders = (customerId: Id) =>
  asIs(
    address`rest/V1/user/orders?${matching('customer_id', customerId)}&searchCriteria[sortOrders][0][field]=entity_id&searchCriteria[sortOrders][0][direction]=DESC`,
  );

export const GET_ORDER_PAGE = (customerId: Id) => gateway`${orders(customerId)}`;
export const GET_MY_ORDERS_URL = (customerId: Id, pageSize: number, page: number) =>
  gateway`${orders(customerId)}&searchCriteria[pageSize]=${pageSize}&searchCriteria[currentPage]=${page}`;
export const GET_MY_LAST_ORDER_URL = (customerId: Id) => GET_MY_ORDERS_URL(customerId, 1, 1);
export const GET_DESC_ORDERS_TO_CHECK_DELIVERY_METHOD_IN_SPC = GET_MY_LAST_ORDER_URL;
export const ORDER_DETAILS = (orderId: Id, isGuest: boolean, signInEmail: string, guestEmail: string) =>
  gateway`rest/${countryView()}/V1/orders/${orderId}/${isGuest ? guestEmail : signInEmail}`;
export const MY_ORDER_DETAILS = (entityId: Id, email: string) =>
  gateway`rest/${marketView()}/V1/orders/${entityId}/${email}`;
export const IS_INVOICE_AVAILABLE = (incrementId: Id) =>
  gateway`${marketView()}/rest/V1/order-manager/invoice/${incrementId}/isExist`;
export const DOWNLOAD_INVOICE = (incrementId: Id, email: string) =>
  gateway`rest/V1/order-manager/user/invoice/${incrementId}/${email}`;
export const IS_FIRST_TIME_TRANSACTION = (email: string) =>
  gateway`rest/V1/order/is_first_transaction/${email}`;

// Wishlist and favourites

const wishlist = () => asIs(`${headerParams.brandApp}/${countryView()}/rest/v3/wishlist/me`);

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
