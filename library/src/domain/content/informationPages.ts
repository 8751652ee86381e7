import { isSameOrigin } from '../links/outsideLinks';
import type { Destination } from '../routes';

/** The keys of information pages, each with the dictionary key of its heading. */
const HEADINGS = {
  'about-us': 'about_us',
  'delivery-information': 'delivery_information',
  faqs: 'faq',
  help: 'help',
  'privacy-policy': 'privacy_policy',
  'returns-refunds': 'refund_return',
  'tabby-faqs': 'tabby-faqs',
  'terms-and-conditions': 'App_terms_condition',
  'terms-and-conditions-of-sale': 'terms_conditions_sale',
  'terms-and-conditions-sale': 'terms_conditions_sale',
  'terms-conditions-sale': 'terms_conditions_sale',
  'website-terms-and-conditions': 'App_terms_condition',
  'website-terms-conditions': 'App_terms_condition',
} as const;

const isKnown = (page: string): page is keyof typeof HEADINGS => Object.hasOwn(HEADINGS, page);

/** Titles that the editors write in another way than the app. "Help" is compared with the page's `name`, not its title. */
const TITLES = [
  ['Terms and Conditions of Sale', 'terms_conditions_sale'],
  ['FAQS', 'faq'],
  ['Help', 'help'],
  ['Website Terms & Conditions', 'App_terms_condition'],
  ['Privacy Policy', 'privacy_policy'],
  ['About Us', 'about_us'],
] as const;

/**
 * The dictionary key of a page's heading. It depends on the page's title, or on the key of the page if there is no title.
 * Undefined if the title itself is the heading.
 */
export function headingOf(page: string, { title = '', name = '' }: { title?: string; name?: string } = {}) {
  const known = TITLES.find(([text]) => text === (text === 'Help' ? name : title));
  if (known) return known[1];
  return !title && isKnown(page) ? HEADINGS[page] : undefined;
}

/** What a tap on a link in an information page opens. */
type PageLink =
  | ({ to: 'screen' } & Destination)
  | { to: 'sizeGuide' }
  | { to: 'phone'; number: string }
  /** A web page or an e-mail. */
  | { to: 'outside'; url: string };

const SCREENS: Partial<Record<string, Destination>> = {
  contact: { route: 'ContactUsPage' },
  'returns-refunds': { route: 'ReturnsRefunds' },
  'store-finder': { route: 'FindStorePage' },
};

/** The link's target by the last part of its path. Undefined for links that open nothing, such as "#delivery". */
export function pageLink(
  href: string,
  { shopAddresses, isGuest }: { shopAddresses: string[]; isGuest: boolean },
): PageLink | undefined {
  const link = href.trim().replace(/^(\/\/|(?=www\.))/i, 'https://');
  const [, scheme] = /^([a-z][a-z\d+.-]*):/i.exec(link) ?? [];
  if (/^tel$/i.test(scheme)) return { to: 'phone', number: link.slice('tel:'.length) };
  if (/^mailto$/i.test(scheme)) return { to: 'outside', url: link };
  if (scheme ? !/^https?$/i.test(scheme) : /^(#|$)/.test(link)) return undefined;

  const [shop = ''] = shopAddresses;
  const url = scheme ? link : `${shop.replace(/\/$/, '')}/${link.replace(/^\/+/, '')}`;
  const outside = { to: 'outside', url } as const;
  if (!shopAddresses.some((address) => isSameOrigin(address, url))) return outside;

  const path = url.replace(/[?#].*$/, '').split('/');
  const page = path.slice(3).filter(Boolean).at(-1)?.toLowerCase() ?? '';
  if (page === 'size-guide-view') return { to: 'sizeGuide' };
  if (page === 'login') return { to: 'screen', route: isGuest ? 'Login' : 'MyOrders' };
  const screen = SCREENS[page];
  if (screen) return { to: 'screen', ...screen };
  return isKnown(page) ? { to: 'screen', route: 'StaticPages', params: { URI: page } } : outside;
}
