import { i18n, type Language } from '../i18n';
import { atPath } from './gateway';

/** A window of a product list. */
export const PRODUCT_LIST = (
  { url, query }: { url: string; query: string },
  language: Language = i18n.locale,
) => atPath(language, url + query);
