import { createAction } from '@reduxjs/toolkit';
import { MARKET_CODES, type MarketCode, type MarketConfigs, type MarketListItem } from '../domain/markets';
import type { Dictionary } from '../i18n';
import { putInto } from './putInto';
import type { BvDisplayConfig } from './reviews';
import { slice, setEnv } from './store';

export interface RemoteTranslations {
  english?: Dictionary;
  arabic?: Dictionary;
}

/** Settings of the review service that remote configuration supplies. */
export interface BvConfig {
  base_url?: string;
  pass_key?: string;
  client_id?: string;
  shared_key?: string;
  is_staging?: number | string;
  max_age?: number | string;
  is_bazaarvoice_enabled?: 0 | 1;
}

export interface OrviConfig {
  data?: unknown;
  isOrviEnabled: boolean;
  accrual_ratio?: unknown;
  orvi_ios_link?: string;
  orvi_android_link?: string;
  orvi_ios_link_ar?: string;
  orvi_android_link_ar?: string;
}

type BannerFace = 'EnRegular' | 'EnBold' | 'ArRegular' | 'ArBold';
/** The fonts that personalised banners name in their styles. */
export type BannerFonts = Partial<
  Record<'ios' | 'android', Partial<Record<BannerFace, { name: string; url: string }>>>
>;

/** The brand's configuration as the features read it back from the slice. */
export interface ActiveConfig {
  google_services_key_android: string;
  google_services_key_ios: string;
  app: { package: string; version: string };
}

export interface AppState {
  MARKET_CONFIG: MarketConfigs;
  translations: RemoteTranslations;
  isBold: boolean;
  isFullScreen: boolean;
  ENV: string;
  marketList: MarketListItem[];
  DY_FONTS: BannerFonts;
  bv_config: BvConfig;
  bv_drupal_config: BvDisplayConfig;
  activeConfigData: ActiveConfig | null;
  exponeaProjectToken: string;
  exponeaAuthorizationToken: string;
  orvi_phone_code_list?: OrviConfig;
  CART_APPLIED_PROMO_VISIBILITY?: boolean;
}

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
export const addOrviPhCodeConfig = createAction(
  'ADD_ORVI_PHONE_CODE_LIST',
  (config: Partial<OrviConfig>) => ({
    payload: {
      data: config.data,
      isOrviEnabled: config.isOrviEnabled ?? false,
      accrual_ratio: config.accrual_ratio,
      orvi_ios_link: config.orvi_ios_link,
      orvi_android_link: config.orvi_android_link,
      orvi_ios_link_ar: config.orvi_ios_link_ar,
      orvi_android_link_ar: config.orvi_android_link_ar,
    } satisfies OrviConfig,
  }),
);
export const addDYFontsData = createAction<BannerFonts>('ADD_DY_FONTS');
export const setExponeaKeys = createAction<{ projectToken: string; authToken: string }>('SET_EXPONEA_KEYS');
export const addCartAppliedPromoVisibility = createAction(
  'ADD_CART_APPLIED_PROMO_VISIBILITY',
  (cartAppliedPromoVisibility: boolean) => ({ payload: { cartAppliedPromoVisibility } }),
);

const initial: AppState = {
  MARKET_CONFIG: {},
  translations: {},
  isBold: false,
  isFullScreen: false,
  ENV: '',
  marketList: [],
  DY_FONTS: {},
  bv_config: {},
  bv_drupal_config: {},
  activeConfigData: null,
  exponeaProjectToken: '',
  exponeaAuthorizationToken: '',
};

const put = putInto<AppState>();

export const AppReducer = slice(
  'AppReducer',
  initial,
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
      })
      .addCase(addCartAppliedPromoVisibility, (app, { payload }) => {
        app.CART_APPLIED_PROMO_VISIBILITY = payload.cartAppliedPromoVisibility;
      }),
  { lasting: true },
);

export const getMarketConfigs = AppReducer((app) => app.MARKET_CONFIG);
export const getMarketList = AppReducer((app) => app.marketList);
export const getEnv = AppReducer((app) => app.ENV);
export const hasBoldText = AppReducer((app) => app.isBold);
export const getActiveConfig = AppReducer((app) => app.activeConfigData);
export const getGoogleKey = AppReducer((app) => app.activeConfigData?.google_services_key_android ?? '');
export const getDYFonts = AppReducer((app) => app.DY_FONTS);
export const getBazaarVoiceConfigs = AppReducer((app) => app.bv_config);
export const getBazaarVoiceDrupalConfigs = AppReducer((app) => app.bv_drupal_config);
export const getCartAppliedPromoVisibility = AppReducer((app) => app.CART_APPLIED_PROMO_VISIBILITY);
export const getIsExponeaEventsEnabled = AppReducer((app) => app.MARKET_CONFIG.isEventEnabled);
export const getExponeaUrl = AppReducer((app) => app.MARKET_CONFIG.exponea_url);
export const getExponeaProjectToken = AppReducer(
  (app) => app.MARKET_CONFIG.exponea_project_token ?? app.exponeaProjectToken,
);
export const getExponeaAuthToken = AppReducer(
  (app) => app.MARKET_CONFIG.exponea_auth_token ?? app.exponeaAuthorizationToken,
);
export const getAppReviewDelay = AppReducer((app) => app.MARKET_CONFIG.in_app_review_delay ?? '5000');
export const getAppReviewDays = AppReducer((app) => app.MARKET_CONFIG.in_app_review_days ?? '15');
export const getIsDataDogEnabled = AppReducer((app) => app.MARKET_CONFIG.isDatadogEnabled ?? false);
