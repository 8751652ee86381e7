import { isRefusal } from '../../api/call';
import { t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import { pause } from '../../platform/pause';
import { untilConfirmed } from '../../platform/unconfirmed';
import { getCheckout, orderEnded, orderingChanged, settled } from '../../state/checkout';
import { getOwner } from '../../state/login';
import { store } from '../../state/store';
import { askPages, earlierPayments, orderPaid } from '../payments/earlier';
import { paymentsBegun, takeOverPayments } from '../payments/ledger';
import { CartChanged, Withdrawn, type PlacedOrder, type Purchase } from '../payments/requests';
import { confirm } from './confirm';
import { findLostOrder } from './lostOrder';
import {
  forgetRequest,
  rememberRequest,
  requestedOrder,
  takeOverOrders,
  unconfirmedOrder,
} from './requestedOrder';
import { settle } from './settle';

/** The device keeps the request for an order until its answer has come. */
async function remembered(purchase: Purchase, order: () => Promise<PlacedOrder | undefined>) {
  if (await requestedOrder(purchase.cart)) return order();
  await rememberRequest(purchase);
  try {
    return await order();
  } catch (failure) {
    const isNotPlaced = failure instanceof Withdrawn || failure instanceof CartChanged || isRefusal(failure);
    if (isNotPlaced) await forgetRequest(purchase.cart);
    throw failure;
  }
}

let isToldOfChange = false;

async function orderWhatWasPaid() {
  store.dispatch(orderingChanged(true));
  try {
    return await orderPaid(remembered);
  } catch (failure) {
    // The next press orders the bag as it is now, if it costs the same.
    if (failure instanceof CartChanged && !failure.cause && !isToldOfChange) {
      isToldOfChange = true;
      showAlert(t('bag_changed'));
    }
    return undefined;
  } finally {
    store.dispatch(orderingChanged(false));
  }
}

async function finish(options: { isStart?: boolean; isLater?: boolean }) {
  if (!(await paymentsBegun()).length) return false;
  await askPages(options);
  const { paid } = await earlierPayments();
  if (!paid.length) return false;
  // An order was requested with this money, and the answer was lost.
  if (paid.some(({ isUsed, result }) => isUsed && !result?.orderId)) await findLostOrder();
  await settled(); // Both would set the cart's payment method.
  const order = await untilConfirmed(async () => {
    const placed = await orderWhatWasPaid();
    if (placed) await confirm(placed, options);
    return placed;
  });
  if (!order && getCheckout().isOpen) await settle();
  return !!order;
}

let finishing: Promise<boolean> | undefined;

/** Places and shows the order for a payment that was made although the shopper had left its page, or the app. */
export const finishPayment = (options = {}) =>
  (finishing ??= finish(options).finally(() => (finishing = undefined)));

/** Asks again for payments that have not ended: banks take their time. */
export async function watchPayments() {
  const owner = getOwner();
  for (const seconds of [10, 30, 90]) {
    if (!(await paymentsBegun()).length) return;
    await pause(seconds * 1000);
    if (owner !== getOwner()) return;
    await finishPayment();
  }
}

/** Continues what was interrupted when the app or the session was left. */
export async function resume({ isStart = false } = {}) {
  const placed = await unconfirmedOrder();
  if (placed) await confirm(placed);
  if (!(await finishPayment({ isStart }))) await findLostOrder();
  void watchPayments();
}

/** For before a guest's bag becomes a customer's: what was paid for it is ordered first, and shown after the sign-in. */
export async function finishAsGuest() {
  await orderEnded();
  if (!(await finishPayment({ isLater: true }))) await findLostOrder();
}

/** What the guest has begun is the customer's. */
export async function takeOver() {
  await takeOverOrders();
  await takeOverPayments();
}
