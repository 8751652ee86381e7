import { showAlert } from '../../platform/dialogs';
import { orderEnded, orderingChanged } from '../../state/checkout';
import { isGuestUser } from '../../state/login';
import { store } from '../../state/store';
import { orderPaid } from '../payments/pay';
import { Declined } from '../payments/requests';
import { keptShipping } from './collection';
import { confirm } from './confirm';
import { findLostOrder } from './lostOrder';
import { unconfirmedOrder } from './requestedOrder';

async function orderWhatWasPaid() {
  store.dispatch(orderingChanged(true));
  try {
    return await orderPaid();
  } catch (failure) {
    if (failure instanceof Declined) showAlert(failure.message);
    return undefined;
  } finally {
    store.dispatch(orderingChanged(false));
  }
}

/** Places and shows the order for a payment that was made although the shopper had left its page, or the app. */
export async function finishPayment() {
  await orderEnded();
  const shipping = isGuestUser() ? await keptShipping().catch(() => undefined) : undefined;
  const orderId = await orderWhatWasPaid();
  if (orderId) await confirm(orderId, shipping?.address?.email);
  return !!orderId;
}

/** Continues what was interrupted when the app was left. */
export async function resume() {
  const placed = await unconfirmedOrder();
  if (placed) await confirm(placed.orderId, placed.email);
  if (!(await finishPayment())) await findLostOrder();
}
