import { GET_CART_TOTAL, GUEST_CART_TOTAL } from '../../api/basket';
import { call } from '../../api/call';
import {
  GET_ESTIMATE_SHIPPING_METHODS,
  LOGGED_USER_ESTIMATE_SHIPPING_COST,
  SET_SHIP_BILLING_ADDRESS,
  SET_SHIP_BILLING_ADDRESS_LOGGED_USER,
  UPDATE_PAYMENT_METHOD,
} from '../../api/checkout';
import { HttpFailure } from '../../api/http';
import { cartTotals } from '../../domain/basket/cart';
import { payable } from '../../domain/basket/totals';
import { estimateBody, shippingInformation } from '../../domain/checkout/addresses';
import { isRefusal } from '../../domain/checkout/refusals';
import { COLLECTION, firstWay, homeWays, shippingWays } from '../../domain/checkout/shipping';
import { isPaidAtDoor, nextStep, type Draft, type Step } from '../../domain/checkout/steps';
import { generateSelectedPaymentMethodPayload, offeredMethods } from '../../domain/payments/methods';
import { record } from '../../domain/read';
import { appNavigation } from '../../navigation';
import { getCartItems, getGuestUserCartId, setCartTotal } from '../../state/basket/cart';
import { askingChanged, getCheckout, getDraft, stepDone, stepForgotten } from '../../state/checkout';
import { getSignInUserEmail, isGuestUser } from '../../state/login';
import { getMarketConfig } from '../../state/market';
import { store } from '../../state/store';
import { findLostOrder } from './lostOrder';
import { refusalOf, tell } from './refuse';
import { reportAddress } from './reports';
import { session } from './session';

type Changes = Parameters<typeof stepDone>[0]['changes'];

/** An answer of the shop. Some refusals come as a success. */
async function answerTo(...[endpoint, options]: Parameters<typeof call>) {
  const response = await call(endpoint, { ...options, token: session() });
  if (isRefusal(response.data)) throw new HttpFailure('Refused', response);
  return response;
}

const ways = { former: '' };
/** On which way an earlier order went, or this cart was to go. */
export const rememberWay = (method = '') => void (ways.former = method);

const information = record({ payment_methods: offeredMethods });

/** What each step asks or tells the shop, and what the page learns from it. */
const steps: Record<Step, (draft: Draft) => Promise<Changes>> = {
  async ways({ delivery }) {
    const address = isGuestUser()
      ? GET_ESTIMATE_SHIPPING_METHODS(getGuestUserCartId())
      : LOGGED_USER_ESTIMATE_SHIPPING_COST();
    const body = estimateBody(delivery!, getMarketConfig()!, getSignInUserEmail());
    const response = await answerTo(address, { method: 'POST', body });
    const offered = homeWays(shippingWays(response.data) ?? [], getCartItems());
    if (!offered.length) throw new HttpFailure('Nobody delivers there', { ...response, data: {} });
    const chosen = offered.find(
      ({ method_code, available }) => available && method_code === getCheckout().way,
    );
    return { ways: offered, way: chosen?.method_code ?? firstWay(offered, ways.former) };
  },

  async delivery({ delivery, store: place, billing, way: code }) {
    const address = isGuestUser()
      ? SET_SHIP_BILLING_ADDRESS(getGuestUserCartId())
      : SET_SHIP_BILLING_ADDRESS_LOGGED_USER();
    const way = place ? COLLECTION : getCheckout().ways.find(({ method_code }) => method_code === code)!;
    // Until the shopper has given another address, the bill goes to their door, too.
    const body = shippingInformation(delivery!, billing ?? (place ? undefined : delivery), way, place);
    const { data } = await answerTo(address, { method: 'POST', body });
    const offered = information(data)?.payment_methods ?? [];
    // Nobody comes to the door of who collects the order.
    const payments = place ? offered.filter((method) => !isPaidAtDoor({ payment: method.code })) : offered;
    const { payment } = getCheckout();
    return { payments, payment: payments.some((method) => method.code === payment) ? payment : undefined };
  },

  async payment({ payment }) {
    const address = UPDATE_PAYMENT_METHOD(isGuestUser(), getGuestUserCartId());
    await answerTo(address, { method: 'PUT', body: generateSelectedPaymentMethodPayload(payment!) });
    return {};
  },

  async totals() {
    const address = isGuestUser() ? GUEST_CART_TOTAL(getGuestUserCartId()) : GET_CART_TOTAL();
    const response = await answerTo(address);
    const totals = cartTotals(response.data);
    const toPay = totals && payable(totals);
    if (!toPay?.total_segments.length) throw new HttpFailure('The answer holds no totals', response);
    store.dispatch(setCartTotal(toPay));
    return {};
  },
};

let isRunning = false;

/**
 * Brings the shop to agree with the page: one step after the other, until it has accepted all that is shown or refuses
 * something. The button that orders waits for it, and it waits while the shop is asked for an order.
 */
export async function settle() {
  if (isRunning || getCheckout().isOrdering) return;
  isRunning = true;
  const moves = appNavigation.fromHere();
  store.dispatch(askingChanged(true));
  try {
    for (;;) {
      const draft = getDraft();
      const next = nextStep(draft, getCheckout().done);
      if (!next) break;
      // Whatever becomes of it, what the shop has accepted before counts no more.
      store.dispatch(stepForgotten(next.step));
      const changes = await steps[next.step](draft);
      // What the shopper has changed meanwhile is told next; an answer about what was shown before changes nothing.
      const isCurrent = nextStep(getDraft(), getCheckout().done)?.shown === next.shown;
      if (!isCurrent) continue;
      store.dispatch(stepDone({ ...next, changes }));
      reportAddress(draft);
    }
  } catch (failure) {
    const refusal = refusalOf(failure);
    const isOrdered = refusal.about === 'cart' && (await findLostOrder());
    if (!isOrdered) tell(refusal, moves);
  }
  isRunning = false;
  store.dispatch(askingChanged(false));
}
