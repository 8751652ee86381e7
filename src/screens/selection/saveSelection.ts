import type { MarketCode, MarketListItem } from 'brisalde/domain/markets';
import { i18n } from 'brisalde/i18n';
import { analytics } from 'brisalde/platform/sdk/analytics';
import { AnalyticsTracker } from 'brisalde/services/analytics';
import { enterMarket } from '../../shell/enterMarket';
import { fetchMarket } from '../../shell/remoteConfiguration';

export const SCREEN = 'Regional Settings';

function report() {
  AnalyticsTracker.trackButtonClicked(SCREEN, 'Save', 'button', '14', 'a');
  AnalyticsTracker.trackLanguageSelected(i18n.locale === 'ar' ? 'Arabic' : 'English');
  analytics.setUserProperty('language', i18n.locale);
}

/**
 * What the app needs to know of the market is fetched before anything changes: when that fails, all stays
 * as it was.
 */
export async function saveSelection(market: MarketListItem, isFirst: boolean) {
  const config = await fetchMarket(market.code as MarketCode);
  report();
  await enterMarket(market, config, isFirst);
}
