import type { MarketCode, MarketConfigs, MarketListItem } from 'brisalde/domain/markets';
import { remoteConfig } from 'brisalde/platform/sdk/remoteConfig';
import { reviewAnalytics } from 'brisalde/platform/sdk/reviewAnalytics';
import {
  addBvConfig,
  addBvDrupalConfig,
  addCartAppliedPromoVisibility,
  addDYFontsData,
  addMarketConfig,
  addMarketList,
  addMarketSpecificConfig,
  addOrviPhCodeConfig,
  addTranslations,
  type BannerFonts,
  type BvConfig,
  type OrviConfig,
  type RemoteTranslations,
  getEnv,
  getMarketConfigs,
} from 'brisalde/state/app';
import { GetBVConfig } from 'brisalde/state/reviews';
import { getSelectedCountry } from 'brisalde/state/selection';
import { store } from 'brisalde/state/store';
import { json_config } from '../config';

const FETCH_AGAIN_AFTER = 300_000;

/** Fails when the parameter is absent or no JSON: what the app knows already then stays in force. */
const read = <Value>(parameter: string): Value => JSON.parse(remoteConfig.getValue(parameter).asString());

let reviewsStarted = false;

function startReviews({ pass_key, client_id, is_staging }: BvConfig) {
  if (reviewsStarted) return;
  reviewsStarted = true;
  void reviewAnalytics.initiate(
    pass_key ?? '',
    client_id || `korvane_${json_config.env_switch.brand}`,
    is_staging === 1,
  );
}

/** The review settings hold for the market's own record; a market without one keeps what it had. */
function applyReviewSettings(settings: BvConfig | null) {
  if (!settings || !Object.keys(settings).length) {
    store.dispatch(addBvConfig({}));
    return;
  }
  const market = getMarketConfigs()[getSelectedCountry() as MarketCode];
  if (!market) return;
  if (market.BazarVoiceEnable) {
    const onSuccess = (display: Parameters<typeof addBvDrupalConfig>[0]) =>
      store.dispatch(addBvDrupalConfig(display));
    store.dispatch(GetBVConfig({ onSuccess }));
  }
  store.dispatch(addBvConfig({ ...settings, is_bazaarvoice_enabled: market.BazarVoiceEnable ? 1 : 0 }));
  startReviews(settings);
}

function apply() {
  const market = getSelectedCountry();
  const all = read<{ market_config?: MarketConfigs }>('marlin_marketconfig');
  const ofMarket = read<MarketConfigs>(`marlin_marketconfig_${market}`);
  const list = read<MarketListItem[]>('marlin_market_list');
  const translations = read<RemoteTranslations>('marlin_translations');

  if (ofMarket[market as MarketCode]) store.dispatch(addMarketSpecificConfig(true, ofMarket));
  const loyalty = read<OrviConfig>('orvi_config');
  store.dispatch(addOrviPhCodeConfig(getEnv() === 'dev' ? { ...loyalty, isOrviEnabled: true } : loyalty));
  applyReviewSettings(read<BvConfig | null>('marlin_bv_config'));
  store.dispatch(addDYFontsData(read<BannerFonts>('fonts_dy')));
  if (list.length) store.dispatch(addMarketList(list));
  if (all.market_config) store.dispatch(addMarketConfig(all.market_config));
  if (translations.english && translations.arabic) store.dispatch(addTranslations(translations));
  store.dispatch(
    addCartAppliedPromoVisibility(remoteConfig.getValue('cart_applied_promos_visibility').asBoolean()),
  );
}

async function load() {
  try {
    await remoteConfig.setSettings({ minimumFetchIntervalMillis: FETCH_AGAIN_AFTER });
    await remoteConfig.fetchAndActivate();
    apply();
  } catch {
    // Every start tries again.
  }
}

let loading: Promise<void> | undefined;

/** Brings markets, texts and service settings up to date. A failure leaves the rest as it was restored. */
export const loadRemoteConfiguration = () =>
  (loading ??= load().finally(() => {
    loading = undefined;
  }));

/** The record of a market that is about to be chosen. Fails when there is none. */
export async function fetchMarket(code: MarketCode) {
  await remoteConfig.fetchAndActivate();
  const market = read<MarketConfigs>(`marlin_marketconfig_${code}`)[code];
  if (!market) throw new Error(`The remote configuration does not know the market ${code}`);
  return market;
}
