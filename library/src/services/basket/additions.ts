import { orElse } from '../../platform/failures';
import { getCartItems, hasCartLoaded, lineOf, unitsOf } from '../../state/basket/cart';
import type { Session } from '../../state/login';
import { requestCart, waitForCartUpdate, unlessGone } from './atShop';
import { cartId } from './carts';

// When the response to an addition is lost, the number of units in the cart shows whether they were added.

/** Milliseconds that an addition waits for the cart from the shop. */
const TIME_OUT = 10_000;

/**
 * How many units of a product the shopper has put into the cart. Until the cart has loaded, the shop is asked: the stored cart
 * lacks the last units if the app was closed before their response came.
 */
export async function fetchUnitsInCart(sku: string, session: Session) {
  if (hasCartLoaded()) return unitsOf(sku)();
  const atShop = await requestCart(session, { timeOut: TIME_OUT }).catch(orElse(undefined));
  return atShop ? (lineOf(sku, atShop.items)?.qty ?? 0) : unitsOf(sku)();
}

/** How many units of the product the cart holds without an addition and with it. */
interface Addition {
  before: number;
  total: number;
}

/** Additions without a response, by cart and SKU. */
const unanswered = new Map<string, Addition>();

const keyOf = (sku: string, cart: number | string) => `${cart} ${sku}`;

export const rememberAddition = (sku: string, cart: number | string, addition: Addition) =>
  unanswered.set(keyOf(sku, cart), addition);
export const forgetAddition = (sku: string, session: Session) =>
  unanswered.delete(keyOf(sku, cartId(session)));

/** Forgets the additions whose units the basket shows: a shopper who adds such a product again wants more of it. */
export function forgetShownAdditions() {
  for (const { sku } of getCartItems()) {
    const key = keyOf(sku, cartId());
    if (unanswered.get(key)?.total === lineOf(sku)?.qty) unanswered.delete(key);
  }
}

/**
 * The line to which an addition without a response was made after all, and its number of units before that; undefined if there
 * is none.
 */
export async function findAddition(sku: string, session: Session) {
  const addition = unanswered.get(keyOf(sku, cartId(session)));
  if (!addition) return undefined;
  await waitForCartUpdate(session);
  const cart = await unlessGone(requestCart(session, { timeOut: TIME_OUT }));
  const line = lineOf(sku, cart?.items ?? []);
  return line?.qty === addition.total ? { line, before: addition.before } : undefined;
}
