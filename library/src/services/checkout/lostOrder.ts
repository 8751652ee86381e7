import { statusOf } from '../../api/call';
import type { Refusal } from '../../domain/checkout/refusals';
import { showAlert } from '../../platform/dialogs';
import { getCartItems } from '../../state/basket/cart';
import { orderEnded } from '../../state/checkout';
import { cartAtShop } from '../basket/atShop';
import { cartName } from '../basket/carts';
import { releasePayments } from '../payments/ledger';
import type { PlacedOrder } from '../payments/requests';
import { confirm } from './confirm';
import { forgetCart, refusalText } from './refusals';
import {
  forgetRequest,
  newestOrder,
  requestedOrder,
  requestedOrders,
  type RequestedOrder,
} from './requestedOrder';

// An order may have been placed although its answer was lost.

/** The placed order, or why there is none to show. */
export type Outcome = PlacedOrder | Refusal;
export const isPlaced = (outcome: Outcome): outcome is PlacedOrder => 'orderId' in outcome;

/** Finds out whether a requested order was placed. As long as its cart is open, it was not. */
export async function findOrder({ owner, cart, email, newest }: RequestedOrder): Promise<Outcome> {
  try {
    if (await cartAtShop(cart)) return { key: 'order_not_placed' };
    if (newest === undefined) return { key: 'order_look_for_email', about: 'cart' };
    const found = await newestOrder((await requestedOrder(cart))?.others);
    if (found && found.id > newest) return { orderId: found.id, owner, cart, email };
    await releasePayments(cart);
    return { key: 'basket_expired_text', about: 'cart' };
  } catch (failure) {
    return { key: 'order_unknown', about: statusOf(failure) === 401 ? 'session' : undefined };
  }
}

/** Resolves with whether the present cart has become an order; undefined as long as nobody knows. */
async function searchLostOrders() {
  await orderEnded();
  const isOrdered = !getCartItems().length; // The confirmation has been opened meanwhile.
  let isFound = false;
  for (const order of await requestedOrders()) {
    const isPresent = order.cart === cartName();
    const found = await findOrder(order);
    if (isPlaced(found)) await confirm(found);
    else if (found.about === 'cart') {
      await forgetRequest(order.cart);
      if (found.key === 'basket_expired_text') continue;
      if (isPresent) forgetCart();
      showAlert(refusalText(found));
    } else continue;
    isFound ||= isPresent;
  }
  return isOrdered || isFound || ((await requestedOrder()) ? undefined : false);
}

let search: ReturnType<typeof searchLostOrders> | undefined;

/**
 * For when the cart no longer exists. An order that it has become is shown to the shopper. At the start, the interrupted
 * order and the load of the cart both call it: they share one search, and one alert.
 */
export const findLostOrder = () =>
  (search ??= searchLostOrders().finally(() => {
    search = undefined;
  }));
