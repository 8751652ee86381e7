import type { PageKind } from '../../domain/payments/pages';
import { flag, needed, number, oneOf, or, record, text, type Read } from '../../domain/read';
import { agreement } from './agreement';
import { UNFINISHED_PAYMENTS } from './entries';
import { ownedList } from './ownedList';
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
  /** The page is still at its first address: nothing was done there. Only phones report the address. */
  isUntouched: flag,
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
