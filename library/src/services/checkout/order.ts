import { isRefusal } from '../../api/call';
import type { Refusal } from '../../domain/checkout/refusals';
import { isAgreed } from '../../domain/checkout/steps';
import { methodOfCode } from '../../domain/payments/methods';
import { events } from '../../events';
import { appNavigation } from '../../navigation';
import { showAlert } from '../../platform/dialogs';
import { getCustomer } from '../../state/account';
import { fetchCartData, isCartLoading } from '../../state/basket/cart';
import { getCheckout, getDraft, orderingChanged, refused, stepForgotten } from '../../state/checkout';
import { isGuestUser } from '../../state/login';
import { store, until } from '../../state/store';
import { pay } from '../payments/pay';
import { CartChanged, Declined, PageLeft, Withdrawn } from '../payments/requests';
import { confirm } from './confirm';
import { findOrder, type Outcome } from './lostOrder';
import { refusalOf, refusalText, showRefusal } from './refusals';
import { reportFailedPayment, reportPurchase } from './reports';
import { forgetRequest, rememberRequest, requestedOrder } from './requestedOrder';
import { finishPayment } from './resume';
import { settle } from './settle';
import { afterPress } from './waits';

/** The order may still be placed: by a payment that is under way, or by a request whose answer was lost. */
const isOpen = ({ key }: Refusal) =>
  key === 'order_unknown' || key === 'order_not_placed' || key === 'payment_page_left';

function refusalOfOrder(failure: unknown, payment: string): Refusal {
  const refusal = refusalOf(failure);
  const isCard = methodOfCode(payment)?.type.startsWith('cards');
  // The usual text asks the shopper to check their card.
  return refusal.about === 'session' && !isCard ? { ...refusal, key: 'order_not_placed' } : refusal;
}

/** Undefined when the shopper has cancelled. */
async function place(email: string, isFocused: () => boolean): Promise<Outcome | undefined> {
  const before = await requestedOrder();
  const found = before && (await findOrder(before));
  if (found && (typeof found === 'number' || found.key !== 'order_not_placed')) return found;

  const requested = await rememberRequest();
  const { payment = '' } = getDraft();
  try {
    return (await pay(payment, email, isFocused)) ?? (await findOrder(requested));
  } catch (failure) {
    if (failure instanceof Withdrawn || failure instanceof CartChanged) {
      if (!before) await forgetRequest();
      if (failure instanceof Withdrawn) return undefined;
      return failure.cause ? refusalOf(failure.cause) : { key: 'bag_changed' };
    }
    if (failure instanceof Declined) return { message: failure.message };
    if (failure instanceof PageLeft) {
      const outcome = await findOrder(requested);
      const isPlaced = typeof outcome === 'number' || outcome.key !== 'order_not_placed';
      return isPlaced ? outcome : { key: 'payment_page_left' };
    }
    reportFailedPayment(payment);
    return isRefusal(failure) ? refusalOfOrder(failure, payment) : findOrder(requested);
  }
}

/** Shows the lines and the prices that the shop has now. */
async function reloadBag() {
  store.dispatch(fetchCartData());
  await until(() => !isCartLoading());
}

/** Resolves with the refusal when no order was placed. */
async function order() {
  const { isFocused, ...moves } = appNavigation.fromHere();
  const rested = afterPress();
  const email = (isGuestUser() ? getDraft().delivery?.email : getCustomer().email) ?? '';
  const outcome = await place(email, isFocused).catch(refusalOf);
  if (!outcome) return void (await rested);
  if (typeof outcome === 'number') return void (await confirm(outcome, email));

  if (!isOpen(outcome)) await forgetRequest();
  if (outcome.key !== 'order_unknown') store.dispatch(stepForgotten('payment'));
  showRefusal(outcome, moves);
  // A shopper who has left the checkout doesn't see its notice.
  if (getCheckout().refusal && !isFocused()) showAlert(refusalText(outcome));
  await rested;
  return outcome;
}

/** Places the order that the page shows. No other order can be placed before it has ended. */
export async function completePurchase() {
  const { isOrdering, done } = getCheckout();
  const draft = getDraft();
  if (isOrdering || !isAgreed(draft, done)) return;
  reportPurchase(draft.payment ?? '');
  store.dispatch(refused());
  store.dispatch(orderingChanged(true));
  const refusal = await order().finally(() => store.dispatch(orderingChanged(false)));
  if (refusal?.key === 'bag_changed') await reloadBag();
  await settle();
}

events.on('paymentEnded', () => void finishPayment());
