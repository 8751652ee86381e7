import { i18n, type Language } from '../i18n';
import { getGatewayMarket } from '../state/market';
import { getSelectedCountry } from '../state/selection';
import type { Endpoint } from './call';
import { getBaseURL } from './environments';

export type Id = string | number;

interface ReadyMade {
  text: string;
}

/** A value that already is a path or a query and goes into the address unchanged. */
export const asIs = (text: string): ReadyMade => ({ text });

function written(value: Id | ReadyMade) {
  if (typeof value === 'object') return value.text;
  return encodeURIComponent(value)
    .replace(/%(40|3A|2C)/g, decodeURIComponent) // "@", ":" and "," mean nothing special
    .replace(/^\.\.?$/, '$&%20'); // a lone ".." would climb up the path
}

/** An address of an outside service. Values are encoded here, so what a shopper typed stays in its place. */
export const address = (texts: TemplateStringsArray, ...values: (Id | ReadyMade)[]) =>
  String.raw({ raw: texts }, ...values.map(written));

/** An endpoint of the commerce gateway. */
export const gateway = (texts: TemplateStringsArray, ...values: (Id | ReadyMade)[]): Endpoint => ({
  url: getBaseURL() + address(texts, ...values),
});

export type Query = Record<string, Id | Id[] | undefined>;

/** The text of a query. A key with several values stands several times, one without a value not at all. */
export const query = (keys: Query) =>
  asIs(
    Object.entries(keys)
      .flatMap(([key, values]) => [values ?? []].flat().map((value) => address`${key}=${value}`))
      .join('&'),
  );

/** The commerce back end's way to ask for the records whose field has a value. */
export const matching = (field: string, value: Id, condition: 'eq' | 'in' = 'eq') => {
  const filter = 'searchCriteria[filter_groups][0][filters][0]';
  return asIs(
    address`${asIs(filter)}[field]=${field}&${asIs(filter)}[value]=${value}&${asIs(filter)}[condition_type]=${condition}`,
  );
};

// Some store views go by the gateway's code of the market, others by the selected one.
export const marketView = () => `${getGatewayMarket()}_${i18n.locale}`;
export const countryView = () => `${getSelectedCountry()}_${i18n.locale}`;

/** A guest's cart has an address of its own, a signed-in shopper's is known by the token. */
export const cart = (isGuest: boolean, cartId: Id) =>
  asIs(isGuest ? address`guest-carts/${cartId}` : 'carts/mine');

// Content pages: made of blocks, or of HTML

export const blockPage = (language: Language, page: string) =>
  gateway`${language}/rest/v1/page/advanced?url=${page}`;
export const htmlPage = (language: Language, page: string) =>
  gateway`${language}/rest/v1/page/simple?url=${page}`;
/** What a ready-made path leads to: one from a link, from a listing or from the market's configuration. */
export const atPath = (language: Language, path: string) => gateway`${language}${asIs(path)}`;
