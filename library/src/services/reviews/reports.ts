import type { ReviewProductRecord } from '../../domain/reviews/records';
import { analytics } from '../../platform/sdk/analytics';
import { reviewAnalytics } from '../../platform/sdk/reviewAnalytics';
import { getBazaarVoiceConfigs } from '../../state/app';
import { getMarketConfig } from '../../state/market';

const EVENTS = {
  page: ['BVAnalyticsPageViewEvent', 'BV_trackPageView'],
  list: ['BVAnalyticsInViewEvent', 'BV_trackInView'],
  reading: ['BVAnalyticsViewedCGCEvent', 'BV_trackViewedCGC'],
} as const;

/** The market's two-letter code, while the remote configuration has review analytics switched on. */
function reportedMarket() {
  return getBazaarVoiceConfigs().is_bv_analytics_enabled ? getMarketConfig()?.code.alpha2 : undefined;
}

/** Reports that a product page with ratings or a list of reviews was opened, or that reviews are being read. */
export function reportReviews(
  what: keyof typeof EVENTS,
  { Id: productId, CategoryId: categoryId }: Pick<ReviewProductRecord, 'Id' | 'CategoryId'>,
) {
  const market = reportedMarket();
  if (!market) return;
  const [event, customEvent] = EVENTS[what];
  reviewAnalytics.product(event, { productId, categoryId, market });
  analytics.logEvent(customEvent, { productId, categoryId, brand: market });
}

export function reportVote(isHelpful: boolean, productId: string) {
  const market = reportedMarket();
  const event = isHelpful ? 'BVAnalyticsPositiveHelpfulness' : 'BVAnalyticsNegativeHelpfulness';
  if (market) reviewAnalytics.feedback(event, productId, market);
}

export function reportWriting(productId: string) {
  const market = reportedMarket();
  if (market) reviewAnalytics.feedback('BVAnalyticsWriteaReview', productId, market);
}
