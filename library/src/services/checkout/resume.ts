import { t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import { orElse } from '../../platform/failures';
import { pause } from '../../platform/pause';
import { onRetry } from '../../platform/retry';
import { untilConfirmed } from '../../platform/unconfirmed';
import {
  getCheckout,
  isOrderingInAnyTab,
  waitForOrder,
  refusalChanged,
  whenCheckoutIdle,
  whileOrdering,
} from '../../state/checkout';
import { currentSession, type Session } from '../../state/login';
import { perSession } from '../../state/session';
import { store } from '../../state/store';
import { fetchCartAtShop } from '../basket/atShop';
import { cartKey } from '../basket/carts';
import { fetchAgreementAtShop } from '../payments/agreement';
import { checkPaymentPages, refreshEarlierPayments, placePaidOrder } from '../payments/earlier';
import { isAnyUnfinished } from '../payments/entries';
import { findOwnPayments, takeOverPayments } from '../payments/ledger';
import { askShopperAboutPage, visitAgain } from '../payments/pay';
import {
  forgetRequest,
  findRequestedOrders,
  isBeingOrdered,
  takeOverOrders,
  findUnconfirmedOrder,
} from '../payments/requestedOrder';
import { PaidCartChanged } from '../payments/requests';
import { showFailure } from '../showFailure';
import { confirm } from './confirm';
import { findLostOrder, waitForShop } from './lostOrder';
import { paidBagChangedText } from './refusals';
import { syncCheckout } from './sync';

const running = perSession(
  (): { end?: Promise<boolean>; isToldOfChange?: boolean; cancelRetry?: () => void } => ({}),
);

async function orderWhatWasPaid(session: Session) {
  try {
    return await whileOrdering(() => placePaidOrder(session));
  } catch (failure) {
    const own = running(session.signal);
    // The next press of the order button uses the payment for the bag as it is now.
    if (failure instanceof PaidCartChanged && !own.isToldOfChange) {
      own.isToldOfChange = true;
      store.dispatch(refusalChanged({ key: 'payment_made' }));
      showAlert(paidBagChangedText());
    }
    return undefined;
  }
}

async function finish({ checksPages, ...options }: { checksPages?: boolean; isLater?: boolean }) {
  const { signal } = currentSession();
  if (!(await findOwnPayments()).length) return false;
  await checkPaymentPages(checksPages);
  const { paid, open } = await refreshEarlierPayments();
  if (!paid.length) {
    const isNoticeOutdated = !open && getCheckout().refusal?.key === 'payment_page_left';
    if (isNoticeOutdated) store.dispatch(refusalChanged({ key: 'order_not_placed' }));
    return false;
  }
  // An order may have been placed with one of these payments.
  const carts = (await findRequestedOrders()).map(({ cart }) => cart);
  if (paid.some(({ cart, result }) => !result?.orderId && carts.includes(cart))) await findLostOrder();
  // An order and a step of the checkout must not run at the same time: both set the cart's payment method.
  const order = await whenCheckoutIdle(() => {
    if (signal.aborted) return undefined; // The next session looks for its own payments.
    return untilConfirmed(async () => {
      const placed = await orderWhatWasPaid(currentSession());
      if (placed) await confirm(placed, options);
      return placed;
    });
  });
  if (!order && !signal.aborted && getCheckout().isOpen) await syncCheckout();
  return !!order;
}

/** Places and shows the order for a payment that was made although the shopper had left its page, or the app. */
export function finishPayment(options = {}) {
  const own = running();
  return (own.end ??= finish(options).finally(() => (own.end = undefined)));
}

/**
 * Checks unfinished payments and orders up to three more times: a bank may need some minutes to confirm a payment, and the shop
 * to place an order. What is still unfinished then is checked again when the network is back after a failure. Ends with the
 * session: the next one begins its own checks.
 */
export async function watchPurchase(options = {}) {
  const { signal } = currentSession();
  for (const seconds of [10, 30, 90]) {
    if (!(await isAnyUnfinished())) return;
    await pause(seconds * 1000);
    if (signal.aborted) return;
    if (!(await finishPayment(options))) await findLostOrder();
  }
  const own = running(signal);
  own.cancelRetry?.();
  own.cancelRetry = onRetry(() => {
    if (!signal.aborted) void watchPurchase();
  });
}

/** Continues what was interrupted when the app or the session was left. */
export async function resume() {
  const placed = await findUnconfirmedOrder();
  if (placed) await confirm(placed);
  // A payment from before the start may have ended while its page was not loaded.
  const options = { checksPages: true };
  if (!(await finishPayment(options))) await findLostOrder();
  void watchPurchase(options);
}

/**
 * To be called before a guest's bag becomes a customer's. If the bag has been paid, its order is placed first, and the
 * confirmation opens after the sign-in.
 */
export async function finishAsGuest() {
  await waitForOrder();
  if (await isOrderingInAnyTab()) return; // Another tab orders it.
  if (!(await finishPayment({ isLater: true }))) await findLostOrder();
  // A bag that is still open was not ordered, unless the shop is still at work on it. It is about to be merged into the
  // customer's: no late request can order it then.
  for (const order of await findRequestedOrders())
    if (!(await isBeingOrdered(order.cart)) && (await fetchCartAtShop(order.cart)))
      await forgetRequest(order);
  if (getCheckout().isOrdering) await finishAsGuest(); // The button was pressed again meanwhile.
}

/**
 * Resolves with whether products may be added to the bag. If it has been paid, its order is placed first. If the shopper has
 * left a payment page on which it may still be paid, they are asked about that.
 */
export async function mayBagGrow(): Promise<boolean> {
  if (!(await waitForShop())) {
    showAlert(t('order_unknown'));
    return false;
  }
  await finishPayment();
  const { paid, open } = await refreshEarlierPayments();
  if (paid.some(({ cart }) => cart === cartKey())) {
    showAlert(t('payment_made'));
    return false;
  }
  if (!open) return true;
  // If the payment is made meanwhile, its order waits until the shopper has answered.
  const answer = await whileOrdering(async () => {
    const atShop = await fetchAgreementAtShop(currentSession()).catch(orElse(undefined));
    const chosen = await askShopperAboutPage(open, atShop);
    // The payment may have ended in another tab.
    const isOpen = chosen === 'goes back' && !!(await refreshEarlierPayments()).open;
    if (isOpen) await visitAgain(open).catch(showFailure);
    return chosen;
  });
  return answer === 'goes back' ? mayBagGrow() : !answer; // `undefined`: they say that they have not paid there.
}

/** Makes the guest's unfinished orders and payments the customer's. */
export async function takeOver() {
  await takeOverOrders();
  await takeOverPayments();
}
