import { i18n, type Language } from '../i18n';
import { asIs, gateway, atPath } from './gateway';

/** A listing's path and its query, as links and filters make them. */
interface Listing {
  url: string;
  query: string;
}
export const L2L3ByDept = (language: Language, { url, query }: Listing) => atPath(language, url + query);
export const PRODUCT_LIST = ({ locale, url, query }: Listing & { locale: Language }) =>
  atPath(locale, url + query);
interface AnalyticsListing extends Listing {
  page: string;
  isRestURLFound?: boolean;
}
/** Analytics names products in English, except those that a search found. */
export const ANALYTIC_PRODUCT_LIST_PROMOTION = ({ page, isRestURLFound, url, query }: AnalyticsListing) => {
  if (page !== 'SLP') return atPath('en', url + query);
  return isRestURLFound
    ? atPath(i18n.locale, url + query)
    : gateway`${i18n.locale}/rest/V1/search?${asIs(query)}`;
};
