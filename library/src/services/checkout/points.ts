import { messageOf } from '../../api/call';
import { splitTotal } from '../../domain/basket/totals';
import { t } from '../../i18n';
import { appNavigation } from '../../navigation';
import { orElse } from '../../platform/failures';
import { getCartTotal } from '../../state/basket/cart';
import {
  checkoutClosed,
  collectionChosen,
  getCheckout,
  paymentMethodChosen,
  pointsChangeEnded,
  pointsChangeStarted,
  updatingChanged,
  whenCheckoutIdle,
} from '../../state/checkout';
import { store } from '../../state/store';
import { cartKey } from '../basket/carts';
import { setRedeemedPoints } from '../loyalty/redemption';
import { whenPointsReleased, releasePoints } from '../loyalty/release';
import { agreementShown } from '../payments/agreement';
import { refreshEarlierPayments } from '../payments/earlier';
import { paymentsFor } from '../payments/ledger';
import { askShopperAboutPage } from '../payments/pay';
import { findRequestedOrder } from '../payments/requestedOrder';
import { completePurchase } from './order';
import { syncCheckout } from './sync';
import { reloadTotals } from './totals';

const holdsPoints = () => {
  const totals = getCartTotal();
  return !!totals && splitTotal(totals).byPoints > 0;
};

/**
 * Resolves with the reason if the change has failed. The totals decide whether it has, so they are loaded even when the
 * answer was lost.
 */
async function changePoints(points: number) {
  if (!points && !holdsPoints()) return undefined;
  let failure: string | undefined;
  try {
    const mayBePaid = (await paymentsFor(cartKey())).some(
      // What the page of KNET says doesn't count, and KNET itself may not answer.
      ({ isDenied, result, stateKey }) => !isDenied || (result?.isPaid && !stateKey),
    );
    if (mayBePaid) failure = t('payment_made');
    else await setRedeemedPoints(points);
  } catch (error) {
    failure = messageOf(error) ?? t('something_went_wrong');
  }
  await reloadTotals().catch(orElse(undefined)); // If this fails, `syncCheckout` loads them again.
  return holdsPoints() === points > 0 ? undefined : failure;
}

/**
 * Spends this many points on the order; 0 takes them off. If the shopper has left a payment page on which they may still pay,
 * they are asked about it first: that page shows the amount before this change.
 */
export async function spendPoints(points: number) {
  const { isFocused } = appNavigation.fromHere();
  store.dispatch(pointsChangeStarted());
  await whenCheckoutIdle(() => store.dispatch(updatingChanged(true)));
  const { open } = await refreshEarlierPayments();
  const now = getCheckout().hasOldTotals ? undefined : agreementShown();
  const answer = open && (await askShopperAboutPage(open, now));
  store.dispatch(pointsChangeEnded(answer ? undefined : await changePoints(points)));
  if (answer === 'goes back') store.dispatch(paymentMethodChosen(open!.method));
  store.dispatch(updatingChanged(false));
  await syncCheckout(); // The points may have changed which payment methods are possible.
  if (answer === 'goes back' && isFocused()) await completePurchase({ goesBack: true });
}

/** Chooses between collection and home delivery. */
export function chooseDelivery(willBeCollected: boolean) {
  const { isCollected, isChangingPoints } = getCheckout();
  if (willBeCollected === isCollected) return;
  store.dispatch(collectionChosen(willBeCollected));
  // The order gets another price, so loyalty points on it are given back. The shopper can spend them again.
  if (isChangingPoints || holdsPoints()) void spendPoints(0);
}

/** Whether a cart was paid, or may still become an order. Then its points must stay: the payment covers only the rest. */
export async function isPaidOrPending(cart: string) {
  const [payments, order] = await Promise.all([paymentsFor(cart), findRequestedOrder(cart)]);
  return payments.length > 0 || !!order;
}

let visit = new AbortController();
/** Aborts when the shopper leaves the checkout, even if it is still loading. */
export const visitSignal = () => visit.signal;

/** Closes the checkout, and gives the points back in the background. */
export function leaveCheckout() {
  visit.abort();
  visit = new AbortController();
  store.dispatch(checkoutClosed());
  releasePoints(isPaidOrPending, reloadTotals);
}

/** Resolves when the points of the last visit have been given back, or that has failed for now. */
export const waitForPointsRelease = whenPointsReleased;
