import { i18n } from '../i18n';
import { personalisation, type PageContext } from '../platform/sdk/personalisation';
import { getMarketConfig } from '../state/selectors';

/** What the personalisation service wants to know of a page; nothing before a market is chosen. */
export function pageContext(type: string, data?: string[]): PageContext | undefined {
  const market = getMarketConfig();
  return market && { type, lng: `${i18n.locale}_${market.code.alpha2}`, data };
}

const WITH_DATA = ['cart', 'product', 'category'];

/** Reports a page. Only baskets, products and categories have data: their SKUs or their name. */
export function callDYPageViewEvent(page: string, type: string, data: string[] = []) {
  const context = pageContext(type, WITH_DATA.includes(page) && data.length ? data : ['']);
  if (context) personalisation.pageView(page, context);
}
