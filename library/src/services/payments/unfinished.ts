import {
  KNET_FINALIZE_DRUPAL,
  KNET_GET_INCREMENT_ID_ORDER_CURRENCY_CODE,
  KNET_POST_COMMENT_IN_ORDER,
} from '../../api/payments';
import { statusOf } from '../../api/call';
import { HttpFailure } from '../../api/http';
import { declinesPayment } from '../../domain/checkout/refusals';
import { generatePayloadForCards, generateSelectedPaymentMethodPayload } from '../../domain/payments/methods';
import { json, needed, record, text, type Read } from '../../domain/read';
import { report } from '../../platform/failures';
import { storage } from '../../platform/storage';
import { UNFINISHED_PAYMENT } from './entries';
import { ask, cartName, placeOrder, setMethod } from './shop';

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

/** The device keeps it over a new start. One that can't goes on all the same. */
export const begin = (started: Omit<Payment, 'cart'>) =>
  storage.set(UNFINISHED_PAYMENT, JSON.stringify({ ...started, cart: cartName() })).catch(report);
export const forget = () => storage.remove(UNFINISHED_PAYMENT).catch(report);

const capture = record({ result: text, amount: text, transaction_id: text, payment_id: text });
/** What KNET says of a payment. */
type Receipt = Read<typeof capture>;

export async function askKnet(stateKey: string): Promise<Receipt> {
  const response = await ask(KNET_FINALIZE_DRUPAL(stateKey));
  const receipt = capture(response.data);
  if (!receipt) throw new HttpFailure('KNET does not say how the payment went', response);
  return receipt;
}
export const isCaptured = ({ result }: Receipt) => result === 'CAPTURED';

/** So KNET answers when it knows no such payment, or no longer. */
const UNKNOWN: (number | undefined)[] = [400, 404, 410];

/** Money that was taken for this cart. */
interface Taken {
  method: string;
  token?: string;
  receipt?: Receipt;
}

/** Nothing when nothing of this cart is paid. */
export async function paidBefore(): Promise<Taken | undefined> {
  const started = json(payment)(await storage.get(UNFINISHED_PAYMENT));
  if (started?.cart !== cartName()) return undefined;
  const { method, token, stateKey } = started;
  if (!stateKey) return { method, token };
  const receipt = await askKnet(stateKey).catch((failure) => {
    if (!UNKNOWN.includes(statusOf(failure))) throw failure;
  });
  return receipt && isCaptured(receipt) ? { method, receipt } : undefined;
}

const reference = record({ increment_id: text, order_currency_code: text });

let last: { orderId?: number; receipt?: Receipt } = {};
/** What KNET said of the payment of an order, where it said so before there was one. */
export const knetReceipt = (orderId: number) => (last.orderId === orderId ? last.receipt : undefined);

/** Writes into the order what KNET said. The order stands without it, too. */
async function annotate(orderId: number, { amount, transaction_id }: Receipt) {
  const { data } = await ask(KNET_GET_INCREMENT_ID_ORDER_CURRENCY_CODE(orderId));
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
  await ask(KNET_POST_COMMENT_IN_ORDER(), { method: 'POST', body });
}

/** Whether the shop has declined the payment itself, which is of no use to any order then. */
export const isUseless = (failure: unknown) =>
  failure instanceof HttpFailure && declinesPayment(failure.response?.data);

/** Places the order for what is paid. */
export async function finish({ method, token, receipt }: Taken) {
  try {
    await setMethod(
      token
        ? generatePayloadForCards(method, { cko_payment_token: token })
        : generateSelectedPaymentMethodPayload(method),
    );
    const { orderId } = await placeOrder();
    if (!orderId) return undefined;
    await forget();
    last = { orderId, receipt };
    if (receipt) annotate(orderId, receipt).catch(() => undefined);
    return orderId;
  } catch (failure) {
    if (isUseless(failure)) await forget();
    throw failure;
  }
}
