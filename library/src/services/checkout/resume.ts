import { showAlert } from '../../platform/dialogs';
import { isGuestUser } from '../../state/login';
import { orderPaid } from '../payments/pay';
import { Declined } from '../payments/shop';
import { keptShipping } from './collection';
import { confirm } from './confirm';
import { findLostOrder } from './lostOrder';

/** What was paid is ordered, and what was ordered is shown. */
export async function resume() {
  const isGuest = isGuestUser();
  const shipping = isGuest ? await keptShipping().catch(() => undefined) : undefined;
  const orderId = await orderPaid().catch((failure) => {
    if (failure instanceof Declined) showAlert(failure.message);
  });
  await (orderId ? confirm(orderId, isGuest ? shipping?.address?.email : undefined) : findLostOrder());
}
