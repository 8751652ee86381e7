import type { Position } from '../../domain/markets';
import { i18n, type Language } from '../../i18n';
import { getEnv, getGatewayMarket } from '../../state/selectors';
import { api_environments, headerParams } from '../request';
import { address, asIs, gateway, matching, query, type Id } from './address';

// Content pages: made of blocks, or of HTML

const blockPage = (language: Language, page: string) =>
  gateway`${language}/rest/v1/page/advanced?url=${page}`;
const htmlPage = (language: Language, page: string) => gateway`${language}/rest/v1/page/simple?url=${page}`;
/** What a ready-made path leads to: one from a link, from a listing or from the market's configuration. */
const atPath = (language: Language, path: string) => gateway`${language}${asIs(path)}`;

export const DiscoverList = (language: Language) => gateway`${language}/rest/v1/page/advanced?page=front`;
export const SuperCTAList = atPath;
export const Inspriration_AdvanceList = blockPage;
export const ShopByDeptList = atPath;
export const ShopByDeptDynaimicList = atPath;
export const ShopByCatData = (language: Language) => blockPage(language, 'shopbycategory');
export const ShopByCollData = (language: Language) => blockPage(language, 'shopbycollection');
export const ShopByFragData = (language: Language) => blockPage(language, 'shopbyfragrance');
export const ShopByMenData = (language: Language) => blockPage(language, 'inspiration-men');
export const ShopByWomenData = (language: Language) => blockPage(language, 'inspiration-women');
export const ShopBySolenData = (language: Language) => blockPage(language, 'inspiration-solen');
export const bagPage = (language: Language) => blockPage(language, 'bag-page');
export const loveItList = (language: Language) => blockPage(language, 'favourites-page');
export const pdpDYData = (language: Language) => blockPage(language, 'pdpdy');
export const DYDataFor404 = (language: Language) => blockPage(language, 'pagenotfounddy');
export const DYDataForNoResults = (language: Language) => blockPage(language, 'nosearchresultsdy');
export const ABOUT_US_URL = (language: Language) => htmlPage(language, 'about-us');
export const DELIVERY_INFORMATION_URL = (language: Language) => htmlPage(language, 'delivery-information');
export const FAQ_SERVICE_URL = (language: Language) => htmlPage(language, 'faqs');
export const PRIVACY_POLICY_URL = (language: Language) => htmlPage(language, 'privacy-policy');
export const RETURNS_REFUNDS_URL = (language: Language) => htmlPage(language, 'returns-refunds');
export const TERMS_CONDITIONS_SALE_URL = (language: Language) => htmlPage(language, 'terms-conditions-sale');
export const SIZE_GUIDE_URL1 = (language: Language) => htmlPage(language, 'size-guide');

const PAGES_OF_BLOCKS = [
  'writing-guidelines',
  'customer-ratings-and-reviews-and-questions-and-answers-terms-use',
];
export const STATICPAGES_URL = (language: Language, page: string) =>
  PAGES_OF_BLOCKS.includes(page) ? blockPage(language, page) : htmlPage(language, page);

export const SIMPLE_URL = atPath;
/** The routes of web addresses are kept in English only. Links may be escaped already, but not as a value. */
export const DiscoverDeeplink = (url: string) =>
  gateway`en/rest/v1/deeplink?url=${asIs(url.replace(/[&#]/g, encodeURIComponent))}`;
export const GET_DEEPLINK_URL_RES = (path: string) => atPath('en', path);
export const SEND_CONTACT_FORM = () => gateway`${i18n.locale}/webform_rest/submit`;
export const SOCIAL_MEDIA = () => gateway`${i18n.locale}/rest/v1/social-media-links`;
export const GET_STATIC_TEXTS = (language: Language) => gateway`${language}/rest/v1/get-static-texts`;

// Start-up and marketing

export const ONBOARDING_DETAILS = () => gateway`rest/V1/getonboarding`;
export const LANG_STORES = () => gateway`rest/V1/store/websites`;
export const EXPONEA_TRIGGER = () => gateway`en/projects/customers/events`;

// Catalogue

export const PRODUCT_DETAIL = (language: Language, sku: string) =>
  gateway`${language}/rest/v1/product-exclude-linked/${sku}?context=${getEnv() === 'prod' ? 'mapp' : 'MAPP'}`;
export const CROSS_UP_SELL = (language: Language, sku: string) =>
  gateway`${language}/rest/v1/product/${sku}/linked`;
export const GET_COLLECT_CART = (language: Language, skus: string) =>
  gateway`${language}/rest/v1/skus/product-list?skus=${skus}`;

/** A listing's path and its query, as links and filters make them. */
interface Listing {
  url: string;
  query: string;
}

export const L2L3ByDept = (language: Language, { url, query }: Listing) => atPath(language, url + query);
export const PRODUCT_LIST = ({ locale, url, query }: Listing & { locale: Language }) =>
  atPath(locale, url + query);

interface AnalyticsListing extends Listing {
  page: string;
  isRestURLFound?: boolean;
}

/** Analytics names products in English, except those that a search found. */
export const ANALYTIC_PRODUCT_LIST_PROMOTION = ({ page, isRestURLFound, url, query }: AnalyticsListing) => {
  if (page !== 'SLP') return atPath('en', url + query);
  return isRestURLFound
    ? atPath(i18n.locale, url + query)
    : gateway`${i18n.locale}/rest/V1/search?${asIs(query)}`;
};

export const ShopbyCategory = (language: Language) => gateway`${language}/rest/v1/category/all`;
export const SHOP_BY_BRANDS = () => gateway`${i18n.locale}/rest/v1/options-list/shop-by-brand`;
export const SHOP_BY_FRAGRANCE = (language: Language) =>
  gateway`${language}/rest/v1/options-list/fragrance-finder`;
export const ALGOLIA_SETTINGS = (language: Language, type?: string) =>
  type ? gateway`${language}/search-settings?type=${type}` : gateway`${language}/search-settings`;
export const GET_PROMOTIONS = (query: string) =>
  gateway`${i18n.locale}/rest/v1/promotions/dynamic-label-cart?${asIs(query)}&context=web`;
export const GET_PROMOTION_ALL = () => gateway`${i18n.locale}/rest/v1/promotion/all`;
export const CART_OPTION_ID = () =>
  gateway`rest/V1/products/attributes?${matching('attribute_code', 'article_castor_id,size,season_code,color', 'in')}&fields=items[attribute_code,attribute_id]`;

// Review settings

export const GET_BV_CONFIG = () => gateway`${i18n.locale}/rest/v1/bv/configs`;
export const GET_WRITE_A_REV_CONFIG = (sku: string) =>
  gateway`${i18n.locale}/rest/v1/bv/config/write-review/${sku}`;

// Stores and click and collect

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
/** Where a place lies that the shopper typed: a question to the map service. */
export const GEOCODE_PLACE = (place: string, googleKey: string) =>
  address`${asIs(api_environments.google_api)}?${query({ address: place, key: googleKey })}`;

// Delivery and payment methods

export const GET_AREA_LIST = (countryCode: string) =>
  gateway`rest/V1/deliverymatrix/address-locations/search?${matching('country_id', countryCode)}`;
export const SELECT_AREA = (countryCode: string) =>
  gateway`rest/V1/deliverymatrix/address-structure/country/${countryCode}`;
export const GET_APPLICABLE_SHIPPING_METHODS = () =>
  gateway`/rest/V1/deliverymatrix/get-applicable-shipping-methods`;
export const Delivery_Method = () => gateway`${i18n.locale}/rest/v1/delivery-methods`;
export const TRANSLATE_DELIVERY_METHODS = Delivery_Method;
export const Payment_Method = () => gateway`${i18n.locale}/rest/v1/payment-methods`;

// Loyalty

/** The part of the loyalty programme that is the store view's own. */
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
export const ORVI_TKR_CUSTOMER_DATA_USING_TKR = (identifier: Id) =>
  gateway`rest/V1/customers/tkrCustomerData/tkrIdentiferId/${identifier}`;
export const ORVI_TKR_CUSTOMER_DETAIL_BY = (customerId: Id) =>
  gateway`rest/V1/customers/tkrCustomerData/${customerId}`;
export const ORVI_GET_TIER_INFO = (customerId: Id) => gateway`rest/V1/customers/tkr-tiers/${customerId}`;
export const ORVI_GET_TIER_PROGRESS = (customerId: Id) =>
  gateway`rest/V1/customers/tkrTierProgressData/customerId/${customerId}`;
export const ORVI_GET_USER_POINTS = (customerId: Id) =>
  gateway`rest/V1/customers/tkr-points-balance/${customerId}`;
export const ORVI_GET_BALANCE_POINTS_INFO = ORVI_GET_USER_POINTS;
export const ORVI_GET_EARN_POINTS_INFO = (cardNumber: Id) => gateway`rest/V1/tkr/${cardNumber}/sales`;
export const ORVI_GET_POINTS_INFO = (customerId: Id) => gateway`rest/V1/tkr/${customerId}/sales`;
export const ORVI_USE_POINTS_INFO = (identifier: Id) => gateway`rest/V1/tkr/${identifier}/redeem-points`;

type TransactionSearch = Record<
  'customerId' | 'fromDate' | 'toDate' | 'orderField' | 'maxResults' | 'partnerCode' | 'channel',
  Id
>;
export const ORVI_GET_USER_TRANSACTIONS = (search: TransactionSearch) =>
  gateway`rest/V1/customers/tkrTransactions?${query(search)}`;
export const ORVI_GET_TKR_BRANDS = () => gateway`rest/V1/customers/tkrDicData/TKR_BRANDS`;
export const ORVI_TIER_TYPES = () => gateway`rest/V1/customers/tkrDicData/TKR_TIER_TYPES`;
export const RECOGNITION_ACCRUAL_RATIO = () =>
  gateway`rest/V1/customers/tkrDicData/RECOGNITION_ACCRUAL_RATIO`;
export const ORVI_TKR_CASHBACK_ACCRUAL_RATIO_LINK = () =>
  gateway`rest/V1/customers/tkrDicData/TKR_CASHBACK_ACCRUAL_RATIO`;
export const ORVI_TKR_CASHBACK_REDEMPTION_RATIO_LINK = () =>
  gateway`rest/V1/customers/tkrDicData/TKR_CASHBACK_REDEMPTION_RATIO`;
