import { GUEST_CART_MERGE_AGGREGATOR } from '../../api/basket';
import { AGRREGATOR_CART_SECURE_CHECKOUT } from '../../api/checkout';
import { request, unlessMessage } from '../../api/request';
import { cartData } from '../../domain/basket/cart';
import { needed, record } from '../../domain/read';
import { t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import { orElse } from '../../platform/failures';
import { pause } from '../../platform/pause';
import { fetchCartAtShop } from '../../services/basket/atShop';
import { guestCartNumber, isCartExpired } from '../../services/basket/carts';
import { addPendingChange } from '../../services/basket/changes';
import { waitForCodeChange } from '../../services/basket/codes';
import { waitForCartLoad } from '../../services/basket/load';
import { sendPendingChanges } from '../../services/basket/sync';
import { isAnyUnfinished } from '../../services/payments/entries';
import {
  fetchCartData,
  getCartCount,
  getCartId,
  getCartItems,
  getGuestUserCartId,
  getGuestUserCartIdToken,
  guestCartMerged,
  isAdding,
  hasGuestCartMergeFailed,
  isInGuestCart,
} from '../../state/basket/cart';
import { getCheckout, isOrderingInAnyTab, waitForOrder } from '../../state/checkout';
import { currentSession, type Session } from '../../state/login';
import { perSession } from '../../state/session';
import { store, until } from '../../state/store';

/**
 * Whether the basket still shows the guest's cart after the sign-in. Also true while a cart that a store's agent has filled is
 * loading: then only its number is known.
 */
export const isGuestCartShown = () =>
  !!getGuestUserCartId() &&
  (getCartItems().some(isInGuestCart) || getCartId() === getGuestUserCartIdToken()?.id);

/** Whether the customer may have paid for their own cart already: the amount paid would not match the merged cart. */
async function isOwnCartPaid() {
  if (!(await isAnyUnfinished())) return false;
  const { findOwnPayments } = await import('../../services/payments/ledger');
  const { findRequestedOrders } = await import('../../services/payments/requestedOrder');
  const payments = (await findOwnPayments()).filter(
    ({ order, isDenied, result }) => !order && (!isDenied || result?.isPaid),
  );
  // An order that is paid on a page is among the payments, unless the shopper has said that nothing was paid there.
  const requested = (await findRequestedOrders()).filter(({ payment }) => !payment);
  const carts = [...payments, ...requested].map(({ cart }) => cart);
  return carts.length > 0 && carts.includes(`${(await fetchCartAtShop())?.id}`);
}

/** Whether the guest has ordered their cart, and nobody knows yet whether the shop has placed the order. */
async function isGuestCartOrdered() {
  if (!(await isAnyUnfinished())) return false;
  const { findRequestedOrder } = await import('../../services/payments/requestedOrder');
  const isRequested = async () => !!(await findRequestedOrder(getGuestUserCartId()));
  if (!(await isRequested())) return false;
  await (await import('../../services/checkout/lostOrder')).findLostOrder();
  return isRequested();
}

/**
 * Milliseconds that the first load after a sign-in waits for the merge. Then it shows the customer's own cart. The merge
 * request keeps its usual time-out of a minute, and the checkout waits for its end, as for any change to the cart.
 */
const MERGE_WAIT = 10_000;
const mergedCart = unlessMessage(record({ cart: needed(cartData) }));

async function requestMerge(session: Session, isForCheckout: boolean | undefined) {
  const isCheckingOut = getCheckout().isOpen && !isGuestCartShown();
  if (isCheckingOut || (await isOrderingInAnyTab())) return undefined;
  if ((await isGuestCartOrdered()) || (await isOwnCartPaid())) return undefined;
  const endpoint = isForCheckout ? AGRREGATOR_CART_SECURE_CHECKOUT() : GUEST_CART_MERGE_AGGREGATOR();
  const body = { cart_id: await guestCartNumber() };
  return request(endpoint, mergedCart, {
    session,
    method: 'POST',
    body,
    quiet: true,
    ifUnanswered: 'sendAgainUnlessLate', // Two merges at the same time would add the lines twice.
  });
}

/**
 * Loads the cart after a late merge. Customers who were told that the merge had failed may have added the same products
 * again, so an alert asks them to check their bag.
 */
async function showMerged(hadFailed: boolean) {
  const before = getCartCount();
  store.dispatch(fetchCartData());
  if (hadFailed && (await waitForCartLoad()) && getCartCount() > before) showAlert(t('guest_bag_merged'));
}

/** `isLate` is set once a load has gone on without the merge. */
const merging = perSession((): { merge?: ReturnType<typeof merge>; isLate?: boolean } => ({}));

async function merge(isForCheckout: boolean | undefined) {
  const session = currentSession();
  // The shop has to receive the last changes to the guest's cart before it merges that cart.
  if (isGuestCartShown()) await Promise.all([sendPendingChanges(), waitForCodeChange()]);
  await Promise.all([until(() => !isAdding()), waitForOrder()]);
  const ended = requestMerge(session, isForCheckout)
    // When the guest's cart no longer exists, an earlier request has merged it, and the response was lost.
    .catch((failure) => (isCartExpired(failure) ? { cart: undefined } : orElse(undefined)(failure)))
    .then((merged) => {
      if (!merged || session.signal.aborted) return merged;
      const hadFailed = hasGuestCartMergeFailed();
      store.dispatch(guestCartMerged());
      if (merging().isLate) void showMerged(hadFailed);
      return merged;
    });
  // `ended` resolves after the merged cart has begun to load, so that the checkout waits for this load, too.
  addPendingChange(ended.then(() => true));
  return ended;
}

/**
 * Merges the guest's cart into the customer's own, unless one of the two is being ordered or may have been paid. Loads that
 * begin during a merge share it. Resolves to the response, which may hold the merged cart, or to undefined when the carts are
 * not merged yet: at once unless `isAwaited`, otherwise after `MERGE_WAIT` at the latest. A merge that ends later loads the
 * cart again.
 */
export async function mergeGuestCart(isForCheckout: boolean | undefined, isAwaited: boolean) {
  const own = merging();
  if (!own.merge) {
    own.isLate = false;
    own.merge = merge(isForCheckout).finally(() => (own.merge = undefined));
  }
  const merged = isAwaited ? await Promise.race([own.merge, pause(MERGE_WAIT)]) : undefined;
  if (!merged) own.isLate = true;
  return merged;
}
