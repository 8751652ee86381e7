import { messageOf } from '../../api/call';
import { splitTotal } from '../../domain/basket/totals';
import { events } from '../../events';
import { t } from '../../i18n';
import { getCartTotal } from '../../state/basket/cart';
import { getCheckout, pointsAnswered } from '../../state/checkout';
import { sessionSignal } from '../../state/session';
import { store, until } from '../../state/store';
import { cartName } from '../basket/carts';
import { putPoints, removalOfPoints } from '../loyalty/redemption';
import { unfinishedPayments } from '../payments/unfinished';
import { requestedOrder } from './requestedOrder';
import { reloadTotals } from './totals';

const holdsPoints = () => {
  const totals = getCartTotal();
  return !!totals && splitTotal(totals).byPoints > 0;
};

/** Payments of which money was taken for a cart, or may still be taken: they pay for the cart as it is. */
const paymentsFor = async (cart: string) =>
  (await unfinishedPayments()).filter((payment) => payment.cart === cart);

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

/**
 * Takes the points off a cart that the shopper leaves, unless it has been paid or may still become an order: what was paid
 * would no longer fit it. Returns whether it did.
 */
async function releasePoints() {
  const cart = cartName();
  const remove = getCheckout().isOrdering ? undefined : removalOfPoints();
  if (!remove) return false;
  const [payments, order] = await Promise.all([paymentsFor(cart), requestedOrder(cart)]);
  return !payments.length && !order && remove();
}

async function release() {
  await until(() => !getCheckout().isUpdating);
  const session = sessionSignal();
  if ((await releasePoints()) && !session.aborted) await reloadTotals();
}

let leaving = Promise.resolve();

/** Gives the points back when the shopper closes the checkout. Nobody waits for it. */
export const leaveCheckout = () => void (leaving = release().catch(() => undefined));

/** Resolves when the points of the last visit have been given back. */
export const checkoutLeft = () => leaving;

// The request is made now, with the token and the cart that the app is about to forget.
events.on('basketIsLeft', () => void releasePoints().catch(() => undefined));
