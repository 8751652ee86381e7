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
  /** The order that this cart has become in another way. */
  order: number,
  /** Where the confirmation of the order goes. */
  email: or(text, ''),
  agreed: or(agreement, {}),
  method: needed(text),
  /** The address of its page, which also identifies it. */
  url: needed(text),
  kind: needed(oneOf<PageKind>('capture', 'order', 'card', 'mada')),
  startedAt: needed(number),
  /** KNET's key, by which it reports the payment. */
  stateKey: text,
  /** When it was first known to be unpaid after a day. */
  unpaidAt: number,
  /** The page still stands where it began. Only phones can tell. */
  isUntouched: flag,
  /** How its page has ended. */
  result: record({ isPaid: needed(flag), orderId: text, token: text }),
  /** The shopper has said that nothing was paid on the page. */
  isDenied: flag,
});
export type Payment = Read<typeof payment>;

/**
 * Each payment that was begun on a page. It is removed when nothing was paid, when its money has become an order that the
 * shopper is shown, or when they have read that it won't: whatever else happens to the page, the cart or the session.
 */
const ledger = ownedList(UNFINISHED_PAYMENTS, payment);

export const { own: paymentsBegun, add: addPayment, takeOver: takeOverPayments } = ledger;

/** Payments of which money was taken for a cart, or may still be taken: they pay for the cart as it is. */
export const paymentsFor = async (cart: string) =>
  (await ledger.all()).filter((payment) => payment.cart === cart);

export const removePayment = (url: string) => ledger.remove((payment) => payment.url === url);
export const updatePayment = (url: string, changes: Partial<Payment>) =>
  ledger.update((payment) => payment.url === url, changes);
/** The shopper says that none of the payments for this cart was made. */
export const denyPayments = (cart: string) =>
  ledger.update((payment) => payment.cart === cart, { isDenied: true });

/** The shopper is shown this order. Other payments for its cart pay nothing. */
export async function closePayments({ cart, orderId, payment }: PlacedOrder) {
  if (payment) await removePayment(payment);
  await ledger.update((other) => other.cart === cart, { order: orderId });
}
