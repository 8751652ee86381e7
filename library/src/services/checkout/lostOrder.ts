import { GET_APPLIED_NEW_RULES } from '../../api/basket';
import { call, statusOf } from '../../api/call';
import { HttpFailure } from '../../api/http';
import { saysCartIsGone } from '../../domain/basket/cart';
import type { Refusal } from '../../domain/checkout/refusals';
import { flag, number, record } from '../../domain/read';
import { showAlert } from '../../platform/dialogs';
import { getCartItems } from '../../state/basket/cart';
import { getCheckout } from '../../state/checkout';
import { isGuestUser } from '../../state/login';
import { until } from '../../state/store';
import { cartName } from '../payments/shop';
import { askedOrder, forgetAsking, newestOrder, type Asked } from './asked';
import { confirm } from './confirm';
import { forgetCart, refusalText } from './refuse';
import { session } from './session';

// An order whose answer was lost may stand all the same.

const cart = record({ id: number, is_active: flag });

async function isCartOpen() {
  try {
    const { data } = await call(GET_APPLIED_NEW_RULES(isGuestUser()), { token: session(), quiet: true });
    const { id, is_active } = cart(data) ?? {};
    // A customer may have begun another one elsewhere. Guests know theirs by a name, not by its number.
    const known = Number(cartName());
    return is_active !== false && (!id || !known || id === known);
  } catch (failure) {
    const isGone = failure instanceof HttpFailure && saysCartIsGone(failure.response?.data);
    if (isGone || statusOf(failure) === 404) return false;
    throw failure;
  }
}

/** The number of the order that stands, or why there is none to show. */
export type Outcome = number | Refusal;

/** What became of an order: as long as its cart is open there is none. */
export async function lookFor({ newest }: Asked): Promise<Outcome> {
  try {
    if (await isCartOpen()) return { key: 'order_not_placed' };
    const found = newest === undefined ? undefined : await newestOrder();
    return found && found.id !== newest ? found.id : { key: 'order_look_for_email', about: 'cart' };
  } catch {
    return { key: 'order_unknown' };
  }
}

/** For whoever finds the cart gone: tells whether it has become an order, and shows that to the shopper. */
export async function findLostOrder() {
  await until(() => !getCheckout().isOrdering);
  if (!getCartItems().length) return true; // The shopper has just heard of it.
  const order = await askedOrder();
  const found = order && (await lookFor(order));
  if (typeof found === 'number') await confirm(found);
  else if (found?.about === 'cart') {
    await forgetAsking();
    forgetCart();
    showAlert(refusalText(found));
  } else return false;
  return true;
}
