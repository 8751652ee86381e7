import type { MarketCode, MarketListItem } from 'brisalde/domain/markets';
import { i18n } from 'brisalde/i18n';
import { analytics } from 'brisalde/platform/sdk/analytics';
import { storage } from 'brisalde/platform/storage';
import { AnalyticsTracker } from 'brisalde/services/analytics';
import { relaunch } from 'brisalde/services/relaunch';
import { clearCustomerData } from 'brisalde/state/account';
import { addMarketSpecificConfig, setEnv } from 'brisalde/state/app';
import { getSelectedStore, initPostpayConfig } from 'brisalde/state/selection';
import { getEnv, getSelectedMarket, isGuestUser } from 'brisalde/state/selectors';
import { store } from 'brisalde/state/store';
import { fetchMarket } from '../../shell/remoteConfiguration';

export const SCREEN = 'Regional Settings';

function report() {
  AnalyticsTracker.trackButtonClicked(SCREEN, 'Save', 'button', '14', 'a');
  AnalyticsTracker.trackLanguageSelected(i18n.locale === 'ar' ? 'Arabic' : 'English');
  analytics.setUserProperty('language', i18n.locale);
}

/**
 * Puts a market and the translator's language into force, from a new start on. What the app needs to know
 * of the market is fetched before anything changes: when that fails, all stays as it was.
 */
export async function saveSelection(market: MarketListItem, isFirst: boolean) {
  const code = market.code as MarketCode;
  const config = await fetchMarket(code);
  report();

  // Bag and session belong to the market that is left.
  if (!isFirst && code !== getSelectedMarket()) store.dispatch(setEnv(getEnv()));
  if (isGuestUser()) store.dispatch(clearCustomerData());
  store.dispatch(addMarketSpecificConfig(false, { [code]: config }));
  store.dispatch(getSelectedStore(code));
  store.dispatch(initPostpayConfig());

  const entries = {
    selectedcode: code,
    language: i18n.locale,
    language_information: JSON.stringify(market),
    ...(config.bagVideoCount !== undefined && { bagVideoCount: `${config.bagVideoCount}` }),
    ...(isFirst && { firstTime: 'true', currencykey: 'currency received' }),
  };
  for (const [key, value] of Object.entries(entries)) await storage.set(key, value);
  relaunch('market');
}
