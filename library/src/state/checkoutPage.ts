import { createAction } from '@reduxjs/toolkit';
import { guestAddress, isSameAddress } from '../domain/checkout/addresses';
import type { Refusal } from '../domain/checkout/refusals';
import type { ShippingWay } from '../domain/checkout/shipping';
import type { Done, Draft, Step } from '../domain/checkout/steps';
import type { OfferedMethod } from '../domain/payments/methods';
import { getGuestBilling, getGuestContact, getSavedAddresses, initCustomerData } from './account';
import { getPlaces } from './addresses';
import { getCartItems } from './basket';
import { isGuestUser } from './login';
import { getMarketConfig } from './market';
import { putInto } from './putInto';
import { slice, store, type RootState } from './store';

interface CheckoutPageState {
  /** The ways to the address, and the one that is chosen. */
  ways: ShippingWay[];
  way?: string;
  /** How the shop lets this cart be paid, and what the shopper has chosen. */
  payments: OfferedMethod[];
  payment?: string;
  /** The shopper's own answer whether bills go where orders go. */
  isBilledThere?: boolean;
  /** What the shop has accepted or answered so far. */
  done: Done;
  /** The shop is being asked. */
  isAsking: boolean;
  /** The order is on its way: nothing else can be pressed, and nothing changes. */
  isOrdering: boolean;
  refusal?: Refusal;
}

interface Answer {
  step: Step;
  shown: string;
  changes?: Partial<Pick<CheckoutPageState, 'ways' | 'way' | 'payments' | 'payment'>>;
}

export const wayChosen = createAction<string>('CHECKOUT_WAY_CHOSEN');
export const paymentChosen = createAction<string>('CHECKOUT_PAYMENT_CHOSEN');
export const billingAnswered = createAction<boolean>('CHECKOUT_BILLING_ANSWERED');
export const askingChanged = createAction<boolean>('CHECKOUT_ASKING');
export const stepDone = createAction<Answer>('CHECKOUT_STEP_DONE');
export const orderingChanged = createAction<boolean>('CHECKOUT_ORDERING');
/** Something did not come about. With nothing, the shopper needs not read of it any more. */
export const refused = createAction<Refusal | undefined>('CHECKOUT_REFUSED');
/** How the cart is paid has to be told again. */
export const paymentForgotten = createAction('CHECKOUT_PAYMENT_FORGOTTEN');
/** A new visit: the shopper's choices stand, but all is told and asked anew. */
export const checkoutOpened = createAction('CHECKOUT_OPENED');

const initial: CheckoutPageState = {
  ways: [],
  payments: [],
  done: {},
  isAsking: false,
  isOrdering: false,
};
const put = putInto<CheckoutPageState>();

/** The order that the shopper is about to place. */
export const CheckoutPageReducer = slice('CheckoutPageReducer', initial, (cases) =>
  cases
    .addCase(wayChosen, put('way'))
    .addCase(paymentChosen, put('payment'))
    .addCase(billingAnswered, put('isBilledThere'))
    // Bills go with a guest's orders, unless the guest has just said where else.
    .addCase(initCustomerData, (page, { payload: { isBilling = false } }) => {
      page.isBilledThere = !isBilling;
    })
    .addCase(askingChanged, put('isAsking'))
    .addCase(stepDone, (page, { payload: { step, shown, changes } }) => {
      Object.assign(page, changes);
      page.done[step] = shown;
    })
    .addCase(orderingChanged, put('isOrdering'))
    .addCase(refused, put('refusal'))
    .addCase(paymentForgotten, ({ done }) => void delete done.payment)
    .addCase(checkoutOpened, (page) => {
      page.done = {};
      delete page.refusal;
    }),
);

export const getCheckout = CheckoutPageReducer((page) => page);

/** Where a guest wants something sent, or a customer with this mark in their address book. */
function addressFor(mark: 'default_shipping' | 'default_billing', root: RootState) {
  if (!isGuestUser(root)) return getSavedAddresses(root).find((address) => address[mark]);
  const market = getMarketConfig(root);
  const places = getPlaces(root);
  const typed = mark === 'default_shipping' ? getGuestContact(root) : getGuestBilling(root);
  return market && places && guestAddress(typed, market, places);
}

/** The order as the page shows it. */
export function getDraft(root = store.getState()): Draft {
  const { way, payment, isBilledThere: answer } = getCheckout(root);
  const delivery = addressFor('default_shipping', root);
  const own = addressFor('default_billing', root);
  const other = own && delivery && !isSameAddress(own, delivery) ? own : undefined;
  const isBilledThere = answer ?? !other;
  const lines = getCartItems(root).map(({ quote_id, item_id, qty }) => [quote_id, item_id, qty]);
  return {
    cart: lines.length ? JSON.stringify(lines) : undefined,
    delivery,
    billing: isBilledThere ? delivery : other,
    way,
    payment,
  };
}
