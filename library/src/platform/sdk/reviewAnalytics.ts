import { tell } from './wire';

export const reviewAnalytics = {
  initiate: (passKey: string, clientId: string, staging: boolean) =>
    tell('reviewAnalytics', 'initiate', { passKey, clientId, staging }),
  transaction: (sale: { purchase: object; city: string; market?: string; email: string; locale: string }) =>
    tell('reviewAnalytics', 'BVAnalyticsTransactionEvent', sale),
};
