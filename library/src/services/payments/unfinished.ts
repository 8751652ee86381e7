import {
  KNET_FINALIZE_DRUPAL,
  KNET_GET_INCREMENT_ID_ORDER_CURRENCY_CODE,
  KNET_POST_COMMENT_IN_ORDER,
} from '../../api/payments';
import { statusOf } from '../../api/call';
import { HttpFailure } from '../../api/http';
import { done, request } from '../../api/request';
import { declinesPayment } from '../../domain/checkout/refusals';
import { generatePayloadForCards, generateSelectedPaymentMethodPayload } from '../../domain/payments/methods';
import type { PageKind } from '../../domain/payments/pages';
import { flag, json, list, needed, number, oneOf, record, text, type Read } from '../../domain/read';
import { t } from '../../i18n';
import { report } from '../../platform/failures';
import { storage } from '../../platform/storage';
import { cartName } from '../basket/carts';
import { UNFINISHED_PAYMENTS } from './entries';
import { isPageOpen } from './pages';
import { Declined, placeOrder, setPaymentMethod } from './requests';

// The device keeps each payment that was begun on a page until it is known how it ended and, when money was taken, until
// an order has been placed with it. So no payment is repeated or lost when a page or the app is left.

const unfinishedPayment = record({
  /** The cart that it pays for. */
  cart: needed(text),
  method: needed(text),
  /** The address of its page, which also identifies it. */
  url: needed(text),
  kind: needed(oneOf<PageKind>('capture', 'order', 'card', 'mada')),
  startedAt: needed(number),
  /** KNET's key, by which it reports the payment. */
  stateKey: text,
  /** How its page has ended. */
  result: record({ isPaid: needed(flag), orderId: text, token: text }),
  /** The shopper has said that nothing was paid on the page. */
  isDenied: flag,
  /** An order was requested with its money. */
  isUsed: flag,
  /** The cart was ordered with another payment. */
  isLate: flag,
});
export type UnfinishedPayment = Read<typeof unfinishedPayment>;

const stored = json(list(unfinishedPayment));
const DAY = 24 * 60 * 60 * 1000;

const read = async () =>
  (stored(await storage.get(UNFINISHED_PAYMENTS)) ?? []).filter(
    ({ startedAt }) => startedAt > Date.now() - DAY,
  );

let lastChange = Promise.resolve();

/** One change after the other, so that none overwrites another. */
function change(edit: (payments: UnfinishedPayment[]) => UnfinishedPayment[]) {
  lastChange = lastChange
    .then(async () => {
      const payments = edit(await read());
      await (payments.length
        ? storage.set(UNFINISHED_PAYMENTS, JSON.stringify(payments))
        : storage.remove(UNFINISHED_PAYMENTS));
    })
    .catch(report);
  return lastChange;
}

/** The newest first. */
export const unfinishedPayments = () => lastChange.then(read);

export const addPayment = (payment: UnfinishedPayment) => change((payments) => [payment, ...payments]);
export const updatePayment = (url: string, changes: Partial<UnfinishedPayment>) =>
  change((payments) =>
    payments.map((payment) => (payment.url === url ? { ...payment, ...changes } : payment)),
  );
export const removePayment = (url: string) =>
  change((payments) => payments.filter((payment) => payment.url !== url));

/** The shopper says that none of the payments for this cart was made. */
export const denyPayments = (cart: string) =>
  change((payments) =>
    payments.map((payment) => (payment.cart === cart ? { ...payment, isDenied: true } : payment)),
  );

/**
 * For when the cart has become an order, or no longer exists. Only payments whose end can still be learnt are kept: the
 * shopper is told when one of them takes money after all.
 */
export const closePayments = (cart: string) =>
  change((payments) =>
    payments.flatMap((payment) => {
      if (payment.cart !== cart) return payment;
      const isKept = !payment.isUsed && (payment.stateKey || isPageOpen(payment.url));
      return isKept ? { ...payment, isLate: true } : [];
    }),
  );

const capture = record({ result: text, amount: text, transaction_id: text, payment_id: text });
/** What KNET reports of a payment. */
export type Receipt = Read<typeof capture>;

/** KNET's answers for a payment that it doesn't know, or no longer. */
const UNKNOWN: (number | undefined)[] = [400, 404, 410];

/** Without a result, "open" means that the payment may still be made. */
export async function stateOf({ stateKey, result }: UnfinishedPayment) {
  if (!stateKey) {
    const state = result ? (result.isPaid ? 'paid' : 'unpaid') : 'open';
    return { state, receipt: undefined } as const;
  }
  const receipt = await request(KNET_FINALIZE_DRUPAL(stateKey), capture, { quiet: true }).catch((failure) => {
    if (!UNKNOWN.includes(statusOf(failure))) throw failure;
  });
  if (receipt?.result === 'CAPTURED') return { state: 'paid', receipt } as const;
  // As long as the bank is busy, KNET reports a payment as not captured.
  return { state: receipt && !result ? 'open' : 'unpaid', receipt } as const;
}

const reference = record({ increment_id: text, order_currency_code: text });

let last: { orderId?: number; receipt?: Receipt } = {};
/** KNET's receipt for an order that was paid before it was placed. */
export const knetReceipt = (orderId: number) => (last.orderId === orderId ? last.receipt : undefined);

/** Adds KNET's receipt to the order as a comment. The order is valid without it. */
async function annotate(orderId: number, { amount, transaction_id }: Receipt) {
  const quiet = { quiet: true };
  const order = await request(KNET_GET_INCREMENT_ID_ORDER_CURRENCY_CODE(orderId), reference, quiet);
  const { increment_id, order_currency_code: currency } = order;
  const comment = `The authorized amount is ${currency} ${amount}. Transaction ID: ${transaction_id}`;
  const statusHistory = {
    comment,
    entity_name: 'invoice',
    is_customer_notified: 0,
    is_visible_on_front: 0,
    parent_id: orderId,
  };
  const body = { comment: { increment_id, statusHistory } };
  await request(KNET_POST_COMMENT_IN_ORDER(), done, { ...quiet, method: 'POST', body });
}

/**
 * Places the order for a payment that was made; undefined when only the shop knows its number. Money that the shop
 * refuses, because the cart has changed since, is given up, and the shopper is told.
 */
export async function orderWith({ url, method, result }: UnfinishedPayment, receipt?: Receipt) {
  const { token, orderId: placed } = result ?? {};
  if (placed || !(token || receipt)) {
    await removePayment(url);
    return number(placed);
  }
  await updatePayment(url, { isUsed: true });
  try {
    const payload = token
      ? generatePayloadForCards(method, { cko_payment_token: token })
      : generateSelectedPaymentMethodPayload(method);
    await setPaymentMethod(payload, { quiet: true });
    const { orderId } = await placeOrder();
    if (!orderId) return undefined;
    await removePayment(url);
    last = { orderId, receipt };
    if (receipt) annotate(orderId, receipt).catch(() => undefined);
    return orderId;
  } catch (failure) {
    if (!(failure instanceof HttpFailure && declinesPayment(failure.response?.data))) throw failure;
    await removePayment(url);
    throw new Declined(t('payment_unusable'));
  }
}

/**
 * Orders what was paid while nobody waited for it; undefined when nothing was. A payment for a cart that was ordered with
 * another one is of no use any more, and the shopper is told.
 */
export async function orderPaidBefore() {
  for (const payment of await unfinishedPayments()) {
    const isCurrent = payment.cart === cartName() && !payment.isLate;
    if (!isCurrent && !payment.isLate) continue; // It belongs to a shopper who has signed out.
    const { state, receipt } = await stateOf(payment);
    if (state === 'paid' && (isCurrent || payment.result?.orderId)) return orderWith(payment, receipt);
    if (state !== 'open') await removePayment(payment.url);
    if (state === 'paid') throw new Declined(t('payment_unusable'));
  }
  return undefined;
}
