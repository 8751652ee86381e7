import { createAction } from '@reduxjs/toolkit';
import {
  MARKET_CODES,
  marketConfigs,
  marketList,
  type MarketCode,
  type MarketConfigs,
  type MarketListItem,
} from '../domain/markets';
import { phoneCodeEntry } from '../domain/loyalty/phoneCountries';
import {
  always,
  numberOrText,
  anyText,
  entries,
  flag,
  list,
  needed,
  number,
  numeric,
  oneOf,
  or,
  record,
  text,
  type Read,
  type Reader,
} from '../domain/read';
import type { Dictionary } from '../i18n';
import { putInto } from './putInto';
import { bvDisplayConfig, type BvDisplayConfig } from './reviews/settings';
import { setEnv } from './session';
import { addSlice } from './store';

/** Texts that the remote configuration corrects. Some are empty on purpose. */
const dictionary = entries(anyText) as Reader<Dictionary>;
export const remoteTranslations = record({ english: needed(dictionary), arabic: needed(dictionary) });
export type RemoteTranslations = Read<typeof remoteTranslations>;

/** Settings of the review service that remote configuration supplies. */
export const bvConfig = record({
  base_url: text,
  pass_key: text,
  client_id: text,
  shared_key: text,
  is_staging: numberOrText,
  max_age: numeric,
  /** How often a request is sent again after the service has answered with a temporary error. */
  max_retry: number,
  is_bazaarvoice_enabled: oneOf(0, 1),
  is_bv_analytics_enabled: flag,
  is_bv_user_badges_enabled: flag,
  /** Whether guests can vote on reviews and report them. */
  is_allow_anonymous_feedback: flag,
  /** Texts of form fields and ratings, by their id. */
  placeholders: list(record({ id: needed(text), en: or(text, ''), ar: or(text, '') })),
  /** The number of photos that a review can have. */
  upload_images_count: number,
  /** The size limit of a photo in megabytes, which the form shows. */
  max_upload_size: number,
});
export type BvConfig = Read<typeof bvConfig>;

/** Settings of the loyalty programme. */
export const orviConfig = record({
  data: list(phoneCodeEntry),
  isOrviEnabled: or(flag, false),
  /** The earn multipliers by tier. */
  accrual_ratio: entries(number),
  orvi_ios_link: text,
  orvi_android_link: text,
  orvi_ios_link_ar: text,
  orvi_android_link_ar: text,
});
type OrviConfig = Read<typeof orviConfig>;

const face = record({ name: needed(text), url: needed(text) });
const faces = record({ EnRegular: face, EnBold: face, ArRegular: face, ArBold: face });
/** The fonts that personalised banners name in their styles. */
export const bannerFonts = record({ ios: faces, android: faces });
export type BannerFonts = Read<typeof bannerFonts>;

/** The part of the brand's configuration that the features read from the store. */
const activeConfig = record({
  google_services_key_android: or(text, ''),
  google_services_key_ios: or(text, ''),
  app: needed(record({ package: needed(text), version: needed(text) })),
});
type ActiveConfig = Read<typeof activeConfig>;

const app = always({
  MARKET_CONFIG: marketConfigs,
  translations: or(remoteTranslations, { english: {}, arabic: {} }),
  isBold: or(flag, false),
  isFullScreen: or(flag, false),
  ENV: or(text, ''),
  marketList: or(marketList, []),
  DY_FONTS: or(bannerFonts, {}),
  bv_config: or(bvConfig, {}),
  bv_drupal_config: or(bvDisplayConfig, {}),
  activeConfigData: or<ActiveConfig | null>(activeConfig, null),
  exponeaProjectToken: or(text, ''),
  exponeaAuthorizationToken: or(text, ''),
  exponeaAddress: or(text, ''),
  orvi_phone_code_list: orviConfig,
  CART_APPLIED_PROMO_VISIBILITY: flag,
});
export type AppState = Read<typeof app>;

export const updateBoldModeStatus = createAction<boolean>('UPDATE_BOLD_MODE_STATUS');
export const isFullScreenStatus = createAction<boolean>('IS_FULLSCREEN');
export const addMarketConfig = createAction<MarketConfigs>('ADD_MARKET_CONFIG');
export const addMarketSpecificConfig = createAction(
  'ADD_MARKET_SPECIFIC_CONFIG',
  (clearold: boolean = true, data: MarketConfigs) => ({ payload: { clearold, data } }),
);
export const setAlgoliaVersion = createAction(
  'SET_ALGOLIA_VERSION',
  (algoliaVersion: string, selectedMarket: string) => ({ payload: { algoliaVersion, selectedMarket } }),
);
export const addTranslations = createAction<RemoteTranslations>('ADD_TRANSLATIONS');
export const addMarketList = createAction<MarketListItem[]>('ADD_MARKET_LIST');
export const addBvConfig = createAction<BvConfig>('ADD_BV_CONFIG');
export const addBvDrupalConfig = createAction<BvDisplayConfig>('ADD_BV_DRUPAL_CONFIG');
export const addGoogleServiceKey = createAction<ActiveConfig>('ADD_GOOGLE_SERVICE');
export const addOrviPhCodeConfig = createAction<OrviConfig>('ADD_ORVI_PHONE_CODE_LIST');
export const addDYFontsData = createAction<BannerFonts>('ADD_DY_FONTS');
export const setExponeaKeys = createAction<{ projectToken: string; authToken: string; address: string }>(
  'SET_EXPONEA_KEYS',
);
export const addCartAppliedPromoVisibility = createAction(
  'ADD_CART_APPLIED_PROMO_VISIBILITY',
  (cartAppliedPromoVisibility: boolean) => ({ payload: { cartAppliedPromoVisibility } }),
);

const put = putInto<AppState>();

export const AppReducer = addSlice(
  'AppReducer',
  app,
  (cases) =>
    cases
      .addCase(updateBoldModeStatus, put('isBold'))
      .addCase(isFullScreenStatus, put('isFullScreen'))
      .addCase(setEnv, put('ENV'))
      .addCase(addTranslations, put('translations'))
      .addCase(addMarketList, put('marketList'))
      .addCase(addBvConfig, put('bv_config'))
      .addCase(addBvDrupalConfig, put('bv_drupal_config'))
      .addCase(addGoogleServiceKey, put('activeConfigData'))
      .addCase(addOrviPhCodeConfig, put('orvi_phone_code_list'))
      .addCase(addDYFontsData, put('DY_FONTS'))
      .addCase(addMarketConfig, (app, { payload }) => void Object.assign(app.MARKET_CONFIG, payload))
      .addCase(addMarketSpecificConfig, ({ MARKET_CONFIG }, { payload }) => {
        if (payload.clearold) for (const code of MARKET_CODES) delete MARKET_CONFIG[code];
        Object.assign(MARKET_CONFIG, payload.data);
      })
      .addCase(setAlgoliaVersion, ({ MARKET_CONFIG }, { payload }) => {
        const market = MARKET_CONFIG[payload.selectedMarket as MarketCode];
        if (market) market.algolia_version = payload.algoliaVersion;
      })
      .addCase(setExponeaKeys, (app, { payload }) => {
        app.exponeaProjectToken = payload.projectToken;
        app.exponeaAuthorizationToken = payload.authToken;
        app.exponeaAddress = payload.address;
      })
      .addCase(addCartAppliedPromoVisibility, (app, { payload }) => {
        app.CART_APPLIED_PROMO_VISIBILITY = payload.cartAppliedPromoVisibility;
      }),
  { outlivesSession: true },
);

export const getMarketConfigs = AppReducer((app) => app.MARKET_CONFIG);
export const getMarketList = AppReducer((app) => app.marketList);
export const getTranslations = AppReducer((app) => app.translations);
export const getEnv = AppReducer((app) => app.ENV);
export const hasBoldText = AppReducer((app) => app.isBold);
export const getActiveConfig = AppReducer((app) => app.activeConfigData);
export const getGoogleKey = AppReducer((app) => app.activeConfigData?.google_services_key_android ?? '');
export const getDYFonts = AppReducer((app) => app.DY_FONTS);
export const hasReviews = AppReducer(({ bv_config }) => bv_config.is_bazaarvoice_enabled === 1);
export const getBazaarVoiceConfigs = AppReducer((app) => app.bv_config);
export const getBazaarVoiceDrupalConfigs = AppReducer((app) => app.bv_drupal_config);
/** Whether lists of products show ratings. */
export const hasListRatings = AppReducer(
  ({ bv_config, bv_drupal_config }) =>
    bv_config.is_bazaarvoice_enabled === 1 && bv_drupal_config.basic?.plp_rating_reviews === 0,
);
/** Whether product pages show ratings. */
export const hasProductRatings = AppReducer(
  ({ bv_config, bv_drupal_config }) =>
    bv_config.is_bazaarvoice_enabled === 1 && bv_drupal_config.basic?.pdp_rating_reviews === false,
);
/** Whether orders show the shopper's own reviews of their products. */
export const hasOrderReviews = AppReducer(
  ({ bv_config, bv_drupal_config }) =>
    bv_config.is_bazaarvoice_enabled === 1 && !bv_drupal_config.basic?.myaccount_rating_reviews,
);
export const getCartAppliedPromoVisibility = AppReducer((app) => app.CART_APPLIED_PROMO_VISIBILITY);
export const getIsExponeaEventsEnabled = AppReducer((app) => app.MARKET_CONFIG.isEventEnabled);
export const getExponeaUrl = AppReducer((app) => app.MARKET_CONFIG.exponea_url ?? app.exponeaAddress);
export const getExponeaProjectToken = AppReducer(
  (app) => app.MARKET_CONFIG.exponea_project_token ?? app.exponeaProjectToken,
);
export const getExponeaAuthToken = AppReducer(
  (app) => app.MARKET_CONFIG.exponea_auth_token ?? app.exponeaAuthorizationToken,
);
export const getAppReviewDelay = AppReducer((app) => app.MARKET_CONFIG.in_app_review_delay ?? '5000');
export const getAppReviewDays = AppReducer((app) => app.MARKET_CONFIG.in_app_review_days ?? '15');
export const getIsDataDogEnabled = AppReducer((app) => app.MARKET_CONFIG.isDatadogEnabled ?? false);
