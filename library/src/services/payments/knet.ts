import { statusOf } from '../../api/call';
import {
  KNET_FINALIZE_DRUPAL,
  KNET_GET_INCREMENT_ID_ORDER_CURRENCY_CODE,
  KNET_POST_COMMENT_IN_ORDER,
} from '../../api/payments';
import { acceptUnlessStatusFalse, request } from '../../api/request';
import { needed, record, text, type Read, type Reader } from '../../domain/read';

const quiet = { quiet: true };

const capture = record({ result: text, amount: text, transaction_id: text, payment_id: text });
/** What KNET reports about a payment. */
export type Receipt = Read<typeof capture>;

/**
 * For a refused payment, KNET may leave out `result`. A response without any field of a receipt says nothing about the
 * payment, and counts as a failure.
 */
const receiptIn: Reader<Receipt> = (answer) => {
  const receipt = capture(answer);
  return receipt && Object.keys(receipt).length ? receipt : undefined;
};

/** The statuses with which KNET responds when it doesn't know a payment, or no longer knows it. */
const UNKNOWN: (number | undefined)[] = [400, 404, 410];

/** How a payment has ended. "open" means that it may still be made. */
export interface Ending {
  state: 'paid' | 'unpaid' | 'open';
  /** What KNET has answered. Empty if it doesn't know the payment. */
  receipt?: Receipt;
}

/** Asks KNET how a payment has ended. Without a response it counts as open. `hasEnded`: its page has ended. */
export async function askKnet(stateKey: string, hasEnded: boolean): Promise<Ending> {
  try {
    const receipt = await request(KNET_FINALIZE_DRUPAL(stateKey), receiptIn, quiet);
    if (receipt.result === 'CAPTURED') return { state: 'paid', receipt };
    // As long as the bank is busy, KNET reports a payment as not captured.
    return { state: hasEnded ? 'unpaid' : 'open', receipt };
  } catch (failure) {
    // This proves nothing: KNET may have answered an earlier request whose answer was lost.
    return { state: 'open', receipt: UNKNOWN.includes(statusOf(failure)) ? {} : undefined };
  }
}

const reference = record({ increment_id: needed(text), order_currency_code: needed(text) });

let last: { orderId?: number; receipt?: Receipt } = {};
/** The receipt that KNET gave for this order. Only the last receipt is kept. */
export const knetReceipt = (orderId: number) => (last.orderId === orderId ? last.receipt : undefined);

/** Keeps KNET's receipt for the confirmation, and adds it to the order as a comment. The order is valid without it. */
export async function attachReceipt(orderId: number, receipt: Receipt) {
  last = { orderId, receipt };
  const { amount = '', transaction_id = '' } = receipt;
  const order = await request(KNET_GET_INCREMENT_ID_ORDER_CURRENCY_CODE(orderId), reference, quiet);
  const { increment_id, order_currency_code: currency = '' } = order;
  const comment = `The authorized amount is ${currency} ${amount}. Transaction ID: ${transaction_id}`;
  const statusHistory = {
    comment,
    entity_name: 'invoice',
    is_customer_notified: 0,
    is_visible_on_front: 0,
    parent_id: orderId,
  };
  const body = { comment: { increment_id, statusHistory } };
  await request(KNET_POST_COMMENT_IN_ORDER(), acceptUnlessStatusFalse, {
    ...quiet,
    session: undefined,
    method: 'POST',
    body,
  });
}
