import { GUEST_CART_MERGE_AGGREGATOR } from '../../api/basket';
import { AGRREGATOR_CART_SECURE_CHECKOUT } from '../../api/checkout';
import { request, unlessMessage } from '../../api/request';
import { cartData } from '../../domain/basket/cart';
import { needed, record } from '../../domain/read';
import { orElse } from '../../platform/failures';
import { cartAtShop } from '../../services/basket/atShop';
import { guestCartNumber, isCartExpired } from '../../services/basket/carts';
import { keepChange } from '../../services/basket/changes';
import { codeAnswered } from '../../services/basket/codes';
import { changesAnswered } from '../../services/basket/settle';
import { isAnyUnfinished } from '../../services/payments/entries';
import {
  getCartId,
  getCartItems,
  getGuestUserCartId,
  getGuestUserCartIdToken,
  guestCartMerged,
  isAdding,
  isGuestCartLeft,
  isInGuestCart,
} from '../../state/basket/cart';
import { getCheckout, isOrderedInAnyTab, orderEnded } from '../../state/checkout';
import { currentSession, type Session } from '../../state/login';
import { perSession } from '../../state/session';
import { store, until } from '../../state/store';

/** Whether a customer still sees the bag that they have filled as a guest, or waits for one that an agent has filled. */
export const isGuestCartShown = () =>
  !!getGuestUserCartId() &&
  (getCartItems().some(isInGuestCart) || getCartId() === getGuestUserCartIdToken()?.id);

/** Whether the customer may have paid for their own cart: what was paid would not fit the merged one. */
async function isOwnCartPaid() {
  if (!(await isAnyUnfinished())) return false;
  const { paymentsBegun } = await import('../../services/payments/ledger');
  const { requestedOrders } = await import('../../services/payments/requestedOrder');
  const payments = (await paymentsBegun()).filter(({ order, isDenied }) => !order && !isDenied);
  const carts = [...payments, ...(await requestedOrders())].map(({ cart }) => cart);
  return carts.length > 0 && carts.includes(`${(await cartAtShop())?.id}`);
}

/** Milliseconds that customers wait for a merge, after the sign-in and on the way to the checkout. */
export const PATIENCE = 10_000;
const mergedCart = unlessMessage(record({ cart: needed(cartData) }));

async function requestMerge(session: Session, isForCheckout: boolean | undefined) {
  const isCheckingOut = getCheckout().isOpen && !isGuestCartShown();
  if (isCheckingOut || (await isOrderedInAnyTab()) || (await isOwnCartPaid())) return undefined;
  const endpoint = isForCheckout ? AGRREGATOR_CART_SECURE_CHECKOUT() : GUEST_CART_MERGE_AGGREGATOR();
  const body = { cart_id: await guestCartNumber() };
  return request(endpoint, mergedCart, {
    session,
    method: 'POST',
    body,
    quiet: true,
    timeOut: PATIENCE,
    ifUnanswered: 'sendAgainUnlessLate', // Two merges at work both add the lines.
  });
}

async function merge(isForCheckout: boolean | undefined) {
  const session = currentSession();
  // What the guest has changed or added before goes into their own cart first.
  if (isGuestCartShown()) await Promise.all([changesAnswered(), codeAnswered()]);
  await Promise.all([until(() => !isAdding()), orderEnded()]);
  const answer = requestMerge(session, isForCheckout).catch((failure) =>
    // When its cart is gone, an earlier try has merged it, and the response was lost.
    isCartExpired(failure) ? { cart: undefined } : orElse(undefined)(failure),
  );
  keepChange(answer.then(() => true));
  const merged = await answer;
  const wasLeft = isGuestCartLeft();
  if (merged && !session.signal.aborted) store.dispatch(guestCartMerged());
  return merged && { ...merged, wasLeft };
}

const merging = perSession((): { merge?: ReturnType<typeof merge> } => ({}));

/**
 * Merges what a shopper chose as a guest into their own cart, unless that is being ordered. Resolves to the response, which
 * may hold the merged cart, or to undefined when the carts are still apart. Loads that come meanwhile share the merge.
 */
export function mergeGuestCart(isForCheckout: boolean | undefined) {
  const own = merging();
  return (own.merge ??= merge(isForCheckout).finally(() => (own.merge = undefined)));
}
