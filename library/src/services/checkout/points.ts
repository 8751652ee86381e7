import { messageOf } from '../../api/call';
import { splitTotal } from '../../domain/basket/totals';
import { t } from '../../i18n';
import { getCartTotal } from '../../state/basket/cart';
import { checkoutClosed, pointsAnswered } from '../../state/checkout';
import { store } from '../../state/store';
import { cartName } from '../basket/carts';
import { putPoints } from '../loyalty/redemption';
import { pointsReleased, releasePoints } from '../loyalty/release';
import { paymentsFor } from '../payments/ledger';
import { requestedOrder } from './requestedOrder';
import { reloadTotals } from './totals';

const holdsPoints = () => {
  const totals = getCartTotal();
  return !!totals && splitTotal(totals).byPoints > 0;
};

/** Spends points, or takes them off. Whatever the answer, or if it is lost, the totals show what the cart holds. */
export async function changePoints(points: number) {
  if (!points && !holdsPoints()) return void store.dispatch(pointsAnswered());
  let failure: string | undefined;
  try {
    const isBeingPaid = (await paymentsFor(cartName())).some(({ isDenied }) => !isDenied);
    if (isBeingPaid) failure = t('payment_open_text');
    else await putPoints(points);
  } catch (error) {
    failure = messageOf(error) ?? t('something_went_wrong');
  }
  await reloadTotals();
  store.dispatch(pointsAnswered(holdsPoints() === points > 0 ? undefined : failure));
}

/** Whether a cart was paid, or may still become an order: what was paid would not fit it without its points. */
export async function mayBeOrdered(cart: string) {
  const [payments, order] = await Promise.all([paymentsFor(cart), requestedOrder(cart)]);
  return payments.length > 0 || !!order;
}

/** Gives the points back when the shopper closes the checkout. Nobody waits for it. */
export function leaveCheckout() {
  store.dispatch(checkoutClosed());
  releasePoints(mayBeOrdered, reloadTotals);
}

/** Resolves when the points of the last visit have been given back. */
export const checkoutLeft = pointsReleased;
