import { GUEST_CART_MERGE_AGGREGATOR } from '../../api/basket';
import { AGRREGATOR_CART_SECURE_CHECKOUT } from '../../api/checkout';
import { request, unlessMessage } from '../../api/request';
import { cartData } from '../../domain/basket/cart';
import { needed, record } from '../../domain/read';
import { t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import { orElse } from '../../platform/failures';
import { pause } from '../../platform/pause';
import { cartAtShop } from '../../services/basket/atShop';
import { guestCartNumber, isCartExpired } from '../../services/basket/carts';
import { keepChange } from '../../services/basket/changes';
import { codeAnswered } from '../../services/basket/codes';
import { awaitCartLoad } from '../../services/basket/load';
import { changesAnswered } from '../../services/basket/settle';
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

/**
 * Milliseconds after the sign-in until the customer's own bag is shown without the merge. The request keeps its minute, and the
 * way to the checkout waits for it as for any change of the bag.
 */
const PATIENCE = 10_000;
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
    ifUnanswered: 'sendAgainUnlessLate', // Two merges at work both add the lines.
  });
}

/** Loads what the guest's cart has added. Who has read that it could not may have added the same by hand since. */
async function showMerged(wasLeft: boolean) {
  const before = getCartCount();
  store.dispatch(fetchCartData());
  if (wasLeft && (await awaitCartLoad()) && getCartCount() > before) showAlert(t('guest_bag_merged'));
}

/** `isLate` is set once a load has gone on without the merge. */
const merging = perSession((): { merge?: ReturnType<typeof merge>; isLate?: boolean } => ({}));

async function merge(isForCheckout: boolean | undefined) {
  const session = currentSession();
  // What the guest has changed or added before goes into their own cart first.
  if (isGuestCartShown()) await Promise.all([changesAnswered(), codeAnswered()]);
  await Promise.all([until(() => !isAdding()), orderEnded()]);
  const ended = requestMerge(session, isForCheckout)
    // When its cart is gone, an earlier try has merged it, and the response was lost.
    .catch((failure) => (isCartExpired(failure) ? { cart: undefined } : orElse(undefined)(failure)))
    .then((merged) => {
      if (!merged || session.signal.aborted) return merged;
      const wasLeft = isGuestCartLeft();
      store.dispatch(guestCartMerged());
      if (merging().isLate) void showMerged(wasLeft);
      return merged;
    });
  // The change ends after the load of the merged cart has begun, so that the checkout waits for that, too.
  keepChange(ended.then(() => true));
  return ended;
}

/**
 * Merges what a shopper chose as a guest into their own cart, unless that is being ordered. Loads that come meanwhile share the
 * merge. Resolves to the response, which may hold the merged cart, or to undefined when the carts are still apart: at once
 * unless `isAwaited`, and at the latest after `PATIENCE`. A merge that ends later loads the cart anew.
 */
export async function mergeGuestCart(isForCheckout: boolean | undefined, isAwaited: boolean) {
  const own = merging();
  if (!own.merge) {
    own.isLate = false;
    own.merge = merge(isForCheckout).finally(() => (own.merge = undefined));
  }
  const merged = isAwaited ? await Promise.race([own.merge, pause(PATIENCE)]) : undefined;
  if (!merged) own.isLate = true;
  return merged;
}
