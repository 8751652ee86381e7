import { createAction } from '@reduxjs/toolkit';
import type { CartTotals } from '../domain/basket/cart';
import { splitTotal } from '../domain/basket/totals';
import { collectionAt, guestAddress, isServed } from '../domain/checkout/addresses';
import type { Refusal } from '../domain/checkout/refusals';
import { COLLECTION, type DeliveryMethod } from '../domain/checkout/shipping';
import {
  isPaidAtDoor,
  STEPS,
  type FinishedSteps,
  type CheckoutDraft,
  type Step,
} from '../domain/checkout/steps';
import type { OfferedMethod } from '../domain/payments/methods';
import { isActivityInAnyTab, announceActivity } from '../platform/inTurn';
import { getGuestBilling, getGuestContact, getSavedAddresses, initCustomerData } from './account';
import { getPlaces } from './addresses';
import { getCartItems, getCartTotal, getGuestUserCartId } from './basket/cart';
import { isGuestUser, loginSuccess } from './login';
import { getMarketConfig } from './market';
import { methodCodeToPay, getCards } from './payments/cards';
import { putInto } from './putInto';
import { sessionSignal } from './session';
import { addSlice, store, until, type RootState } from './store';
import { loadCustomerDetails, type CollectorDetails } from './stores';

interface CheckoutPageState {
  /** The order is collected in a store. */
  isCollected: boolean;
  /** Who collects it, and in which store; undefined until the shopper has chosen. */
  collector?: CollectorDetails;
  /** The delivery methods for the address, and the code of the chosen one. */
  deliveryMethods: DeliveryMethod[];
  deliveryMethod?: string;
  /** The payment methods that the shop offers, and the code of the chosen one. */
  paymentMethods: OfferedMethod[];
  paymentMethod?: string;
  /** The shopper has asked to spend loyalty points, or to take them off, and the shop has not answered yet. */
  isChangingPoints?: boolean;
  /** Why the last change of the points has failed. */
  pointsFailure?: string;
  /** The totals still include the costs of the other kind of delivery. */
  hasOldTotals?: boolean;
  /** Whether the shopper wants the delivery address as billing address; undefined until they have answered. */
  isBilledToDeliveryAddress?: boolean;
  /** The steps that the shop has accepted. */
  done: FinishedSteps;
  /** The shopper is in the checkout, or has opened a page above it. */
  isOpen: boolean;
  /** Cart and customer have loaded. From now on the shopper's choices are sent to the shop. */
  isReady: boolean;
  /** Steps are being sent to the shop. */
  isUpdating: boolean;
  /** An order is being placed: nothing can be pressed or changed. */
  isOrdering: boolean;
  refusal?: Refusal;
}

interface FinishedStep {
  step: Step;
  /** The values that the page showed: see `FinishedSteps`. */
  shown: string;
  changes?: Partial<
    Pick<CheckoutPageState, 'deliveryMethods' | 'deliveryMethod' | 'paymentMethods' | 'paymentMethod'>
  >;
}

/** The shopper has chosen between collection and home delivery. */
export const collectionChosen = createAction<boolean>('CHECKOUT_COLLECTING_CHOSEN');
/**
 * The app has preselected collection or home delivery: what the last visit or order had, or the only one that the products
 * allow. The chosen payment method is kept if the shop still offers it.
 */
export const collectionRestored = createAction<boolean>('CHECKOUT_COLLECTION_RESTORED');
export const deliveryMethodChosen = createAction<string>('CHECKOUT_WAY_CHOSEN');
/** Undefined when the former choice is no longer offered. */
export const paymentMethodChosen = createAction<string | undefined>('CHECKOUT_PAYMENT_CHOSEN');
/** The shopper has asked to spend loyalty points, or to take them off the cart. */
export const pointsChangeStarted = createAction('CHECKOUT_POINTS_ASKED');
/** The change of the points has ended. If it has failed, the payload says why. */
export const pointsChangeEnded = createAction<string | undefined>('CHECKOUT_POINTS_ANSWERED');
/** Whether the delivery address is the billing address, too. With undefined, this follows from the shopper's addresses. */
export const billingAnswered = createAction<boolean | undefined>('CHECKOUT_BILLING_ANSWERED');
export const updatingChanged = createAction<boolean>('CHECKOUT_UPDATING');
export const stepDone = createAction<FinishedStep>('CHECKOUT_STEP_DONE');
export const orderingChanged = createAction<boolean>('CHECKOUT_ORDERING');
/** Shows why something failed; without a refusal, hides it. */
export const refusalChanged = createAction<Refusal | undefined>('CHECKOUT_REFUSED');
/** This step and all that follow have to be repeated. */
export const stepForgotten = createAction<Step>('CHECKOUT_STEP_FORGOTTEN');
/**
 * A new visit: all steps are repeated. The chosen delivery and payment methods are kept. A store is chosen again once the cart
 * has loaded, if the shopper's last visit or order had one.
 */
export const checkoutOpened = createAction('CHECKOUT_OPENED');
export const checkoutReady = createAction('CHECKOUT_READY');
/** An order was placed. For the next one the payment method, billing address and delivery method are chosen anew. */
export const choicesReset = createAction('CHECKOUT_CHOICES_ENDED');
export const checkoutClosed = createAction('CHECKOUT_CLOSED');

const initial: CheckoutPageState = {
  isCollected: false,
  deliveryMethods: [],
  paymentMethods: [],
  done: {},
  isOpen: false,
  isReady: false,
  isUpdating: false,
  isOrdering: false,
};
const put = putInto<CheckoutPageState>();

function forget({ done }: CheckoutPageState, first: Step) {
  for (const step of STEPS.slice(STEPS.indexOf(first))) delete done[step];
}

/** The order that the shopper is about to place. */
export const CheckoutPageReducer = addSlice('CheckoutPageReducer', initial, (cases) =>
  cases
    .addCase(collectionChosen, (page, { payload: isCollected }) => {
      delete page.refusal;
      page.isCollected = isCollected;
      delete page.collector;
      // Collected orders have other payment methods.
      page.paymentMethods = [];
      delete page.paymentMethod;
      forget(page, 'delivery');
      page.hasOldTotals = true;
    })
    .addCase(collectionRestored, (page, { payload: isCollected }) => {
      page.isCollected = isCollected;
      if (!isCollected) return;
      page.paymentMethods = [];
      page.hasOldTotals = true;
    })
    .addCase(loadCustomerDetails, put('collector'))
    .addCase(deliveryMethodChosen, put('deliveryMethod'))
    .addCase(paymentMethodChosen, put('paymentMethod'))
    .addCase(pointsChangeStarted, (page) => {
      page.isChangingPoints = true;
      delete page.pointsFailure;
    })
    .addCase(pointsChangeEnded, (page, { payload }) => {
      delete page.isChangingPoints;
      page.pointsFailure = payload;
      forget(page, 'paymentMethod');
    })
    .addCase(billingAnswered, put('isBilledToDeliveryAddress'))
    // A guest has filled in an address form. If it was the one for the delivery, the bill goes to that address, too.
    .addCase(initCustomerData, (page, { payload: { isBilling = false } }) => {
      page.isBilledToDeliveryAddress = !isBilling;
    })
    // The offered delivery and payment methods, and the answer about the billing address, belong to the guest's address and
    // not to those of the customer.
    .addCase(loginSuccess, (page) => {
      delete page.isBilledToDeliveryAddress;
      page.deliveryMethods = [];
      page.paymentMethods = [];
      forget(page, 'deliveryMethods');
    })
    .addCase(updatingChanged, put('isUpdating'))
    .addCase(stepDone, (page, { payload: { step, shown, changes } }) => {
      Object.assign(page, changes);
      page.done[step] = shown;
      if (step === 'totals') delete page.hasOldTotals;
    })
    .addCase(orderingChanged, put('isOrdering'))
    .addCase(refusalChanged, put('refusal'))
    .addCase(stepForgotten, (page, { payload: step }) => forget(page, step))
    .addCase(checkoutReady, (page) => {
      page.isReady = true;
    })
    .addCase(choicesReset, (page) => {
      delete page.paymentMethod;
      delete page.isBilledToDeliveryAddress;
      delete page.deliveryMethod;
    })
    .addCase(checkoutClosed, (page) => {
      page.isOpen = false;
      page.isReady = false;
    })
    .addCase(checkoutOpened, (page) => {
      page.isOpen = true;
      page.isReady = false;
      delete page.collector;
      page.done = {};
      // A shopper who wanted another billing address, but has not given one, is no longer asked for it.
      if (!page.isBilledToDeliveryAddress) delete page.isBilledToDeliveryAddress;
      delete page.refusal;
      delete page.pointsFailure;
    }),
);

export const getCheckout = CheckoutPageReducer((page) => page);

const orderOfGuest = () => `order of ${getGuestUserCartId()}`;
/** Whether any tab of the browser is ordering the guest's cart, also a tab in which the shopper hasn't signed in yet. */
export const isOrderingInAnyTab = async () => !!getGuestUserCartId() && isActivityInAnyTab(orderOfGuest());

/** Runs `place`, which may place an order. Nothing can be pressed or changed until it has ended. */
export async function whileOrdering<Answer>(place: () => Promise<Answer>) {
  const session = sessionSignal();
  store.dispatch(orderingChanged(true));
  const order = place();
  const announcement = announceActivity(orderOfGuest(), Promise.allSettled([order]));
  try {
    return await order;
  } finally {
    await announcement;
    // The next shopper may be ordering by then.
    if (!session.aborted) store.dispatch(orderingChanged(false));
  }
}
/** Changes to the cart wait for this, because an order must contain what the page showed when the shopper placed it. */
export const waitForOrder = () => until(() => !getCheckout().isOrdering);

const isBusy = () => getCheckout().isOrdering || getCheckout().isUpdating;
/**
 * Calls `begin` as soon as the app is sending neither an order nor a checkout step. When several callers wait, the first one
 * may make the checkout busy again: the others then go on waiting.
 */
export async function whenCheckoutIdle<Answer>(begin: () => Answer) {
  while (isBusy()) await until(() => !isBusy());
  return begin();
}

/** A guest's address, or the one with this mark in the customer's address book. */
function addressFor(mark: 'default_shipping' | 'default_billing', root: RootState) {
  if (!isGuestUser(root)) return getSavedAddresses(root).find((address) => address[mark]);
  const market = getMarketConfig(root);
  const places = getPlaces(root);
  const typed = mark === 'default_shipping' ? getGuestContact(root) : getGuestBilling(root);
  return market && places && guestAddress(typed, market, places);
}

/**
 * The code of the payment method. If points pay the whole order, they are the payment method. If they pay a part of it, cash
 * on delivery isn't possible. What the shopper has chosen applies again once the points are taken off.
 */
function paymentFor(totals: CartTotals | undefined, chosen: string | undefined) {
  if (!totals) return chosen;
  const { byPoints, balance } = splitTotal(totals);
  if (!byPoints) return chosen;
  if (!balance) return 'orvi_payment';
  return isPaidAtDoor({ paymentMethod: chosen }) ? undefined : chosen;
}

/** The order as the page shows it. */
export function getDraft(root = store.getState()): CheckoutDraft {
  const { deliveryMethod, isBilledToDeliveryAddress, isCollected, collector, ...page } = getCheckout(root);
  const paymentMethod = paymentFor(
    getCartTotal(root),
    methodCodeToPay(getCards(root), page.paymentMethod, page.paymentMethods),
  );
  const lines = getCartItems(root).map(({ quote_id, item_id, qty }) => [quote_id, item_id, qty]);
  const cart = lines.length ? JSON.stringify(lines) : undefined;
  const own = addressFor('default_billing', root);
  if (isCollected) {
    const market = getMarketConfig(root);
    const place = collector && market && collectionAt(collector, market, getPlaces(root));
    return { cart, ...place, billing: own, deliveryMethod: COLLECTION.method_code, paymentMethod };
  }
  const delivery = addressFor('default_shipping', root);
  const market = getMarketConfig(root);
  // The shop refuses a billing address that is abroad or lacks a part. The page only shows it once the shop has accepted it,
  // so nobody could correct an old one.
  const isUsable = !!own && own !== delivery && !!market && isServed(own, market);
  const other = !isBilledToDeliveryAddress && isUsable ? own : undefined;
  // If the shopper wants another billing address, there is none until they have given it.
  const billing = other ?? (isBilledToDeliveryAddress === false ? undefined : delivery);
  return { cart, delivery, billing, deliveryMethod, paymentMethod };
}
