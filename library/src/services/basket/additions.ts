import { orElse } from '../../platform/failures';
import { getCartItems, hasCartLoaded, unitsOf } from '../../state/basket/cart';
import type { Session } from '../../state/login';
import { requestCart, shopCatchesUp, unlessGone } from './atShop';
import { cartId } from './carts';

// Nobody knows whether units were added when the answer was lost. How many the cart holds by then shows it.

export const lineOf = (sku: string, lines = getCartItems()) => lines.find((line) => line.sku === sku);

/** Milliseconds that an addition waits for what the cart holds. */
const PATIENCE = 10_000;

/** How many units the cart holds. The app may have been closed before it heard of the last ones. */
export async function unitsHeld(sku: string, session: Session) {
  if (hasCartLoaded()) return unitsOf(sku)();
  const atShop = await requestCart(session, { timeOut: PATIENCE }).catch(orElse(undefined));
  return atShop ? (lineOf(sku, atShop.items)?.qty ?? 0) : unitsOf(sku)();
}

/** How many units the cart holds if it has got those whose addition was not answered, by cart and SKU. */
const expected = new Map<string, number>();

const keyOf = (sku: string, cart: number | string) => `${cart} ${sku}`;

export const additionUnanswered = (sku: string, cart: number | string, units: number) =>
  expected.set(keyOf(sku, cart), units);
export const forgetAddition = (sku: string, session: Session) => expected.delete(keyOf(sku, cartId(session)));

/** The line that has got the units of an addition without an answer; undefined if there is none. */
export async function findAddition(sku: string, session: Session) {
  const units = expected.get(keyOf(sku, cartId(session)));
  if (units === undefined) return undefined;
  await shopCatchesUp(session);
  const cart = await unlessGone(requestCart(session, { timeOut: PATIENCE }));
  const line = lineOf(sku, cart?.items ?? []);
  return line?.qty === units ? line : undefined;
}
