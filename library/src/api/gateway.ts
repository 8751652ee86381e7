import { i18n, type Language } from '../i18n';
import { getGatewayMarket } from '../state/market';
import { getSelectedCountry } from '../state/selection';
import type { Endpoint } from './call';
import { getBaseURL } from './environments';

export type Id = string | number;

interface ReadyMade {
  text: string;
}

/** Marks a string that already is a path or a query: it is not encoded again. */
export const asIs = (text: string): ReadyMade => ({ text });

/** The folders "." and "..", as URLs may spell them. */
const DOTS = /(^|[/\\])(\.|%2e){1,2}(?=[/\\?#]|$)/gi;

function encode(value: Id | ReadyMade) {
  const text =
    typeof value === 'object'
      ? value.text
      : encodeURIComponent(value).replace(/%(40|3A|2C)/g, decodeURIComponent); // "@", ":" and "," need no encoding
  return text.replace(DOTS, '$&%20'); // otherwise ".." leads to another endpoint
}

/** Builds the URL of an outside service, or a part of any URL, with encoded values. */
export const urlPart = (texts: TemplateStringsArray, ...values: (Id | ReadyMade)[]) =>
  String.raw({ raw: texts }, ...values.map(encode));

/** Builds an endpoint of the commerce gateway, with encoded values. */
export const gateway = (texts: TemplateStringsArray, ...values: (Id | ReadyMade)[]): Endpoint => ({
  url: getBaseURL() + urlPart(texts, ...values),
});

export type Query = Record<string, Id | Id[] | undefined>;

/** Builds a query string. An array repeats its key, an undefined value leaves the key out. */
export const query = (keys: Query) =>
  asIs(
    Object.entries(keys)
      .flatMap(([key, values]) => [values ?? []].flat().map((value) => urlPart`${key}=${value}`))
      .join('&'),
  );

/** A search filter of the commerce back end: the records whose field has this value. */
export const matching = (field: string, value: Id, condition: 'eq' | 'in' = 'eq') => {
  const filter = 'searchCriteria[filter_groups][0][filters][0]';
  return asIs(
    urlPart`${asIs(filter)}[field]=${field}&${asIs(filter)}[value]=${value}&${asIs(filter)}[condition_type]=${condition}`,
  );
};

// Some endpoints name the store view with the gateway's code of the market, others with the app's own code.
export const getGatewayStoreView = () => `${getGatewayMarket()}_${i18n.locale}`;
export const getSelectedStoreView = () => `${getSelectedCountry()}_${i18n.locale}`;

/** A guest's cart has its id in the path, a customer's is found by their token. */
export const cartPath = (isGuest: boolean, cartId: Id) =>
  asIs(isGuest ? urlPart`guest-carts/${cartId}` : 'carts/mine');

// Content pages: made of blocks, or of HTML

export const blockPage = (language: Language, page: string) =>
  gateway`${language}/rest/v1/page/advanced?url=${page}`;
export const htmlPage = (language: Language, page: string) =>
  gateway`${language}/rest/v1/page/simple?url=${page}`;
/** The endpoint of a ready-made path from a link, a listing or the market's configuration. */
export const atPath = (language: Language, path: string) => gateway`${language}${asIs(path)}`;
