import { i18n } from '../i18n';
import { atPath } from './gateway';

/** A window of a product list, by its path and the query that narrows it. */
export const PRODUCT_LIST = ({ url, query }: { url: string; query: string }) =>
  atPath(i18n.locale, url + query);
