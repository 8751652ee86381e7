import { PLACE_ORDER, UPDATE_PAYMENT_METHOD } from '../../api/checkout';
import { callCart, acceptUnlessMessage, unlessMessage } from '../../api/request';
import type { SelectedPaymentMethodPayload } from '../../domain/payments/methods';
import { needed, number, record, text } from '../../domain/read';
import { t } from '../../i18n';
import type { Session } from '../../state/login';
import type { Agreement } from './agreement';
import type { cardShown } from './typedCard';

/** The answer to a request for an order: the order's id, or the page on which the order is still to be paid. */
export interface Placement {
  orderId?: number;
  page?: string;
  /** The payment method that the shop expects for an order that was paid on this page. */
  method?: string;
}

const page = { redirect_url: needed(text) };
const answer = record({
  method: text,
  redirect_url: text,
  extension_attributes: record({ fraudrule_response: record(page) }),
});

/**
 * A response with neither an order nor a page doesn't say whether the order was placed: the caller then has to look for the
 * order.
 */
export const placement = unlessMessage((body): Placement => {
  const { method, redirect_url, extension_attributes: more } = answer(body) ?? {};
  return { orderId: number(body), page: redirect_url ?? more?.fraudrule_response?.redirect_url, method };
});

export const placeOrder = (session: Session) =>
  callCart(
    (cartId) => PLACE_ORDER(true, cartId),
    () => PLACE_ORDER(false, ''),
    placement,
    { session, method: 'PUT', body: session.isGuest ? undefined : {}, quiet: true },
  );

export const setPaymentMethod = (
  session: Session,
  body: SelectedPaymentMethodPayload,
  options?: { quiet: boolean },
) =>
  callCart(
    (cartId) => UPDATE_PAYMENT_METHOD(true, cartId),
    () => UPDATE_PAYMENT_METHOD(false, ''),
    acceptUnlessMessage,
    { ...options, session, method: 'PUT', body },
  );

export interface Purchase {
  /** Who orders. */
  owner: string;
  cart: string;
  /** Where the confirmation goes. */
  email: string;
}

/** The shopper has pressed the button that places the order. */
export interface Press extends Purchase {
  /** Nothing is sent once it has ended. */
  session: Session;
  /** The code of the payment method. */
  code: string;
  /** The card that is to be charged. The checkout forgets its details when the shopper leaves. */
  card: ReturnType<typeof cardShown>;
  /** What the checkout showed. */
  agreed: Agreement;
  /** The shopper has chosen to go back to the payment page that they had left. */
  goesBack?: boolean;
  /** Whether the page with the button is still in front. */
  isFocused: () => boolean;
}

export interface PlacedOrder extends Purchase {
  orderId: number;
  /** The address of the page on which the order was paid, if there was one. */
  payment?: string;
}

/** The payment was refused, and no order was placed. The message is shown to the shopper. */
export class Declined extends Error {
  constructor(message = t('transaction_failed')) {
    super(message);
  }
}

/** No message is needed: the shopper has cancelled, or an alert tells them that an earlier payment can't be used. */
export class PaymentCancelled extends Error {}

/** The shopper has left the payment page before it ended: the payment may still be made. */
export class PageLeft extends Error {}

/**
 * The payment was made, but the cart could not be read, or the request for the order has failed: `cause` says why. The next
 * try uses the same payment.
 */
export class PaidOnly extends Error {}

/**
 * Nothing was ordered: the shop's cart differs from what the checkout shows, or could not be read. If it could not be read,
 * `cause` says why.
 */
export class CartChanged extends Error {}

/** The cart has changed since it was paid. It costs the same, so the next try uses the payment. */
export class PaidCartChanged extends CartChanged {}

/** Nothing was charged, because the shop no longer has this cart: it was ordered elsewhere, or has expired. */
export class CartGone extends Error {}
