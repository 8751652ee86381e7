/** The base URL of relative links in personalised banners. No server has this address. */
export const bannerkeys = { baseUrl: 'https://banner.internal/', eventUrl: 'https://banner.internal' };

const withoutOrigin = (address: string) => address.replaceAll(bannerkeys.eventUrl, '');

/** The page for each word in a URL. The first match counts. */
const PAGES = [
  ['search', 'SLP'],
  ['/fragrance/', 'SLP'],
  ['advanced', 'L2L3Dept'],
  ['product-list', 'PLP'],
  ['product', 'PDP'],
  ['appointment', 'Appoinment'],
  ['stores', 'Store'],
  ['myorders', 'MyOrders'],
  ['/brand/', 'Brands'],
] as const;

/** Where a tap in a banner leads. */
export interface BannerLink {
  page: (typeof PAGES)[number][1];
  url: string;
  query: '?limit=0,24';
  /** The URL is a path of the back end. */
  isRestURLFound: boolean;
  previousNavigation: 'Home' | '';
}

/** The target of a banner link; undefined when it leads nowhere in the app. */
export function bannerLink(address: string): BannerLink | undefined {
  const page = PAGES.find(([word]) => address.includes(word))?.[1];
  if (!page) return undefined;
  const url = withoutOrigin(address);
  const [, fragrance] = url.includes('/fragrance/') ? url.split('fragrance/') : [];
  return {
    page,
    url: fragrance === undefined ? url : `search#refinementList[attr_fragrance_category][0]=${fragrance}`,
    query: '?limit=0,24',
    isRestURLFound: address.includes('rest'),
    previousNavigation: page === 'PLP' ? 'Home' : '',
  };
}

/** The name of the information page that a URL leads to; undefined if it leads elsewhere. */
export const staticPageOf = (address: string) =>
  address.includes('simple') && !bannerLink(address) ? address.split('=')[1]?.trim() : undefined;
