import { statusOf } from '../../api/call';
import { isAgreed } from '../../domain/checkout/steps';
import { appNavigation } from '../../navigation';
import { showAlert } from '../../platform/dialogs';
import { getCustomer } from '../../state/account';
import { getCheckout, getDraft, orderingChanged, refused, stepForgotten } from '../../state/checkout';
import { isGuestUser } from '../../state/login';
import { store } from '../../state/store';
import { pay } from '../payments/pay';
import { Declined, Withdrawn } from '../payments/shop';
import { askedOrder, forgetAsking, rememberAsking } from './asked';
import { confirm } from './confirm';
import { lookFor, type Outcome } from './lostOrder';
import { refusalOf, tell, refusalText } from './refuse';
import { reportFailedPayment, reportPurchase } from './reports';
import { settle } from './settle';
import { afterPress } from './waits';

/** The answer says for certain that there is no order. */
function isCertain(failure: unknown) {
  const status = statusOf(failure) ?? 0;
  return (status === 200 || (status >= 400 && status < 500)) && status !== 404 && status !== 408;
}

/** Nothing when the shopper has thought better of it. */
async function place(email: string, isFocused: () => boolean): Promise<Outcome | undefined> {
  const before = await askedOrder();
  const found = before && (await lookFor(before));
  if (found && (typeof found === 'number' || found.key !== 'order_not_placed')) return found;

  const asked = await rememberAsking();
  const { payment = '' } = getDraft();
  try {
    return (await pay(payment, email, isFocused)) ?? (await lookFor(asked));
  } catch (failure) {
    if (failure instanceof Withdrawn) {
      if (!before) await forgetAsking();
      return undefined;
    }
    if (failure instanceof Declined) return { message: failure.message };
    reportFailedPayment(payment);
    return isCertain(failure) ? refusalOf(failure) : lookFor(asked);
  }
}

async function order() {
  const { isFocused, ...moves } = appNavigation.fromHere();
  const rested = afterPress();
  const email = (isGuestUser() ? getDraft().delivery?.email : getCustomer().email) ?? '';
  const outcome = await place(email, isFocused).catch(refusalOf);
  if (!outcome) return rested;
  if (typeof outcome === 'number') return confirm(outcome, email);

  const { key } = outcome;
  // Without a no the order may still come: a provider needs a while, too.
  if (key !== 'order_unknown' && key !== 'order_not_placed') await forgetAsking();
  if (key !== 'order_unknown') store.dispatch(stepForgotten('payment'));
  tell(outcome, moves);
  // Whoever has left the page that says it still waits to hear of the order.
  if (getCheckout().refusal && !isFocused()) showAlert(refusalText(outcome));
  await rested;
}

/** Orders what the page shows. Until that has ended, well or not, there is no second order. */
export async function completePurchase() {
  const { isOrdering, done, payment = '' } = getCheckout();
  if (isOrdering || !isAgreed(getDraft(), done)) return;
  reportPurchase(payment);
  store.dispatch(refused());
  store.dispatch(orderingChanged(true));
  await order().finally(() => store.dispatch(orderingChanged(false)));
  await settle();
}
