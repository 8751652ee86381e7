import type { MarketCode, MarketListItem } from '../../domain/markets';
import type { Language } from '../../i18n';
import { analytics } from '../../platform/sdk/analytics';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { enterMarket, fetchMarket } from '../../services/app/enterMarket';

export const SCREEN = 'Regional Settings';

function report(language: Language) {
  AnalyticsTracker.trackButtonClicked(SCREEN, 'Save', 'button', '14', 'a');
  AnalyticsTracker.trackLanguageSelected(language === 'ar' ? 'Arabic' : 'English');
  analytics.setUserProperty('language', language);
}

/**
 * Requests the configuration of the market before anything is changed. If that fails, the old selection is
 * kept.
 */
export async function saveSelection(market: MarketListItem, language: Language, isFirst: boolean) {
  const config = await fetchMarket(market.code as MarketCode);
  report(language);
  await enterMarket(market, config, { language, isFirst });
}
