import { saysCartIsGone } from '../basket/cart';
import { json, number, record, text } from '../read';

/** Why an order, or a step towards it, did not come about. */
export interface Refusal {
  /** The shop's own words, where it has some. */
  message?: string;
  /** The app's words. */
  key?:
    | 'transaction_failed'
    | 'transaction_declined'
    | 'sorry_one_or_more_basket'
    | 'something_went_wrong'
    | 'order_not_placed'
    | 'order_unknown'
    | 'order_look_for_email'
    | 'payment_page_left'
    | 'bag_changed'
    | 'basket_expired_text';
  /** What it means beyond this order: there is no such cart, it has to be changed first, or the session has ended. */
  about?: 'cart' | 'basket' | 'session';
}

const said = record({ message: text, code: number, status: text, error: text });
const inner = json(record({ message: text }));

/** Some services wrap what they say into the text of a record, with a bracket too many. */
const unwrapped = (message: string) =>
  message.includes(']') ? (inner(message.replace(']', ''))?.message ?? message) : message;

const NOT_IN_STOCK = 'Some of the products are out of stock.';
/** The order can't be placed before the basket has changed. */
const NEEDS_CHANGES = 9010;

/** What the shopper is told of an answer that is none, or says no. */
export function refusalIn(body: unknown, status?: number): Refusal {
  if (status === 401) return { key: 'transaction_declined', about: 'session' };
  const { message = '', code, status: name, error } = said(body) ?? {};
  if (code === NEEDS_CHANGES && message) return { message, about: 'basket' };
  if (message.includes(NOT_IN_STOCK)) return { key: 'sorry_one_or_more_basket', about: 'basket' };
  if (saysCartIsGone(body)) return { key: 'basket_expired_text', about: 'cart' };
  if (message.includes('70105')) return { key: 'transaction_failed' };
  if (message.includes('Transaction has been declined')) return { key: 'transaction_declined' };
  if (message.includes('Unable to read response')) return { key: 'something_went_wrong' };
  if (message) return { message: unwrapped(message) };
  if (`${name} ${error}`.includes('400 Bad Request')) return { key: 'transaction_failed' };
  return name && error ? { message: `${name} ${error}` } : { key: 'something_went_wrong' };
}

/** Whether it is the payment that the shop refuses, and not the order. */
export const declinesPayment = (body: unknown) =>
  /70105|Transaction has been declined/.test(said(body)?.message ?? '');

/** Whether an answer says no, though it came as a success. */
export const isRefusal = (body: unknown) => said(body)?.message !== undefined;
