import { statusOf } from '../../api/call';
import type { Refusal } from '../../domain/checkout/refusals';
import { methodOfCode } from '../../domain/payments/methods';
import { pause } from '../../platform/pause';
import { getCartItems } from '../../state/basket/cart';
import { waitForOrder } from '../../state/checkout';
import { currentSession, type Session } from '../../state/login';
import { perSession, sessionSignal } from '../../state/session';
import { fetchCartAtShop, isGuestCartOpen } from '../basket/atShop';
import { cartKey } from '../basket/carts';
import { checkPaymentPage } from '../payments/earlier';
import { endRequest, paymentsFor, removePayment } from '../payments/ledger';
import { isVisited } from '../payments/pages';
import {
  forgetRequest,
  isBeingOrdered,
  isOrdered,
  findNewerOrder,
  findRequestedOrder,
  findRequestedOrders,
  markUntraceable,
  tellOfUntraceableOrders,
  type RequestedOrder,
} from '../payments/requestedOrder';
import type { PlacedOrder } from '../payments/requests';
import { confirm } from './confirm';
import { forgetCart } from './refusals';
import { SEARCH } from './waits';

// An order may have been placed although the response to its request was lost.

/** The placed order, or why there is none to show. */
export type Outcome = PlacedOrder | Refusal;
export const isPlaced = (outcome: Outcome): outcome is PlacedOrder => 'orderId' in outcome;

const isSameMethod = (one: string | undefined, other: string | undefined) =>
  !methodOfCode(one) || !methodOfCode(other) || methodOfCode(one) === methodOfCode(other);

/**
 * Finds out whether an order was placed. If its cart is open, it was not, unless the shop may still be at work on it. When the
 * cart is gone the request is forgotten, unless the order is found.
 */
async function findOrder(order: RequestedOrder, session = currentSession()): Promise<Outcome> {
  const { owner, cart, email, newest, isUntraceable } = order;
  if (isUntraceable) return { key: 'order_look_for_email', about: 'cart' };
  try {
    const isUnderWay = await isBeingOrdered(cart);
    const isPresent = !!(await fetchCartAtShop(cart, session, SEARCH.timeOut));
    // A former cart of a guest may still be open, too, for example after a change of the market.
    if (isPresent || (session.isGuest && (await isGuestCartOpen(cart)))) {
      if (isUnderWay) return { key: 'order_unknown' };
      await endRequest(order);
      return { key: 'order_not_placed' };
    }
    const purchase = { owner, cart, email };
    const requested = await findRequestedOrder(cart);
    const payment = (await paymentsFor(cart)).find((begun) => begun.url === requested?.payment);
    const { url, method } = payment ?? {};
    if (url && (await isVisited(url))) return { key: 'order_unknown' }; // In another tab, the shopper is still paying.
    // The page may have placed the order while nobody looked at it.
    const end = payment && (await checkPaymentPage(payment));
    if (end !== 'unpaid' && end?.orderId) return { ...purchase, orderId: Number(end.orderId), payment: url };
    const found = await findNewerOrder({ ...order, others: requested?.others }, session);
    if (found) {
      const isPaidWithIt = isSameMethod(method, found.method);
      return { ...purchase, orderId: found.id, payment: isPaidWithIt ? url : undefined };
    }
    // When `newest` is missing, as for every guest, the app can't find the order. Only the shop's e-mail tells about it.
    const mayBePlaced = requested && newest === undefined && !(await isGuestCartOpen(cart));
    // A later search or session finds out. The shop may also be at work on the cart of a guest who has signed in since.
    if (session.signal.aborted || (isUnderWay && !mayBePlaced)) return { key: 'order_unknown' };
    if (!mayBePlaced) {
      if (requested) await forgetRequest(requested);
      return { key: 'basket_expired_text', about: 'cart' };
    }
    if (url) await removePayment(url);
    await markUntraceable(requested);
    return { key: 'order_look_for_email', about: 'cart' };
  } catch (failure) {
    return { key: 'order_unknown', about: statusOf(failure) === 401 ? 'session' : undefined };
  }
}

/**
 * Looks for the order until it is known whether it was placed. If that takes long, the shopper can go on, and the next press
 * looks again.
 */
export async function awaitOutcome(order: RequestedOrder, session: Session) {
  const end = Date.now() + SEARCH.atMost;
  for (;;) {
    const outcome = await findOrder(order, session);
    const isOpen = !isPlaced(outcome) && outcome.key === 'order_unknown' && !outcome.about;
    const mayChange = isOpen && !session.signal.aborted && (await isBeingOrdered(order.cart));
    if (!mayChange || Date.now() >= end) return outcome;
    await pause(SEARCH.pause);
  }
}

async function searchLostOrders() {
  const session = sessionSignal();
  await waitForOrder();
  let isFound = false;
  for (const order of await findRequestedOrders()) {
    if (session.aborted) return undefined;
    const isPresent = order.cart === cartKey();
    const found = await findOrder(order);
    if (session.aborted) return undefined;
    if (isPlaced(found)) await confirm(found);
    else if (found.key === 'order_look_for_email') {
      if (isPresent) forgetCart();
      void tellOfUntraceableOrders();
    } else continue;
    isFound ||= isPresent;
  }
  const isUnknown = !!(await findRequestedOrder());
  // The order may have been confirmed meanwhile: the bag is empty then or, until the confirmation opens, `isOrdered` is true.
  if (isFound || !getCartItems().length || (await isOrdered())) return true;
  return isUnknown ? undefined : false;
}

/**
 * Waits while the present cart is open, but the shop may be placing its order: a product that is added to the cart then would be
 * lost. Resolves with false if that takes too long.
 */
export async function waitForShop() {
  const key = cartKey();
  const end = Date.now() + SEARCH.atMost;
  const isOpen = () => fetchCartAtShop(key, undefined, SEARCH.timeOut).then(Boolean, () => true);
  while ((await isBeingOrdered(key)) && (await isOpen())) {
    if (Date.now() >= end) return false;
    await pause(SEARCH.pause);
  }
  return true;
}

const running = perSession((): { search?: ReturnType<typeof searchLostOrders> } => ({}));

/**
 * Looks for orders that were placed although the response was lost, and shows them to the shopper. Resolves with whether the
 * present cart has become an order; undefined as long as nobody knows. At the start of the app, `resume` and the load of the
 * cart both call this: they share one search, and one alert.
 */
export function findLostOrder() {
  const own = running();
  return (own.search ??= searchLostOrders().finally(() => {
    own.search = undefined;
  }));
}
