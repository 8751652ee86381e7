import { createAction } from '@reduxjs/toolkit';
import { collectionAt, guestAddress, isSameAddress } from '../domain/checkout/addresses';
import type { Refusal } from '../domain/checkout/refusals';
import { COLLECTION, type ShippingWay } from '../domain/checkout/shipping';
import { STEPS, type Done, type CheckoutDraft, type Step } from '../domain/checkout/steps';
import type { OfferedMethod } from '../domain/payments/methods';
import { getGuestBilling, getGuestContact, getSavedAddresses, initCustomerData } from './account';
import { getPlaces } from './addresses';
import { getCartItems } from './basket/cart';
import { isGuestUser } from './login';
import { getMarketConfig } from './market';
import { codeToPay, getCards } from './payments/cards';
import { putInto } from './putInto';
import { slice, store, until, type RootState } from './store';
import { loadCustomerDetails, type CollectorDetails } from './stores';

interface CheckoutPageState {
  /** The order waits in a store in place of being brought. */
  isCollected: boolean;
  /** Who collects it, and where; missing until the shopper has said so for this order. */
  collector?: CollectorDetails;
  /** The ways to the address, and the one that is chosen. */
  ways: ShippingWay[];
  way?: string;
  /** How the shop lets this cart be paid, and what the shopper has chosen. */
  payments: OfferedMethod[];
  payment?: string;
  /** The cart's totals still hold what it costs the other way: to bring the order, or to collect it. */
  hasOldTotals?: boolean;
  /** The shopper's own answer whether bills go where orders go. */
  isBilledThere?: boolean;
  /** What the shop has accepted or answered so far. */
  done: Done;
  /** The shop is being asked. */
  isUpdating: boolean;
  /** The order is on its way: nothing else can be pressed, and nothing changes. */
  isOrdering: boolean;
  refusal?: Refusal;
}

interface Answer {
  step: Step;
  shown: string;
  changes?: Partial<Pick<CheckoutPageState, 'ways' | 'way' | 'payments' | 'payment'>>;
}

/** The shopper wants to collect the order, or to have it brought. */
export const collectingChosen = createAction<boolean>('CHECKOUT_COLLECTING_CHOSEN');
export const wayChosen = createAction<string>('CHECKOUT_WAY_CHOSEN');
/** With nothing, the former choice is no longer offered. */
export const paymentChosen = createAction<string | undefined>('CHECKOUT_PAYMENT_CHOSEN');
/** With nothing, their addresses say it. */
export const billingAnswered = createAction<boolean | undefined>('CHECKOUT_BILLING_ANSWERED');
export const updatingChanged = createAction<boolean>('CHECKOUT_UPDATING');
export const stepDone = createAction<Answer>('CHECKOUT_STEP_DONE');
export const orderingChanged = createAction<boolean>('CHECKOUT_ORDERING');
/** Something did not come about. With nothing, the shopper needs not read of it any more. */
export const refused = createAction<Refusal | undefined>('CHECKOUT_REFUSED');
/** This has to be asked or told again, and all that follows from it. */
export const stepForgotten = createAction<Step>('CHECKOUT_STEP_FORGOTTEN');
/** A new visit: the shopper's choices stand, but all is told and asked anew. */
export const checkoutOpened = createAction('CHECKOUT_OPENED');

const initial: CheckoutPageState = {
  isCollected: false,
  ways: [],
  payments: [],
  done: {},
  isUpdating: false,
  isOrdering: false,
};
const put = putInto<CheckoutPageState>();

function forget({ done }: CheckoutPageState, first: Step) {
  for (const step of STEPS.slice(STEPS.indexOf(first))) delete done[step];
}

/** The order that the shopper is about to place. */
export const CheckoutPageReducer = slice('CheckoutPageReducer', initial, (cases) =>
  cases
    .addCase(collectingChosen, (page, { payload: isCollected }) => {
      delete page.refusal;
      if (page.isCollected === isCollected) return;
      page.isCollected = isCollected;
      delete page.collector;
      // A store takes other payments than whoever brings the order.
      page.payments = [];
      delete page.payment;
      forget(page, 'delivery');
      page.hasOldTotals = true;
    })
    .addCase(loadCustomerDetails, put('collector'))
    .addCase(wayChosen, put('way'))
    .addCase(paymentChosen, put('payment'))
    .addCase(billingAnswered, put('isBilledThere'))
    // Bills go with a guest's orders, unless the guest has just said where else.
    .addCase(initCustomerData, (page, { payload: { isBilling = false } }) => {
      page.isBilledThere = !isBilling;
    })
    .addCase(updatingChanged, put('isUpdating'))
    .addCase(stepDone, (page, { payload: { step, shown, changes } }) => {
      Object.assign(page, changes);
      page.done[step] = shown;
      if (step === 'totals') delete page.hasOldTotals;
    })
    .addCase(orderingChanged, put('isOrdering'))
    .addCase(refused, put('refusal'))
    .addCase(stepForgotten, (page, { payload: step }) => forget(page, step))
    .addCase(checkoutOpened, (page) => {
      page.isCollected = false;
      delete page.collector;
      page.done = {};
      delete page.refusal;
    }),
);

export const getCheckout = CheckoutPageReducer((page) => page);
/** Changes to the cart wait for this: an order contains what the page showed when it was requested. */
export const orderEnded = () => until(() => !getCheckout().isOrdering);

/** Where a guest wants something sent, or a customer with this mark in their address book. */
function addressFor(mark: 'default_shipping' | 'default_billing', root: RootState) {
  if (!isGuestUser(root)) return getSavedAddresses(root).find((address) => address[mark]);
  const market = getMarketConfig(root);
  const places = getPlaces(root);
  const typed = mark === 'default_shipping' ? getGuestContact(root) : getGuestBilling(root);
  return market && places && guestAddress(typed, market, places);
}

/** The order as the page shows it. */
export function getDraft(root = store.getState()): CheckoutDraft {
  const { way, isBilledThere: answer, isCollected, collector, ...page } = getCheckout(root);
  const payment = codeToPay(getCards(root), page.payment, page.payments);
  const lines = getCartItems(root).map(({ quote_id, item_id, qty }) => [quote_id, item_id, qty]);
  const cart = lines.length ? JSON.stringify(lines) : undefined;
  const own = addressFor('default_billing', root);
  if (isCollected) {
    const market = getMarketConfig(root);
    const places = getPlaces(root);
    const place = collector && market && places && collectionAt(collector, market, places);
    return { cart, ...place, billing: own, way: COLLECTION.method_code, payment };
  }
  const delivery = addressFor('default_shipping', root);
  const other = own && delivery && !isSameAddress(own, delivery) ? own : undefined;
  const isBilledThere = answer ?? !other;
  return { cart, delivery, billing: isBilledThere ? delivery : other, way, payment };
}
