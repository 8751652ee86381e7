import { statusOf } from '../../api/call';
import { isAgreed } from '../../domain/checkout/steps';
import { getCustomer } from '../../state/account';
import { getCheckout, getDraft, orderingChanged, refused, stepForgotten } from '../../state/checkoutPage';
import { isGuestUser } from '../../state/login';
import { store } from '../../state/store';
import { pay } from '../payments/pay';
import { Declined } from '../payments/shop';
import { knetReceipt } from '../payments/unfinished';
import { confirm } from './confirm';
import { askedOrder, forgetAsking, isFirstOrder, lookFor, rememberAsking, type Outcome } from './lostOrder';
import { refusalOf, tell } from './refuse';
import { reportFailedPayment, reportPurchase } from './reports';
import { settle } from './settle';
import { afterPress } from './waits';

/** The answer says for certain that there is no order. */
function isCertain(failure: unknown) {
  const status = statusOf(failure) ?? 0;
  return (status === 200 || (status >= 400 && status < 500)) && status !== 404 && status !== 408;
}

async function place(): Promise<Outcome> {
  const before = await askedOrder();
  const found = before && (await lookFor(before));
  if (found && (typeof found === 'number' || found.key !== 'order_not_placed')) return found;

  const asked = await rememberAsking();
  const { payment = '', delivery } = getDraft();
  const email = isGuestUser() ? delivery?.email : getCustomer().email;
  try {
    return (await pay(payment, email ?? '')) ?? (await lookFor(asked));
  } catch (failure) {
    if (failure instanceof Declined) return { message: failure.message };
    reportFailedPayment(payment);
    return isCertain(failure) ? refusalOf(failure) : lookFor(asked);
  }
}

async function order() {
  const rested = afterPress();
  const outcome = await place().catch(refusalOf);
  const isKnown = typeof outcome === 'number' || outcome.key !== 'order_unknown';
  const isFirstTimeTransaction = isFirstOrder(await askedOrder());
  if (isKnown) await forgetAsking();
  if (typeof outcome === 'number') {
    const receipt = knetReceipt(outcome);
    const paid = receipt && { isKNET: true, kNetFinalizeAPIData: receipt };
    return confirm(outcome, { isFirstTimeTransaction, ...paid });
  }
  tell(outcome);
  if (isKnown) store.dispatch(stepForgotten('payment'));
  await rested;
}

/** Orders what the page shows. Until that has ended, well or not, there is no second order. */
export async function completePurchase() {
  const { isOrdering, done, payment = '' } = getCheckout();
  if (isOrdering || !isAgreed(getDraft(), done)) return;
  reportPurchase(payment);
  store.dispatch(refused());
  store.dispatch(orderingChanged(true));
  await order();
  store.dispatch(orderingChanged(false));
  await settle();
}
