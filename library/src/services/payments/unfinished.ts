import {
  KNET_FINALIZE_DRUPAL,
  KNET_GET_INCREMENT_ID_ORDER_CURRENCY_CODE,
  KNET_POST_COMMENT_IN_ORDER,
} from '../../api/payments';
import { generatePayloadForCards, generateSelectedPaymentMethodPayload } from '../../domain/payments/methods';
import { json, needed, record, text, type Read } from '../../domain/read';
import { t } from '../../i18n';
import { storage } from '../../platform/storage';
import { cartName, Declined, placeOrder, setMethod, tell } from './shop';

// Some providers take the money before there is an order. Should the way to the order break off, it goes on there the
// next time, before anything else is paid.

const payment = record({
  cart: needed(text),
  method: needed(text),
  /** The payment's own name: with the card service, or with KNET. */
  token: text,
  stateKey: text,
});
type Payment = Read<typeof payment>;

const ENTRY = 'unfinishedPayment';

/** The device keeps it over a new start. */
export async function begin(started: Omit<Payment, 'cart'>) {
  const whole = { ...started, cart: cartName() };
  await storage.set(ENTRY, JSON.stringify(whole));
  return whole;
}

/** Nothing when nothing of this cart is paid. */
export async function unfinishedPayment() {
  const started = json(payment)(await storage.get(ENTRY));
  return started?.cart === cartName() ? started : undefined;
}
const forget = () => storage.remove(ENTRY);

const capture = record({ result: text, amount: text, transaction_id: text, payment_id: text });
const reference = record({ increment_id: text, order_currency_code: text });

let last: { orderId?: number; receipt?: Read<typeof capture> } = {};
/** What KNET said of the payment of an order, where it said so before there was one. */
export const knetReceipt = (orderId: number) => (last.orderId === orderId ? last.receipt : undefined);

/** Writes into the order what KNET said. The order stands without it, too. */
async function annotate(orderId: number, { amount, transaction_id }: Read<typeof capture>) {
  const { data } = await tell(KNET_GET_INCREMENT_ID_ORDER_CURRENCY_CODE(orderId), {});
  const { increment_id, order_currency_code: currency } = reference(data) ?? {};
  const comment = `The authorized amount is ${currency} ${amount}. Transaction ID: ${transaction_id}`;
  const statusHistory = {
    comment,
    entity_name: 'invoice',
    is_customer_notified: 0,
    is_visible_on_front: 0,
    parent_id: orderId,
  };
  const body = { comment: { increment_id, statusHistory } };
  await tell(KNET_POST_COMMENT_IN_ORDER(), { method: 'POST', body });
}

/** Places the order for what is paid. */
export async function finish({ method, token, stateKey }: Payment) {
  const receipt = stateKey ? capture((await tell(KNET_FINALIZE_DRUPAL(stateKey), {})).data) : undefined;
  if (stateKey && receipt?.result !== 'CAPTURED') {
    await forget();
    const { transaction_id: transactionId, payment_id: paymentId, result } = receipt ?? {};
    throw new Declined(transactionId && t('knet_transaction_failed', { transactionId, paymentId, result }));
  }
  await setMethod(
    token
      ? generatePayloadForCards(method, { cko_payment_token: token })
      : generateSelectedPaymentMethodPayload(method),
  );
  const { orderId } = await placeOrder();
  last = { orderId, receipt };
  await forget();
  if (receipt && orderId) annotate(orderId, receipt).catch(() => undefined);
  return orderId;
}
