import { MARKET_CONFIG, type MarketCode } from '../markets';
import type { Destination } from '../routes';
import { decodedValue, productListPathOf } from './links';

/** One navigation step of a link from outside the app. */
export type LinkStep =
  | ({ to: 'screen' } & Destination)
  | { to: 'browser'; url: string }
  /** A web URL whose screen the back end knows. */
  | { to: 'lookUp'; path: string }
  /** A cart that a store's agent has filled: in the selected market, or in another one (`marketOfSharedCart`). */
  | { to: 'sharedCart' | 'marketOfSharedCart'; link: string; market: MarketCode };

export interface WebShop {
  market: MarketCode;
  /** Its base URL. */
  address: string;
  /** The code that links to this shop contain, at any position. */
  site: string;
}

/** The brand's own links, and the state of the app when a link opens it. */
export interface LinkContext {
  /** The URL schemes of campaign links, in lower case: "mirelzove". */
  schemes: string[];
  webShops: WebShop[];
  market: string;
  remoteMarketingURL?: string | string[];
  isSignedIn: boolean;
  /** The page from which the shopper was sent to sign in or register. */
  signsInFor?: 'appointment' | 'checkout';
}

export const hostOf = (link: string) => /^[^/]*\/\/([^/?#:]*)/.exec(link)?.[1].toLowerCase() ?? '';

/**
 * Whether both URLs have the same protocol and host. Comparing their beginnings is not enough: "shop.example.evil"
 * starts with "shop.example".
 */
export function isSameOrigin(one: string, other: string) {
  try {
    const [here, there] = [new URL(one), new URL(other)];
    return here.protocol === there.protocol && here.host === there.host;
  } catch {
    return false;
  }
}

/** Whether a string or a list of URLs contains a link. */
const isAmong = (addresses: string | string[], link: string) =>
  [addresses]
    .flat()
    .some((text) => text.includes(link) && isSameOrigin(text.slice(text.indexOf(link)), link));

/** Whether a link's host ends with the market's country code, as ".ae" and ".com.kw" do. */
const isInCountry = (link: string, market: MarketCode) =>
  hostOf(link).endsWith(`.${MARKET_CONFIG[market].code.alpha2.toLowerCase()}`);

const marketOf = (link: string, webShops: WebShop[], byHost = false) =>
  webShops.find(({ market, site }) => link.includes(site) || (byHost && isInCountry(link, market)))?.market;

/** The query's values, without decoding. If a key is repeated, its last value counts. */
const queryOf = (link: string): Partial<Record<string, string>> =>
  Object.fromEntries([...link.matchAll(/[?&]([^=&?#]+)=([^&#]*)/g)].map(([, name, value]) => [name, value]));

const isSharedCart = (link: string) => /smart-agent-cart|resume-cart-from-agent/.test(link);

/** Whether a link comes from the attribution service, or is a campaign link to one of the group's apps. */
const isOfCampaign = (link: string, schemes: string[]) =>
  schemes.includes(link.split(':')[0].toLowerCase()) ||
  /\badj(ust)?\b/.test(hostOf(link)) ||
  Object.keys(queryOf(link)).some((name) => /^adj(ust)?(_|$)/.test(name));

/** The steps of a campaign link: each word found in it adds a screen. */
export function campaignSteps(link: string, { webShops, market, isSignedIn }: LinkContext): LinkStep[] {
  const holds = (word: string) => link.includes(word);
  const { id: own, deep_link = '' } = queryOf(link);
  const id = decodedValue(queryOf(deep_link).id ?? own);
  const steps: LinkStep[] = [];

  if (holds('product?') && id) steps.push({ to: 'screen', route: 'ProductDetailsPage', params: { sku: id } });
  if (holds('listing?') && id)
    steps.push({
      to: 'screen',
      route: 'ProductListPage',
      params: { url: productListPathOf('category', id) },
    });
  if (isSharedCart(link) && marketOf(link, webShops) !== market) return steps;
  if (holds('cart')) steps.push({ to: 'screen', route: 'Basket' });
  if (holds('login')) steps.push({ to: 'screen', route: 'Login' });
  if (holds('myorder') && isSignedIn) steps.push({ to: 'screen', route: 'MyOrders' });
  if (holds('shop')) steps.push({ to: 'screen', route: 'Shop' });
  if (holds('favorites')) steps.push({ to: 'screen', route: 'Favorites' });
  return steps;
}

/**
 * The link of a confirmation e-mail. It is a new object each time the shopper opens the link: after a failure they can try it
 * again.
 */
export interface Confirmation {
  url: string;
}

/** The account activation link from an e-mail leads back to where the shopper was asked to register. */
function activation(url: string, { signsInFor }: LinkContext): LinkStep[] {
  const confirmation = { url };
  if (signsInFor === 'appointment')
    return [{ to: 'screen', route: 'BookAnAppoinment', params: { confirmation, fromPage: 'Discover' } }];
  if (signsInFor === 'checkout')
    return [
      { to: 'screen', route: 'Basket' },
      { to: 'screen', route: 'Login', params: { confirmation, from: 'Checkout' } },
    ];
  return [{ to: 'screen', route: 'LoginDeepLink', params: { confirmation, from: 'Myaccounts' } }];
}

const INFORMATION = [
  'help',
  'privacy-policy',
  'terms-and-conditions-sale',
  'website-terms-and-conditions',
  'delivery-information',
];

/**
 * The checkout of the web shop, and the pages to which a payment provider returns there. Phones pass these links to the app,
 * too: without this rule, a shopper who pays on the website would not return to it, and the order could stay unplaced.
 */
const WEB_CHECKOUT = /\/(checkout|payment)/;

/** The steps for a link that the phone passes to the app. The first rule that matches decides. */
export function stepsOf(link: string, context: LinkContext): LinkStep[] {
  if (isOfCampaign(link, context.schemes)) return campaignSteps(link, context);
  if (isSharedCart(link)) {
    const market = marketOf(link, context.webShops, true);
    if (!market) return [];
    return [{ to: market === context.market ? 'sharedCart' : 'marketOfSharedCart', link, market }];
  }

  // A query or an anchor is no part of a page's name.
  const [withoutQuery] = link.split(/[?#]/);
  const address = withoutQuery.split('//')[1];
  if (address === undefined) return [];
  const pieces = address.split('/');
  const [, , page, topic] = pieces;

  const isOwn = context.webShops.some(({ address }) => isSameOrigin(address, link));
  if (isAmong(context.remoteMarketingURL ?? [], link)) return [{ to: 'browser', url: link }];
  const isOnlyOnWeb = link.includes('/wishlist/share?') || link.includes('bvaction=rr_submit_review');
  if (isOnlyOnWeb || WEB_CHECKOUT.test(withoutQuery)) return isOwn ? [{ to: 'browser', url: link }] : [];
  if (page === 'user' && topic === 'reset')
    return isOwn
      ? [{ to: 'screen', route: 'ResetPassword', params: { UserIdToken: pieces.slice(3).join('/') } }]
      : [];
  if (page === 'contact') return [{ to: 'screen', route: 'ContactUsPage' }];
  if (INFORMATION.includes(page)) return [{ to: 'screen', route: 'StaticPages', params: { URI: page } }];
  if (page === 'returns-refunds') return [{ to: 'screen', route: 'ReturnsRefunds' }];
  if (topic === 'registrationpassword') return isOwn ? activation(link, context) : [];
  if (page === 'cart') return [];
  if (topic === 'login') return [{ to: 'screen', route: 'LoginDeepLink', params: { from: 'Home' } }];
  const isFrontPage = isOwn && /^[^/]*(\/(en|ar)?)?$/.test(address);
  if (isFrontPage || (pieces.length === 3 && !withoutQuery.includes('.html'))) return [];

  const path = link.slice(Math.max(link.search(/\/en([/?#]|$)/), 0));
  const lookUp: LinkStep = { to: 'lookUp', path };
  return /\/(en|ar)\/$/.test(withoutQuery) ? [{ to: 'screen', route: 'Discover' }, lookUp] : [lookUp];
}

/** The body that identifies a shared cart. */
export function sharedCartOf(link: string): Record<string, string> {
  const [name, value = ''] = link
    .slice(link.indexOf('?') + 1)
    .split('&')[0]
    .split('=');
  return { [name]: value };
}

/** Parts of links that let their holder act for one shopper: reset a password, take over a cart, sign in, end a payment. */
const PERSONAL =
  /reset|registrationpassword|agent-cart|cart-from-agent|wishlist|bvaction|token|signed-in|authorize|checkout|payment/i;

/** The link as it may be sent to outside services: unchanged, or only its protocol and host if it is personal. */
export const reportableLinkOf = (link: string) =>
  PERSONAL.test(link) ? (/^[^/]*\/\/[^/?#]*/.exec(link)?.[0] ?? '') : link;

/** Decodes links that were passed on in an encoded form. */
export const decodeLink = (link: string) =>
  link.replace('%3A%2F%2F', '://').replace('%3F', '?').replace('%3D', '=').replace('%0A', '');
