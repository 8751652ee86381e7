import { i18n } from '../i18n';
import { getCurrency, getGatewayMarket, getMarketConfig } from '../state/market';
import { api_environments } from './environments';
import { urlPart, asIs, gateway, query, type Id, getSelectedStoreView } from './gateway';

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
export const DELETE_SAVED_CARDS_UPAPI = (publicHash: string, customerId: Id) =>
  gateway`rest/V1/checkoutcomupapi/deleteTokenByCustomerIdAndHash/${publicHash}/customerId/${customerId}`;
export const GET_CARD_TOKEN = () => gateway`tokens/card`;
export const CARD_PAYMENT = () => gateway`3d/payments`;
export const GET_CARD_PAYMENT_INFO = (paymentId: string) => gateway`3d/payments/${paymentId}`;
export const GET_MADA_CARD = () => gateway`/checkout/charges/token`;
export const GET_MADA_SAVED_CARD = () => gateway`/checkout/charges/card`;
export const KNET_INIT_DRUPAL = (cartId: Id) => gateway`${i18n.locale}/rest/v1/knet/init/${cartId}`;
export const KNET_FINALIZE_DRUPAL = (stateKey: string) =>
  gateway`${i18n.locale}/rest/v1/knet/finalize/${stateKey}`;
export const KNET_GET_INCREMENT_ID_ORDER_CURRENCY_CODE = (orderId: Id) =>
  gateway`rest/${getSelectedStoreView()}/V1/orders/${orderId}?fields=increment_id,order_currency_code`;
export const KNET_POST_COMMENT_IN_ORDER = () =>
  gateway`rest/${getSelectedStoreView()}/V1/order-manager/orders/comments`;
export const GET_TABBY_CONFIG = () => gateway`rest/V1/tabby/config`;
/** The provider's page about paying this price in instalments. */
export const TABBY_PROMOTION = (price: number) =>
  urlPart`${asIs(api_environments.tabby)}promos/korvane/product-page/installments/${i18n.locale}/?${query({ price, currency: getCurrency() })}`;
export const GET_POSTPAY_CONFIG = () => gateway`rest/V1/postpay/config`;
/** The provider expects the currency's code, which in the Emirates is not the app's currency text. */
const currencyCode = () => getMarketConfig()?.currency.en.replace('DHS', 'AED');
/** The provider's settings for an amount in the currency's smallest unit. */
export const POSTPAY_SETTINGS = (merchant_id: string, amount: number) =>
  urlPart`${asIs(api_environments.postpay)}v1/settings?${query({ merchant_id, amount, currency: currencyCode() })}`;
export const POSTPAY_WIDGET = (merchant_id: string, amount: number, num_instalments: number) =>
  urlPart`${asIs(api_environments.postpay)}widget/${i18n.locale}/?${query({ merchant_id, amount, num_instalments, currency: currencyCode() })}`;
const BENEFITPAY_KEYS = [
  'merchantId',
  'transactionAmount',
  'transactionCurrency',
  'appId',
  'referenceNumber',
  'API_SECRET',
] as const;
/** The payment page that the in-app browser opens. It takes its keys in this order. */
export const REDIRECT_BENEFITPAY = (payment: Record<(typeof BENEFITPAY_KEYS)[number], Id>) =>
  urlPart`${asIs(api_environments.benefitpay)}assets/BenefitPay/index.html?${query(
    Object.fromEntries(BENEFITPAY_KEYS.map((key) => [key, payment[key]])),
  )}`;
