import type { Bilingual, MarketCode, MarketConfig } from '../domain/markets';
import { i18n } from '../i18n';
import { isRTL } from '../platform/direction';
import { store } from './store';

// Plain questions to the store, for code that is not a screen. Each call reads it anew.

const app = () => store.getState().AppReducer;
const login = () => store.getState().LoginReducer;
const product = () => store.getState().ProductDetailReducer;
const account = () => store.getState().MyAccountReducer;
const byDirection = (texts?: Bilingual) => texts?.[isRTL ? 'ar' : 'en'];

export const getSelectedMarket = () => store.getState().SelectionReducer.selectedCountryStore;
export const getSelectedCountry = () => getSelectedMarket() || 'are';
export const getMarketConfigs = () => app().MARKET_CONFIG;
export const getMarketConfig = (): MarketConfig | undefined =>
  getMarketConfigs()[getSelectedMarket() as MarketCode];
/** The selected market's code as the gateway knows it. */
export const getGatewayMarket = () => getMarketConfig()?.dex.market ?? getSelectedCountry();
/** Before a market is chosen, the Emirates' record. */
const countryConfig = (): MarketConfig | undefined => getMarketConfigs()[getSelectedCountry() as MarketCode];

export const getStoreId = () => (getEnv() === 'dev' ? '12' : byDirection(getMarketConfig()?.storeId));
export const getWebsiteId = () => byDirection(getMarketConfig()?.websiteId);
export const getGroupId = () => byDirection(getMarketConfig()?.groupId);
export const getCurrency = () => byDirection(getMarketConfig()?.currency);
export const getInitialRegion = () =>
  getMarketConfig()?.map ?? {
    latitude: 25.204,
    longitude: 55.2708,
    latitudeDelta: 1.5,
    longitudeDelta: 0.65,
  };
export const getMadaBins = () => countryConfig()?.mada;
export const getCardBins = () => countryConfig()?.card_bins;
export const getDeliveryPromptMsg = () => byDirection(countryConfig()?.delivery_prompt);
export const getMarketName = () => countryConfig()?.market_name;
export const getGoogleMarketName = () => countryConfig()?.google_market_name ?? 'United Arab Emirates';
export const getMarketBasedDecimal = () => countryConfig()?.currencyDecimal;
export const getMarketBasedCurrency = () => countryConfig()?.currency[i18n.locale];

export const getIsExponeaEventsEnabled = () => getMarketConfigs().isEventEnabled;
export const getExponeaUrl = () => getMarketConfigs().exponea_url;
export const getExponeaProjectToken = () =>
  getMarketConfigs().exponea_project_token ?? app().exponeaProjectToken;
export const getExponeaAuthToken = () =>
  getMarketConfigs().exponea_auth_token ?? app().exponeaAuthorizationToken;
export const getAppReviewDelay = () => getMarketConfigs().in_app_review_delay ?? '5000';
export const getAppReviewDays = () => getMarketConfigs().in_app_review_days ?? '15';
export const getIsDataDogEnabled = () => getMarketConfigs().isDatadogEnabled ?? false;
export const getEnv = () => app().ENV;
export const getGoogleKey = () => app().activeConfigData?.google_services_key_android ?? '';
export const getDYFonts = () => app().DY_FONTS;
export const getBazaarVoiceConfigs = () => app().bv_config;
export const getBazaarVoiceDrupalConfigs = () => app().bv_drupal_config;
export const getCartAppliedPromoVisibility = () => app().CART_APPLIED_PROMO_VISIBILITY;

export const getUserToken = () => login().userToken;
export const getLoginDetails = () => login().loginSuccessDetails;
export const isGuestUser = () => !login().logedInUserData?.id;
export const isBioMetricEnabled = () => login().isBioMetricEnable;
export const isFaceIdEnabled = () => login().isFaceIdEnable;
export const isBiometricIntialized = () => login().isBiometricIntialized;
export const isFirstTimeLoggedIn = () => login().isFirstTimeLogin;
export const getSignInUserEmail = () => login().details.email;
export const getWishListId = () => login().wishListDetail.wishlist_id ?? 0;
export const getWishListSyncInProgressStatus = () => login().wishlistSyncInProgress;

export const getGuestUserCartId = () => product().GuestCartIdData?.data ?? '';
export const getGuestUserCartIdToken = () => product().GuestCartIdDataToken?.data;
export const getAddCartId = () => {
  const cart = product().loggedIncreateCartId;
  return cart && (cart.data ?? '');
};
export const getCartOptiontId = () => product().CartOptionIdData ?? '';

export const getSelectedStoreData = () => store.getState().SelectionReducer;
export const getCustomer = () => account().MyAccounts.data ?? {};
export const guestCollectionOrBillingEmail = () =>
  account().billingData.email || account().customerData.email || '';
export const getFavouriteList = () => store.getState().FavouriteReducer.favouriteList;
