import { headerParams } from '../../api/environments';
import { marketConfigs, marketList, type MarketCode } from '../../domain/markets';
import { always } from '../../domain/read';
import { report, reportFault } from '../../platform/failures';
import { onRetry } from '../../platform/retry';
import { remoteConfig } from '../../platform/sdk/remoteConfig';
import { reviewAnalytics } from '../../platform/sdk/reviewAnalytics';
import {
  addBvConfig,
  addCartAppliedPromoVisibility,
  addDYFontsData,
  addMarketConfig,
  addMarketList,
  addMarketSpecificConfig,
  addOrviPhCodeConfig,
  addTranslations,
  bannerFonts,
  bvConfig,
  getEnv,
  getMarketConfigs,
  getMarketList,
  orviConfig,
  remoteTranslations,
  type BvConfig,
} from '../../state/app';
import { GetBVConfig } from '../../state/reviews/settings';
import { getSelectedCountry } from '../../state/selection';
import { store } from '../../state/store';

/** Milliseconds for which the fetched configuration is new enough. */
export const FETCH_AGAIN_AFTER = 300_000;

/** Throws if the parameter is missing or isn't JSON. The stored configuration then stays in use. */
const read = <Value>(parameter: string, reader: (input: unknown) => Value) =>
  reader(JSON.parse(remoteConfig.getValue(parameter).asString()));

let reviewsStarted = false;

function startReviews({ pass_key, client_id, is_staging }: BvConfig) {
  if (reviewsStarted) return;
  reviewsStarted = true;
  void reviewAnalytics.initiate(
    pass_key ?? '',
    client_id || `korvane_${headerParams.brandApp}`,
    is_staging === 1,
  );
}

/** Without a record of the market, the stored review settings stay. */
function applyReviewSettings(settings: BvConfig = {}) {
  if (!Object.keys(settings).length) {
    store.dispatch(addBvConfig({}));
    return;
  }
  const market = getMarketConfigs()[getSelectedCountry() as MarketCode];
  if (!market) return;
  if (market.BazarVoiceEnable) store.dispatch(GetBVConfig());
  store.dispatch(addBvConfig({ ...settings, is_bazaarvoice_enabled: market.BazarVoiceEnable ? 1 : 0 }));
  startReviews(settings);
}

function apply() {
  const market = getSelectedCountry() as MarketCode;
  const { market_config } = read('marlin_marketconfig', always({ market_config: marketConfigs }));
  const ofMarket = read(`marlin_marketconfig_${market}`, marketConfigs);
  const list = read('marlin_market_list', marketList);
  const translations = read('marlin_translations', remoteTranslations);

  if (ofMarket[market]) store.dispatch(addMarketSpecificConfig(true, ofMarket));
  const loyalty = read('orvi_config', orviConfig);
  if (loyalty) {
    store.dispatch(addOrviPhCodeConfig(getEnv() === 'dev' ? { ...loyalty, isOrviEnabled: true } : loyalty));
  }
  applyReviewSettings(read('marlin_bv_config', bvConfig));
  const fonts = read('fonts_dy', bannerFonts);
  if (fonts) store.dispatch(addDYFontsData(fonts));
  if (list?.length) store.dispatch(addMarketList(list));
  store.dispatch(addMarketConfig(market_config));
  if (translations) store.dispatch(addTranslations(translations));
  store.dispatch(
    addCartAppliedPromoVisibility(remoteConfig.getValue('cart_applied_promos_visibility').asBoolean()),
  );
}

async function load() {
  // The cached configuration is not enough as long as there are no markets to choose from.
  const minimumFetchIntervalMillis = getMarketList().length ? FETCH_AGAIN_AFTER : 0;
  remoteConfig.setSettings({ minimumFetchIntervalMillis });
  try {
    await remoteConfig.fetchAndActivate();
  } catch (failure) {
    reportFault(failure);
    onRetry(() => void loadRemoteConfiguration());
    return;
  }
  try {
    apply();
  } catch (fault) {
    report(fault); // The next start may find it complete.
  }
}

let loading: Promise<void> | undefined;

/** Updates markets, texts and service settings. After a failure the remaining ones keep their stored values. */
export const loadRemoteConfiguration = () =>
  (loading ??= load().finally(() => {
    loading = undefined;
  }));
