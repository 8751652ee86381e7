import { either, matching, missing, type Shape } from './shapes';

/**
 * The requests by which a feature changes something or pays, as the shop expects them. A row is the method and the path as
 * they are sent, and who sends what:
 *
 *     'POST rest/V1/guest-carts/{maskedId}/items': byGuest({ cart_item: { sku: text, qty: number } }),
 *
 * A path of the gateway stands there without the gateway's address, that of another service as a whole, with its first "/".
 * The `{parts}` are those below. If several rows match a path, the first counts. A record has exactly the fields that the row
 * names; where the shop's whole record isn't known, `having` lets others pass. Where the app sends something else on purpose,
 * the row says why.
 */
export type Requests = Record<`${'GET' | 'POST' | 'PUT' | 'DELETE'} ${string}`, Shape>;

const id = '(?!\\d+(?:/|$))[^/]+';
/** The variable parts of paths. */
export const PARTS: Partial<Record<string, string>> = {
  maskedId: id,
  number: '\\d+',
  text: '[^/]+',
  session: id,
  store: '[a-z]{3}_(?:en|ar)',
  language: '(?:en|ar)',
};

/** The id by which guests name their carts. */
export const maskedId = matching(RegExp(`^${id}$`), 'a masked id');
const session = matching(RegExp(`^Bearer ${id}$`), 'the token of a session');

const empty = either(missing, {});

export const request = (authorization: Shape, body: Shape = empty, query: Shape = {}): Shape => ({
  authorization,
  query,
  body,
});
export const byGuest = (body?: Shape) => request(missing, body);
export const byCustomer = (body?: Shape) => request(session, body);
