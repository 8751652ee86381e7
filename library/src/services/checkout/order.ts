import { isRefusal } from '../../api/call';
import type { Refusal } from '../../domain/checkout/refusals';
import { isAccepted } from '../../domain/checkout/steps';
import { methodOfCode } from '../../domain/payments/methods';
import { events } from '../../events';
import { appNavigation } from '../../navigation';
import { showAlert } from '../../platform/dialogs';
import { untilConfirmed } from '../../platform/unconfirmed';
import { getCustomer } from '../../state/account';
import { fetchCartData, isCartLoading } from '../../state/basket/cart';
import { getCheckout, getDraft, refusalChanged, stepForgotten, whileOrdering } from '../../state/checkout';
import { currentSession, getOwner, isGuestUser } from '../../state/login';
import { store, until } from '../../state/store';
import { fetchCartAtShop } from '../basket/atShop';
import { cartKey, isCartExpired } from '../basket/carts';
import { agreementShown } from '../payments/agreement';
import { refreshEarlierPayments } from '../payments/earlier';
import { paymentsFor } from '../payments/ledger';
import { pay } from '../payments/pay';
import { findRequestedOrder } from '../payments/requestedOrder';
import {
  CartChanged,
  CartGone,
  Declined,
  PageLeft,
  PaidCartChanged,
  PaidOnly,
  PaymentCancelled,
  type Press,
} from '../payments/requests';
import { cardShown } from '../payments/typedCard';
import { confirm } from './confirm';
import { awaitOutcome, isPlaced, type Outcome } from './lostOrder';
import { paidBagChangedText, refusalOf, refusalText, showRefusal } from './refusals';
import { reportFailedPayment, reportOrderButton } from './reports';
import { finishPayment, watchPurchase } from './resume';
import { syncCheckout } from './sync';
import { pauseAfterPress } from './waits';

/** `isCard`: the refusal may come from the card service. */
function refusalOfOrder(failure: unknown, isCard = false): Refusal {
  const refusal = refusalOf(failure);
  // The usual text for a 401 asks the shopper to check their card.
  return refusal.about === 'session' && !isCard ? { ...refusal, key: 'order_not_placed' } : refusal;
}

const isNotPlaced = (outcome: Outcome) => !isPlaced(outcome) && outcome.key === 'order_not_placed';

/** Undefined when the shopper has cancelled, or has been told what happened. */
async function findOrPlaceOrder(press: Press): Promise<Outcome | undefined> {
  /** Looks for the order that was requested for this cart. Without a request, nothing was ordered. */
  async function look(): Promise<Outcome> {
    const requested = await findRequestedOrder(press.cart);
    return requested ? awaitOutcome(requested, press.session) : { key: 'order_not_placed' };
  }
  const earlier = await look();
  if (!isNotPlaced(earlier)) return earlier;

  /** Looks for the order, and for its payment. Resolves with the given refusal only if there is neither. */
  async function find(refusal?: Refusal): Promise<Outcome> {
    const outcome = await look();
    if (!isNotPlaced(outcome)) return outcome;
    const { paid, open } = await refreshEarlierPayments();
    if (paid.some(({ cart }) => cart === press.cart)) return { key: 'payment_made' };
    return refusal ?? (open ? { key: 'payment_page_left' } : outcome);
  }
  try {
    return (await pay(press)) ?? (await find());
  } catch (failure) {
    if (failure instanceof CartGone || isCartExpired(failure))
      return find({ key: 'basket_expired_text', about: 'cart' });
    if (failure instanceof PaymentCancelled) return undefined;
    if (failure instanceof PaidCartChanged) return { key: 'bag_changed', message: paidBagChangedText() };
    if (failure instanceof CartChanged) {
      if (!failure.cause) return { key: 'bag_changed' };
      const refusal = refusalOfOrder(failure.cause); // The cart could not be read.
      return refusal.about ? refusal : find();
    }
    if (failure instanceof Declined) return { message: failure.message };
    if (failure instanceof PageLeft) return find({ key: 'payment_page_left' });
    reportFailedPayment(press.code);
    if (failure instanceof PaidOnly) return find({ key: 'payment_made' });
    if (!isRefusal(failure)) return find();
    const hasBegunPayment = (await paymentsFor(press.cart)).length > 0;
    return refusalOfOrder(failure, !hasBegunPayment && methodOfCode(press.code)?.type.startsWith('cards'));
  }
}

/**
 * Whether the shop has an open bag. The customer may have begun another one elsewhere, which can be ordered, whatever has become
 * of this one.
 */
const hasOpenBag = () => fetchCartAtShop().then(Boolean, () => false);

/** Shows the lines and the prices that the shop has now. */
async function reloadBag() {
  store.dispatch(fetchCartData());
  await until(() => !isCartLoading());
}

/** Resolves with the refusal when no order was placed. */
async function order(goesBack: boolean) {
  const session = currentSession();
  const { isFocused, ...moves } = appNavigation.fromHere();
  const { paymentMethod: code = '', delivery } = getDraft();
  const email = (isGuestUser() ? delivery?.email : getCustomer().email) ?? '';
  const press = {
    session,
    owner: getOwner(),
    cart: cartKey(),
    email,
    code,
    card: cardShown(code),
    agreed: agreementShown(),
    isFocused,
    goesBack,
  };
  const pauseEnd = pauseAfterPress();
  const outcome = await findOrPlaceOrder(press).catch(refusalOf);
  if (outcome && isPlaced(outcome)) return void (await confirm(outcome));
  // Another tab has ordered the bag, and emptied it here, too.
  const isGone = outcome?.key === 'basket_expired_text' || outcome?.key === 'order_not_placed';
  const isOrdered = isGone && press.cart !== cartKey();
  // When the session has ended, another shopper may have signed in: they must not see the refusal.
  if (!outcome || isOrdered || session.signal.aborted) return void (await pauseEnd);

  void watchPurchase(); // A payment may have been made, or the shop may still be placing the order.
  if (outcome.key !== 'order_unknown') {
    // When the bag has changed, the shop may have another address than the page: the address is sent again, too.
    store.dispatch(stepForgotten(outcome.key === 'bag_changed' ? 'deliveryMethods' : 'paymentMethod'));
  }
  await showRefusal(outcome, moves);
  // A shopper who has left the checkout doesn't see its notice.
  if (getCheckout().refusal && !isFocused()) showAlert(refusalText(outcome));
  await pauseEnd;
  return outcome;
}

/**
 * Places the order that the page shows. While this runs, no other order can be placed. With `goesBack` the shopper returns to
 * the payment page that they had left.
 */
export async function completePurchase({ goesBack = false } = {}) {
  const { isOrdering, isUpdating, done } = getCheckout();
  const draft = getDraft();
  if (isOrdering || isUpdating || !isAccepted(draft, done)) return;
  reportOrderButton(draft.paymentMethod ?? '');
  store.dispatch(refusalChanged());
  const refusal = await whileOrdering(() => untilConfirmed(() => order(goesBack)));
  if (refusal?.key === 'bag_changed' || (refusal?.key === 'order_unknown' && (await hasOpenBag())))
    await reloadBag();
  await syncCheckout();
}

async function showPaidOrder() {
  if (!(await finishPayment())) await watchPurchase(); // The shop may still be placing the order.
}
events.on('paymentEnded', () => void showPaidOrder());
