import { sendEvent } from './wire';

type ProductEvent = 'BVAnalyticsPageViewEvent' | 'BVAnalyticsInViewEvent' | 'BVAnalyticsViewedCGCEvent';
type VoteEvent = 'BVAnalyticsPositiveHelpfulness' | 'BVAnalyticsNegativeHelpfulness';

export const reviewAnalytics = {
  initiate: (passKey: string, clientId: string, staging: boolean) =>
    sendEvent('reviewAnalytics', 'initiate', { passKey, clientId, staging }),
  /** `market` is the two-letter country code. */
  product: (event: ProductEvent, product: { productId: string; categoryId: string; market: string }) =>
    sendEvent('reviewAnalytics', event, product),
  vote: (event: VoteEvent, productId: string, market: string) =>
    sendEvent('reviewAnalytics', event, { productId, market }),
  transaction: (sale: { purchase: object; city: string; market?: string; email: string; locale: string }) =>
    sendEvent('reviewAnalytics', 'BVAnalyticsTransactionEvent', sale),
};
