import { call, statusOf } from '../../api/call';
import { PLACE_ORDER } from '../../api/checkout';
import { HttpFailure } from '../../api/http';
import { isRefusal } from '../../domain/checkout/refusals';
import { isAgreed } from '../../domain/checkout/steps';
import { number } from '../../domain/read';
import { getGuestUserCartId } from '../../state/basket';
import { getCheckout, getDraft, orderingChanged, paymentForgotten, refused } from '../../state/checkoutPage';
import { isGuestUser } from '../../state/login';
import { store } from '../../state/store';
import { confirm } from './confirm';
import { askedOrder, forgetAsking, lookFor, rememberAsking, type Outcome } from './lostOrder';
import { refusalOf, tell } from './refuse';
import { session } from './session';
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
  const isGuest = isGuestUser();
  try {
    const response = await call(PLACE_ORDER(isGuest, getGuestUserCartId()), {
      method: 'PUT',
      body: isGuest ? undefined : {},
      token: session(),
      quiet: true,
    });
    if (isRefusal(response.data)) throw new HttpFailure('Refused', response);
    return number(response.data) ?? (await lookFor(asked));
  } catch (failure) {
    return isCertain(failure) ? refusalOf(failure) : lookFor(asked);
  }
}

async function order() {
  const rested = afterPress();
  const outcome = await place().catch(refusalOf);
  const isKnown = typeof outcome === 'number' || outcome.key !== 'order_unknown';
  if (isKnown) await forgetAsking();
  if (typeof outcome === 'number') return confirm(outcome);
  tell(outcome);
  if (isKnown) store.dispatch(paymentForgotten());
  await rested;
}

/** Orders what the page shows. Until that has ended, well or not, there is no second order. */
export async function completePurchase() {
  const { isOrdering, done } = getCheckout();
  if (isOrdering || !isAgreed(getDraft(), done)) return;
  store.dispatch(refused());
  store.dispatch(orderingChanged(true));
  await order();
  store.dispatch(orderingChanged(false));
  await settle();
}
