import { isRefusal } from '../../api/call';
import type { Refusal } from '../../domain/checkout/refusals';
import { isAgreed } from '../../domain/checkout/steps';
import { methodOfCode } from '../../domain/payments/methods';
import { events } from '../../events';
import { appNavigation } from '../../navigation';
import { showAlert } from '../../platform/dialogs';
import { untilConfirmed } from '../../platform/unconfirmed';
import { getCustomer } from '../../state/account';
import { fetchCartData, isCartLoading } from '../../state/basket/cart';
import { getCheckout, getDraft, orderingChanged, refused, stepForgotten } from '../../state/checkout';
import { getOwner, isGuestUser } from '../../state/login';
import { store, until } from '../../state/store';
import { cartAtShop } from '../basket/atShop';
import { cartName } from '../basket/carts';
import { agreementShown } from '../payments/agreement';
import { paymentsFor } from '../payments/ledger';
import { pay, type Press } from '../payments/pay';
import { CartChanged, CartGone, Declined, PageLeft, Withdrawn } from '../payments/requests';
import { confirm } from './confirm';
import { findOrder, isPlaced, type Outcome } from './lostOrder';
import { refusalOf, refusalText, showRefusal } from './refusals';
import { reportFailedPayment, reportPurchase } from './reports';
import { forgetRequest, rememberRequest, requestedOrder } from './requestedOrder';
import { finishPayment, watchPayments } from './resume';
import { settle } from './settle';
import { afterPress } from './waits';

/** The order may still be placed: by a payment that is under way, or by a request whose answer was lost. */
const mayBePlaced = ({ key }: Refusal) =>
  key === 'order_unknown' || key === 'order_not_placed' || key === 'payment_page_left';

/** `isCard`: the card service may have refused. */
function refusalOfOrder(failure: unknown, isCard = false): Refusal {
  const refusal = refusalOf(failure);
  // The usual text asks the shopper to check their card.
  return refusal.about === 'session' && !isCard ? { ...refusal, key: 'order_not_placed' } : refusal;
}

/** Undefined when the shopper has cancelled, or has been told what happened. */
async function place(press: Press): Promise<Outcome | undefined> {
  const before = await requestedOrder();
  const found = before && (await findOrder(before));
  if (found && (isPlaced(found) || found.key !== 'order_not_placed')) return found;

  const requested = before ?? (await rememberRequest(press));
  try {
    return (await pay(press)) ?? (await findOrder(requested));
  } catch (failure) {
    if (failure instanceof CartGone) {
      const outcome = await findOrder(requested); // It may have been ordered on another device.
      return isPlaced(outcome) ? outcome : { key: 'basket_expired_text', about: 'cart' };
    }
    if (failure instanceof Withdrawn || failure instanceof CartChanged) {
      if (!before) await forgetRequest();
      if (failure instanceof Withdrawn) return undefined;
      return failure.cause ? refusalOfOrder(failure.cause) : { key: 'bag_changed' };
    }
    if (failure instanceof Declined) return { message: failure.message };
    if (failure instanceof PageLeft) {
      const outcome = await findOrder(requested);
      const isNotPlaced = !isPlaced(outcome) && outcome.key === 'order_not_placed';
      return isNotPlaced ? { key: 'payment_page_left' } : outcome;
    }
    reportFailedPayment(press.code);
    if (!isRefusal(failure)) return findOrder(requested);
    const hasPaid = (await paymentsFor(press.cart)).length > 0;
    return refusalOfOrder(failure, !hasPaid && methodOfCode(press.code)?.type.startsWith('cards'));
  }
}

/** Whether the customer has begun another bag elsewhere, which can be ordered whatever became of this one. */
const hasOtherBag = () => cartAtShop().then(Boolean, () => false);

/** Shows the lines and the prices that the shop has now. */
async function reloadBag() {
  store.dispatch(fetchCartData());
  await until(() => !isCartLoading());
}

/** Resolves with the refusal when no order was placed. */
async function order() {
  const { isFocused, ...moves } = appNavigation.fromHere();
  const { payment: code = '', delivery } = getDraft();
  const email = (isGuestUser() ? delivery?.email : getCustomer().email) ?? '';
  const press = { owner: getOwner(), cart: cartName(), email, code, agreed: agreementShown(), isFocused };
  const rested = afterPress();
  const outcome = await place(press).catch(refusalOf);
  if (!outcome) return void (await rested);
  if (isPlaced(outcome)) return void (await confirm(outcome));

  void watchPayments(); // Something may have been paid all the same.
  if (!mayBePlaced(outcome)) await forgetRequest(press.cart);
  if (outcome.key !== 'order_unknown') {
    // The shop may have another address than the page.
    store.dispatch(stepForgotten(outcome.key === 'bag_changed' ? 'ways' : 'payment'));
  }
  await showRefusal(outcome, moves);
  // A shopper who has left the checkout doesn't see its notice.
  if (getCheckout().refusal && !isFocused()) showAlert(refusalText(outcome));
  await rested;
  return outcome;
}

/** Places the order that the page shows. No other order can be placed before it has ended. */
export async function completePurchase() {
  const { isOrdering, isChangingPoints, done } = getCheckout();
  const draft = getDraft();
  if (isOrdering || isChangingPoints || !isAgreed(draft, done)) return;
  reportPurchase(draft.payment ?? '');
  store.dispatch(refused());
  store.dispatch(orderingChanged(true));
  const refusal = await untilConfirmed(order).finally(() => store.dispatch(orderingChanged(false)));
  if (refusal?.key === 'bag_changed' || (refusal?.key === 'order_unknown' && (await hasOtherBag())))
    await reloadBag();
  await settle();
}

events.on('paymentEnded', () => void finishPayment());
