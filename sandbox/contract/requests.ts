import { either, matching, missing, type Shape } from './shapes';

/**
 * What each request that changes something or pays has to look like. A row has the method and the path as the app sends them,
 * then who sends the request, and its body:
 *
 *     'POST rest/V1/guest-carts/{maskedId}/items': byGuest({ cart_item: { sku: text, qty: number } }),
 *
 * Paths of the gateway are written without the gateway's address, paths of other services in full, with the first "/".
 * `PARTS` below explains the `{parts}`. If several rows match a path, the first counts. A record must have exactly the
 * fields that the row names. `recordWith` also allows others, for records that are not fully known. Where the app sends
 * something else on purpose, a comment on the row says why.
 */
export type Requests = Record<`${'GET' | 'POST' | 'PUT' | 'DELETE'} ${string}`, Shape>;

const id = '(?!\\d+(?:/|$))[^/]+';
/** The variable parts of paths, as regular expressions. */
export const PARTS: Partial<Record<string, string>> = {
  maskedId: id,
  number: '\\d+',
  text: '[^/]+',
  session: id,
  store: '[a-z]{3}_(?:en|ar)',
  language: '(?:en|ar)',
};

/** The id that guests send for their carts. */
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
