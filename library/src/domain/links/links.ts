import { record, text } from '../read';

/** The back end's answer for a web URL of the shop. */
export const linkInApp = record({ deeplink: text });

/** Context of the tapped link that the opened screen uses. */
export interface LinkSource {
  fromPage?: 'Home' | 'Shop' | 'PopularBrands';
  fromTab?: string;
  isDeepLink?: boolean;
  /** The tapped entry of the popular brands. */
  sideMenuItem?: object;
}

export interface Destination {
  route: string;
  params?: Record<string, unknown>;
  /** Opens above a page of the same kind instead of replacing it. */
  again?: boolean;
}

/** The first value of a link's query as a text. One that can't be decoded stays as it is. */
function decodedValue(value = '') {
  const [first] = value.split('&');
  try {
    return decodeURIComponent(first.replaceAll('+', ' '));
  } catch {
    return first;
  }
}

/**
 * The screen for a content link: the first of these words found in it decides. For some kinds only paths of
 * the back end count.
 */
export function destinationOf(link: string, source: LinkSource = {}): Destination | undefined {
  const { fromPage = 'Home', fromTab, isDeepLink, sideMenuItem } = source;
  const holds = (word: string) => link.includes(word);
  const ofBackEnd = (route: string, params: Record<string, unknown>) =>
    holds('rest') ? { route, params } : undefined;
  const [head, value] = link.split('=');
  const path = link.split('?')[0].split('/');
  const page = value === undefined ? undefined : { endpoint: { path: `${head}=`, query: value }, name: null };
  const listing = {
    url: link,
    query: '?limit=0,24',
    isRestURLFound: true,
    selectedFilters: [],
    selectedCatPlp: [],
    fromTab,
  };

  if (holds('search')) return { route: 'SearchListPage', params: { title: decodedValue(value) } };
  if (holds('shop-department')) return { route: 'Shop' };
  if (holds('appointment')) return { route: 'BookAnAppoinment', params: { fromPage: 'Discover' } };
  if (holds('advanced') && holds('shop')) return page && ofBackEnd('L2L3Dept', page);
  if (holds('stores')) return { route: 'FindStorePage' };
  if (holds('myorders')) return { route: 'MyOrders' };
  if (holds('advanced')) {
    const isBrand = fromPage === 'PopularBrands' && Object.keys(sideMenuItem ?? {}).length > 0;
    return page && ofBackEnd('Inspiration', { ...page, lhnParam: isBrand ? sideMenuItem : null });
  }
  if (holds('product-list')) {
    const origin = { previousNavigation: fromPage, isDeepLink, isFromFilter: false };
    return ofBackEnd('ProductListPage', { ...listing, page: 'PLP', ...origin });
  }
  if (holds('product')) return ofBackEnd('ProductDetailsPage', { sku: path.at(-1) });
  if (holds('/brand/')) {
    const title = path.slice(3).join('').toUpperCase();
    return { route: 'Brands', params: { page: 'Brands', url: link, title, isRestURLFound: holds('rest') } };
  }
  if (holds('brand'))
    return ofBackEnd('ShopByBrands', { ...listing, page: 'ShopByBrands', previousNavigation: '' });
  if (holds('simple')) {
    if (value === undefined) return undefined;
    return { route: 'StaticPages', params: { URI: value.trim(), urlparams: 'staticPage' }, again: true };
  }
  return { route: 'ErrorPage', params: { type: 'pagenotfound' } };
}

/**
 * Personalised banners link to a brand's products in their own form: "/rest/v1/product_list/brand/velu-nara".
 */
export function brandInBanner(address: string): Destination | undefined {
  if (!address.includes('product_list') || !address.includes('brand')) return undefined;
  const name = address.split('/').slice(5).join('').toUpperCase().replaceAll('-', ' ');
  const item = {
    actualLabel: name,
    displayLabel: name,
    count: 1,
    filterIdentifier: `attr_brand:${name}`,
    parentCategory: 'attr_brand',
    isSelected: false,
  };
  return { route: 'Brands', params: { title: name, item } };
}

const HELP = ['tabby-faqs', 'faqs', 'delivery-information', 'returns-refunds'];

/**
 * The help page about orders that a link names: an information page, whatever page type the back end returns
 * for it.
 */
export const helpPageIn = (link: string) => HELP.find((page) => link.includes(page));

/** The URL to look up for a link in the text carousel. */
export const addressInMessage = (href: string) => helpPageIn(href) ?? href.replace('/', '');
