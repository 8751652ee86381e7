import { sendEvent, sendRequest } from './wire';

type ProductEvent = 'BVAnalyticsPageViewEvent' | 'BVAnalyticsInViewEvent' | 'BVAnalyticsViewedCGCEvent';
type FeedbackEvent =
  'BVAnalyticsPositiveHelpfulness' | 'BVAnalyticsNegativeHelpfulness' | 'BVAnalyticsWriteaReview';

export const reviewAnalytics = {
  initiate: (passKey: string, clientId: string, staging: boolean) =>
    sendEvent('reviewAnalytics', 'initiate', { passKey, clientId, staging }),
  /** `market` is the two-letter country code. */
  product: (event: ProductEvent, product: { productId: string; categoryId: string; market: string }) =>
    sendEvent('reviewAnalytics', event, product),
  feedback: (event: FeedbackEvent, productId: string, market: string) =>
    sendEvent('reviewAnalytics', event, { productId, market }),
  /** Identifies the device. The service recognises fraud by it. */
  getFingerPrint: () => sendRequest('reviewAnalytics', 'getFingerPrint'),
  transaction: (sale: { purchase: object; city: string; market?: string; email: string; locale: string }) =>
    sendEvent('reviewAnalytics', 'BVAnalyticsTransactionEvent', sale),
};
