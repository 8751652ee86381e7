import type { Bilingual, MarketCode, MarketConfig } from '../domain/markets';
import { i18n } from '../i18n';
import { isRTL } from '../platform/direction';
import { AppReducer, getEnv, getMarketConfigs } from './app';
import { getSelectedCountry, getSelectedMarket } from './selection';
import type { RootState } from './store';

const byDirection = (texts?: Bilingual) => texts?.[isRTL ? 'ar' : 'en'];

/** The record of the selected market; undefined before one is selected. */
export const getMarketConfig = (root?: RootState): MarketConfig | undefined =>
  getMarketConfigs(root)[getSelectedMarket(root) as MarketCode];
/** The record of the selected market; before one is selected, that of the Emirates. */
const getMarketConfigOrDefault = (root?: RootState): MarketConfig | undefined =>
  getMarketConfigs(root)[getSelectedCountry(root) as MarketCode];

/** The selected market's code in the gateway's headers and paths. */
export const getGatewayMarket = (root?: RootState) =>
  getMarketConfig(root)?.dex.market ?? getSelectedCountry(root);

export const getStoreId = (root?: RootState) =>
  getEnv(root) === 'dev' ? '12' : byDirection(getMarketConfig(root)?.storeId);
export const getWebsiteId = (root?: RootState) => byDirection(getMarketConfig(root)?.websiteId);
export const getGroupId = (root?: RootState) => byDirection(getMarketConfig(root)?.groupId);
export const getCurrency = (root?: RootState) => byDirection(getMarketConfig(root)?.currency);

const EMIRATES = { latitude: 25.204, longitude: 55.2708, latitudeDelta: 1.5, longitudeDelta: 0.65 };
export const getInitialRegion = (root?: RootState) => getMarketConfig(root)?.map ?? EMIRATES;

export const getMadaBins = (root?: RootState) => getMarketConfigOrDefault(root)?.mada;
export const getCardBins = (root?: RootState) => getMarketConfigOrDefault(root)?.card_bins;
export const getDeliveryPromptMsg = (root?: RootState) =>
  byDirection(getMarketConfigOrDefault(root)?.delivery_prompt);
export const getMarketName = (root?: RootState) => getMarketConfigOrDefault(root)?.market_name;
export const getGoogleMarketName = (root?: RootState) =>
  getMarketConfigOrDefault(root)?.google_market_name ?? 'United Arab Emirates';
export const getMarketBasedDecimal = (root?: RootState) => getMarketConfigOrDefault(root)?.currencyDecimal;
export const getMarketBasedCurrency = (root?: RootState) =>
  getMarketConfigOrDefault(root)?.currency[i18n.locale];

const isOrviOn = AppReducer((app) => !!app.orvi_phone_code_list?.isOrviEnabled);
/** Whether the loyalty programme is available in this market. */
export const hasOrvi = (root?: RootState) => isOrviOn(root) && !!getMarketConfig(root)?.features?.orvi;
