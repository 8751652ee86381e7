import { GET_APPLIED_NEW_RULES } from '../../api/basket';
import { statusOf } from '../../api/call';
import { HttpFailure } from '../../api/http';
import { callCart } from '../../api/request';
import { saysCartIsGone } from '../../domain/basket/cart';
import type { Refusal } from '../../domain/checkout/refusals';
import { always, flag, number } from '../../domain/read';
import { showAlert } from '../../platform/dialogs';
import { getCartItems } from '../../state/basket/cart';
import { orderEnded } from '../../state/checkout';
import { cartName } from '../basket/carts';
import { confirm } from './confirm';
import { forgetCart, refusalText } from './refusals';
import { forgetRequest, newestOrder, requestedOrder, type RequestedOrder } from './requestedOrder';

// An order may have been placed although its answer was lost.

const cart = always({ id: number, is_active: flag });

async function isCartOpen() {
  try {
    const { id, is_active } = await callCart(
      () => GET_APPLIED_NEW_RULES(true),
      () => GET_APPLIED_NEW_RULES(false),
      cart,
      { quiet: true },
    );
    // A customer may have begun another cart on another device. Guests' carts have a text as their id.
    const known = Number(cartName());
    return is_active !== false && (!id || !known || id === known);
  } catch (failure) {
    const isGone = failure instanceof HttpFailure && saysCartIsGone(failure.response?.data);
    if (isGone || statusOf(failure) === 404) return false;
    throw failure;
  }
}

/** The number of the placed order, or why there is none to show. */
export type Outcome = number | Refusal;

/** Finds out whether a requested order was placed. As long as its cart is open, it was not. */
export async function findOrder({ newest }: RequestedOrder): Promise<Outcome> {
  try {
    if (await isCartOpen()) return { key: 'order_not_placed' };
    const found = newest === undefined ? undefined : await newestOrder();
    return found && found.id !== newest ? found.id : { key: 'order_look_for_email', about: 'cart' };
  } catch {
    return { key: 'order_unknown' };
  }
}

async function searchLostOrder() {
  await orderEnded();
  if (!getCartItems().length) return true; // Its confirmation has been opened meanwhile.
  const order = await requestedOrder();
  const found = order && (await findOrder(order));
  if (typeof found === 'number') await confirm(found);
  else if (found?.about === 'cart') {
    await forgetRequest();
    forgetCart();
    showAlert(refusalText(found));
  } else return false;
  return true;
}

let search: Promise<boolean> | undefined;

/**
 * For when the cart no longer exists: resolves with true when it has become an order, which the shopper is shown. At the
 * start, the interrupted order and the load of the cart both call it: they share one search, and one alert.
 */
export const findLostOrder = () =>
  (search ??= searchLostOrder().finally(() => {
    search = undefined;
  }));
