import type { DictionaryName } from '../domain/loyalty/dictionaries';
import { i18n } from '../i18n';
import { getGatewayMarket } from '../state/market';
import { headerParams } from './environments';
import { asIs, gateway, query, type Id } from './gateway';

/**
 * The time-out in milliseconds for requests that load loyalty data or change the points on a cart. Only a few requests can
 * run at the same time: a loyalty service that doesn't answer must not hold up the requests to the shop.
 */
export const LOYALTY_TIME_OUT = 10_000;

/** The start of those paths that name the brand and the store view. */
const loyalty = () => asIs(`${headerParams.brandApp}/${getGatewayMarket()}_${i18n.locale}/rest/v3`);
export const ORVI_SEND_OTP = (phone: string, type: Id) =>
  gateway`rest/V1/sendotp/phonenumber/${phone}/type/${type}`;
export const ORVI_VERIFY_OTP = (phone: string, otp: Id, type: Id) =>
  gateway`rest/V1/verifyotp/phonenumber/${phone}/otp/${otp}/type/${type}`;
export const ORVI_SEND_OTP_WITH_IDENTIFIER = (identifier: string, type: Id) =>
  gateway`${loyalty()}/sendotp/identifierNo/${identifier}/type/${type}`;
export const ORVI_VERIFY_OTP_WITH_IDENTIFIER = (identifier: string, otp: Id, type: Id) =>
  gateway`${loyalty()}/verifyotp/identifierNo/${identifier}/otp/${otp}/type/${type}`;
export const ORVI_SIGNUP = () => gateway`rest/V1/customers/quick-enrollment`;
export const ORVI_SEARCH_CUSTOMER_BY_EMAIL = (email: string) =>
  gateway`${loyalty()}/customers/tkr-search/email/${email}`;
export const SEARCH_TKR_BY_PHONE = (phone: string) =>
  gateway`${loyalty()}/customers/tkr-search/phone/${phone}`;
export const SEARCH_TKR_NUMBER = (cardNumber: Id) =>
  gateway`${loyalty()}/customers/tkr-search/tkrNumber/${cardNumber}`;
export const ORVI_STATUS_UPDATE = () => gateway`rest/V1/customers/tkr-status-update`;
export const ORVI_CUSTOMER_USER_LINK = () => gateway`rest/V1/customers/mine/set-loyalty-card`;
export const ORVI_GUEST_USER_LINK = () => gateway`rest/V1/tkr/set-loyalty-card`;
export const ORVI_TKR_CUSTOMER_DETAIL_BY = (customerId: Id) =>
  gateway`rest/V1/customers/tkrCustomerData/${customerId}`;
export const ORVI_TKR_CUSTOMER_DATA_USING_TKR = (identifier: Id) =>
  gateway`rest/V1/customers/tkrCustomerData/tkrIdentiferId/${identifier}`;
export const ORVI_GET_TIER_INFO = (customerId: Id) => gateway`rest/V1/customers/tkr-tiers/${customerId}`;
export const ORVI_GET_TIER_PROGRESS = (customerId: Id) =>
  gateway`rest/V1/customers/tkrTierProgressData/customerId/${customerId}`;
export const ORVI_GET_USER_POINTS = (customerId: Id) =>
  gateway`rest/V1/customers/tkr-points-balance/${customerId}`;
export const ORVI_GET_EARN_POINTS_INFO = (cardNumber: Id) => gateway`rest/V1/tkr/${cardNumber}/sales`;
export const ORVI_USE_POINTS_INFO = (identifier: Id) => gateway`rest/V1/tkr/${identifier}/redeem-points`;
type TransactionSearch = Record<
  'customerId' | 'fromDate' | 'toDate' | 'orderField' | 'maxResults' | 'partnerCode' | 'channel',
  Id
>;
export const ORVI_GET_USER_TRANSACTIONS = (search: TransactionSearch) =>
  gateway`rest/V1/customers/tkrTransactions?${query(search)}`;
export const ORVI_DICTIONARY = (name: DictionaryName) => gateway`rest/V1/customers/tkrDicData/${name}`;
