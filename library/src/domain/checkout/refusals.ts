import { isCartGone } from '../basket/cart';
import { json, number, record, text } from '../read';
import { messageForShopper } from '../refusals';

/** Why an order, or a step before it, failed. */
export interface Refusal {
  /** The shop's own message, if it sent one. */
  message?: string;
  /** The key of the app's message. */
  key?:
    | 'transaction_failed'
    | 'transaction_declined'
    | 'sorry_one_or_more_basket'
    | 'something_went_wrong'
    | 'order_not_placed'
    | 'order_unknown'
    | 'order_look_for_email'
    | 'payment_page_left'
    | 'payment_made'
    | 'bag_changed'
    | 'basket_expired_text';
  /** What prevents another try: the cart no longer exists, the basket has to change, or the session has ended. */
  about?: 'cart' | 'basket' | 'session';
  /** A step before the order has failed. This is no longer true once the steps are sent again. */
  isOfStep?: boolean;
}

const errorRecord = record({ message: text, code: number, status: text, error: text });
const inner = json(record({ message: text }));

/** Some services send JSON as the message, with a stray bracket in it. */
const unwrapped = (message: string) =>
  message.includes(']') ? (inner(message.replace(']', ''))?.message ?? message) : message;

const NOT_IN_STOCK = 'Some of the products are out of stock.';
/** The shop's error code for an order that can't be placed before the basket has changed. */
const NEEDS_CHANGES = 9010;

/** What a failed request or a refusal means to the shopper. */
export function refusalIn(body: unknown, status?: number): Refusal {
  if (status === 401) return { key: 'transaction_declined', about: 'session' };
  const { message = '', code, status: name, error } = errorRecord(body) ?? {};
  if (code === NEEDS_CHANGES && message) return { message: messageForShopper(body, status), about: 'basket' };
  if (message.includes(NOT_IN_STOCK)) return { key: 'sorry_one_or_more_basket', about: 'basket' };
  if (isCartGone(body)) return { key: 'basket_expired_text', about: 'cart' };
  if (message.includes('70105')) return { key: 'transaction_failed' };
  if (message.includes('Transaction has been declined')) return { key: 'transaction_declined' };
  if (message.includes('Unable to read response')) return { key: 'something_went_wrong' };
  if (!message && `${name} ${error}`.includes('400 Bad Request')) return { key: 'transaction_failed' };
  const shown = messageForShopper(message ? body : { message: name && error && `${name} ${error}` }, status);
  return shown ? { message: unwrapped(shown) } : { key: 'something_went_wrong' };
}

/** Whether the shop has refused the payment rather than the order. */
export const isPaymentDeclined = (body: unknown) =>
  /70105|Transaction has been declined/.test(errorRecord(body)?.message ?? '');
