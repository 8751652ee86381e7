import type { PageKind, PageResult } from '../../domain/payments/pages';
import { flag, needed, number, oneOf, or, record, text, type Read } from '../../domain/read';
import { agreement } from './agreement';
import { UNFINISHED_PAYMENTS } from './entries';
import { ownedList } from './ownedList';
import { findRequestedOrder, forgetRequest, notePaidPage, type RequestedOrder } from './requestedOrder';
import type { PlacedOrder } from './requests';

const payment = record({
  /** Who pays. */
  owner: needed(text),
  /** The cart that it pays for. */
  cart: needed(text),
  /** The id of the order that the cart has become. As far as the app knows, this payment has not paid for it. */
  order: number,
  /** Where the confirmation of the order goes. */
  email: or(text, ''),
  agreed: or(agreement, {}),
  method: needed(text),
  /** The address of its page, which also identifies it. */
  url: needed(text),
  kind: needed(oneOf<PageKind>('capture', 'order', 'card', 'mada')),
  startedAt: needed(number),
  /** The key with which KNET is asked how the payment has ended. */
  stateKey: text,
  /** When KNET or the page first said, more than a day after the start, that nothing had been paid. */
  unpaidAt: number,
  /** How its page has ended. */
  result: record({ isPaid: needed(flag), orderId: text, token: text }),
  /** The shopper has said that nothing was paid on the page, or has left the page after it showed a refusal. */
  isDenied: flag,
});
export type Payment = Read<typeof payment>;

/**
 * The payments that were begun on a page. Whatever happens to the page, the cart or the session, each payment is kept until
 * it is certain that nothing was paid, or until the shopper has been shown the order or told that the payment can't be used.
 */
const ledger = ownedList(UNFINISHED_PAYMENTS, payment);

export const { own: findOwnPayments, add: addPayment, takeOver: takeOverPayments } = ledger;

/** The payments that were made for a cart, or may still be made. They can't pay for it once its total has changed. */
export const paymentsFor = async (cart: string) =>
  (await ledger.all()).filter((payment) => payment.cart === cart);

export const removePayment = (url: string) => ledger.remove((payment) => payment.url === url);
export const updatePayment = (url: string, changes: Partial<Payment>) =>
  ledger.update((payment) => payment.url === url, changes);

/** Whether the shop may place an order when this payment is made on its page. */
const mayPlaceOrder = ({ kind, result }: Payment) => !result && (kind === 'order' || kind === 'card');

/** Forgets a request that has placed no order, unless a payment page may still place the order for its cart. */
export async function endRequest(order: RequestedOrder) {
  const page = (await paymentsFor(order.cart)).find(mayPlaceOrder);
  await forgetRequest(order, page?.url);
}

/** To be called when nothing was paid on the page of this payment. */
async function endRequestOfPage({ cart, url }: Payment) {
  const order = await findRequestedOrder(cart);
  if (order?.payment === url) await endRequest(order);
}

/** Forgets a payment, and the order that it was to pay: nothing was paid on its page, and nothing will be. */
export async function removeUnpaidPayment(payment: Payment) {
  await removePayment(payment.url);
  await endRequestOfPage(payment);
}

/** Keeps how the page of a payment has ended. */
export async function keepPageResult(payment: Payment, result: PageResult) {
  const isOrdered = result.isPaid && mayPlaceOrder(payment);
  await Promise.all([updatePayment(payment.url, { result }), isOrdered && notePaidPage(payment, result)]);
  if (!result.isPaid && !result.staysOpen) await endRequestOfPage(payment);
}

/** The shopper says that none of the payments for this cart was made. */
export const markPaymentsDenied = (cart: string) =>
  ledger.update((payment) => payment.cart === cart, { isDenied: true });

/**
 * Removes the payment of an order that the shopper is shown. The order is noted in the cart's other payments, since one of
 * them may turn out to have paid it.
 */
export async function closePayments({ cart, orderId, payment }: PlacedOrder) {
  if (payment) await removePayment(payment);
  await ledger.update((other) => other.cart === cart, { order: orderId });
}
