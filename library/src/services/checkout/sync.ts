import { callCart, unlessMessage } from '../../api/request';
import {
  GET_ESTIMATE_SHIPPING_METHODS,
  LOGGED_USER_ESTIMATE_SHIPPING_COST,
  SET_SHIP_BILLING_ADDRESS,
  SET_SHIP_BILLING_ADDRESS_LOGGED_USER,
} from '../../api/checkout';
import { estimateBody, shippingInformation } from '../../domain/checkout/addresses';
import {
  COLLECTION,
  preselectedMethodOf,
  homeDeliveryMethods,
  deliveryMethods,
} from '../../domain/checkout/shipping';
import { isDeliverable, isPaidAtDoor, nextStep, type StepRequest } from '../../domain/checkout/steps';
import { generateSelectedPaymentMethodPayload, offeredMethods } from '../../domain/payments/methods';
import { needed, record, type Reader } from '../../domain/read';
import { orElse } from '../../platform/failures';
import { appNavigation, type Moves } from '../../navigation';
import { getCartItems, isInGuestCart } from '../../state/basket/cart';
import {
  getCheckout,
  getDraft,
  refusalChanged,
  stepDone,
  stepForgotten,
  updatingChanged,
} from '../../state/checkout';
import { currentSession, getSignInUserEmail, isGuestUser } from '../../state/login';
import { getLinkStatus } from '../../state/loyalty/status';
import { getMarketConfig } from '../../state/market';
import { store } from '../../state/store';
import { learnAddress } from '../payments/agreement';
import { setPaymentMethod } from '../payments/requests';
import { findLostOrder } from './lostOrder';
import { refusalOf, showRefusal } from './refusals';
import { reportAddress } from './reports';
import { reloadTotals } from './totals';

type Changes = Parameters<typeof stepDone>[0]['changes'];

const offeredDelivery: Reader<ReturnType<typeof homeDeliveryMethods>> = (body) => {
  const methods = homeDeliveryMethods(deliveryMethods(body) ?? [], getCartItems());
  return methods.length ? methods : undefined;
};

/** Without a payment method nothing can be ordered: an answer without any is a failure. */
const information = record({
  payment_methods: needed((list) => {
    const methods = offeredMethods(list);
    return methods?.length ? methods : undefined;
  }),
});

const former = { deliveryMethod: '' };
/** The delivery method to preselect, if the shop offers it. */
export const rememberDeliveryMethod = (method = '') => void (former.deliveryMethod = method);

/** Sends one step to the shop. Returns what changes on the page. */
async function send(stage: StepRequest): Promise<Changes> {
  switch (stage.step) {
    case 'deliveryMethods': {
      const body = estimateBody(stage.delivery, getMarketConfig()?.countryCode, getSignInUserEmail());
      const deliveryMethods = await callCart(
        GET_ESTIMATE_SHIPPING_METHODS,
        LOGGED_USER_ESTIMATE_SHIPPING_COST,
        unlessMessage(offeredDelivery),
        { question: body },
      );
      const chosen = deliveryMethods.find(
        ({ method_code, available }) => available && method_code === getCheckout().deliveryMethod,
      );
      return {
        deliveryMethods,
        deliveryMethod: chosen?.method_code ?? preselectedMethodOf(deliveryMethods, former.deliveryMethod),
      };
    }

    case 'delivery': {
      const { delivery, store: place, billing, deliveryMethod: code } = stage;
      const deliveryMethod = place
        ? COLLECTION
        : getCheckout().deliveryMethods.find(({ method_code }) => method_code === code);
      if (!deliveryMethod) throw new Error(`The shop has not offered the delivery method "${code}"`);
      // Until there is a billing address, an order that is delivered is billed to the delivery address.
      const body = shippingInformation(
        delivery,
        billing ?? (place ? undefined : delivery),
        deliveryMethod,
        place,
      );
      const { payment_methods } = await callCart(
        SET_SHIP_BILLING_ADDRESS,
        SET_SHIP_BILLING_ADDRESS_LOGGED_USER,
        unlessMessage(information),
        { session: currentSession(), method: 'POST', body },
      );
      await learnAddress().catch(orElse(undefined)); // If it fails, the next press compares the addresses again.
      // The delivery fee can change how much the loyalty points pay, and with that, which payment methods are possible. So
      // the totals are loaded before the payment step. Without a payment method they are the next step anyway.
      if (getCheckout().paymentMethod && getLinkStatus() === 'linked') await reloadTotals();
      const { paymentMethod } = getCheckout(); // The shopper may have chosen another one during these requests.
      // An order that is collected can't be paid to a courier.
      const paymentMethods = payment_methods.filter(
        ({ code: paymentMethod }) => !place || !isPaidAtDoor({ paymentMethod }),
      );
      return {
        paymentMethods,
        paymentMethod: paymentMethods.some((method) => method.code === paymentMethod)
          ? paymentMethod
          : undefined,
      };
    }

    case 'paymentMethod':
      try {
        await setPaymentMethod(currentSession(), generateSelectedPaymentMethodPayload(stage.paymentMethod));
      } catch (failure) {
        // The cart may hold points that the page doesn't show yet.
        if (getLinkStatus() === 'linked') await reloadTotals().catch(orElse(undefined));
        throw failure;
      }
      return {};

    case 'totals':
      await reloadTotals();
      return {};
  }
}

/**
 * Sends what the page shows to the shop, one step after the other, until the shop has accepted everything or refuses a
 * step. The button that places the order waits for it. Does nothing while an order is being placed. `moves` are those of
 * the checkout: if the bag has to change, they open it.
 */
export async function syncCheckout(moves: Moves = appNavigation.fromHere()) {
  if (getCheckout().isUpdating || getCheckout().isOrdering) return;
  store.dispatch(updatingChanged(true));
  try {
    for (;;) {
      const draft = getDraft();
      const next = nextStep(draft, getCheckout().done);
      if (!next) break;
      const { step, shown } = next;
      // Whatever the answer, what the shop has accepted before is no longer valid.
      store.dispatch(stepForgotten(step));
      const [answer] = await Promise.allSettled([send(next)]);
      // If the shopper has changed something meanwhile, the answer is outdated, even a refusal: the new choice is sent next.
      if (nextStep(getDraft(), getCheckout().done)?.shown !== shown) continue;
      if (answer.status === 'rejected') throw answer.reason;
      store.dispatch(stepDone({ step, shown, changes: answer.value }));
      reportAddress(draft);
    }
  } catch (failure) {
    const refusal = refusalOf(failure);
    // The bag of a guest who has signed in is still being merged. The steps are sent again after that.
    if (refusal.about === 'cart' && !isGuestUser() && getCartItems().some(isInGuestCart)) return;
    const isOrdered = refusal.about === 'cart' && (await findLostOrder());
    if (isOrdered) return;
    // The page already says what went wrong before, for example that the payment was declined.
    if (refusal.key === 'something_went_wrong' && getCheckout().refusal) return;
    // The bag is kept until it is known whether it was ordered.
    const shown = isOrdered === undefined ? { key: 'order_unknown' as const } : refusal;
    await showRefusal({ ...shown, isOfStep: true }, moves);
  } finally {
    store.dispatch(updatingChanged(false));
  }
}

/**
 * Sends what the page shows once there is something to deliver, and a place for it. Hides an earlier refusal. With `isRenewal`
 * the shopper has done nothing: the page goes on saying why an order or a payment has failed.
 */
export async function syncIfDeliverable(moves?: Moves, { isRenewal = false } = {}) {
  const draft = getDraft();
  if (!draft.cart || !draft.delivery) return;
  if (!isDeliverable(draft, getCartItems(), getCheckout().isCollected, getMarketConfig())) return;
  if (!isRenewal || getCheckout().refusal?.isOfStep) store.dispatch(refusalChanged());
  await syncCheckout(moves);
}
