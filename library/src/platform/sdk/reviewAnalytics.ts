import { tell } from './wire';

type ProductEvent = 'BVAnalyticsPageViewEvent' | 'BVAnalyticsInViewEvent' | 'BVAnalyticsViewedCGCEvent';
type VoteEvent = 'BVAnalyticsPositiveHelpfulness' | 'BVAnalyticsNegativeHelpfulness';

export const reviewAnalytics = {
  initiate: (passKey: string, clientId: string, staging: boolean) =>
    tell('reviewAnalytics', 'initiate', { passKey, clientId, staging }),
  /** `market` is the two-letter country code. */
  product: (event: ProductEvent, product: { productId: string; categoryId: string; market: string }) =>
    tell('reviewAnalytics', event, product),
  vote: (event: VoteEvent, productId: string, market: string) =>
    tell('reviewAnalytics', event, { productId, market }),
  transaction: (sale: { purchase: object; city: string; market?: string; email: string; locale: string }) =>
    tell('reviewAnalytics', 'BVAnalyticsTransactionEvent', sale),
};
