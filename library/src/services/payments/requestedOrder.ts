import { isRefusal } from '../../api/call';
import { HttpFailure } from '../../api/http';
import { request } from '../../api/request';
import { GET_MY_ORDERS_URL } from '../../api/orders';
import { ordersPage, shippingOf } from '../../domain/orders/order';
import { list, needed, number, or, record, text, type Read } from '../../domain/read';
import { orElse } from '../../platform/failures';
import { pause } from '../../platform/pause';
import { currentSession, getCustomerId, isGuestUser, type Session } from '../../state/login';
import { getSelectedCountry } from '../../state/selection';
import { perSession } from '../../state/session';
import { cartName, isCartExpired } from '../basket/carts';
import { REQUESTED_ORDERS } from './entries';
import { ownedList } from './ownedList';
import type { PlacedOrder, Placement, Purchase } from './requests';

/** The customer's newest order apart from `others`, how it was delivered and paid; undefined before their first. */
async function newestOrder(session: Session, others: number[] = []) {
  const id = getCustomerId() ?? 0;
  const options = { session, quiet: true };
  const { items } = await request(GET_MY_ORDERS_URL(id, others.length + 1, 1), ordersPage, options);
  const order = items.find(({ entity_id }) => !others.includes(entity_id));
  return order && { id: order.entity_id, shipping: shippingOf(order), method: order.payment?.method };
}

/** Milliseconds in which the shop has to answer: a purchase goes on without. */
const PATIENCE = 5000;

/** The answers to what a customer's purchases have asked. One that comes late is there for whoever asks the same again. */
const answers = perSession(
  () => new Map<string, { order: ReturnType<typeof newestOrder>; isLate: Promise<'late'> }>(),
);

async function newestInTime(question: string, session: Session, others?: number[]) {
  const known = answers(session.signal);
  const answer = known.get(question) ?? {
    order: newestOrder(session, others).catch((failure) => {
      known.delete(question);
      throw failure;
    }),
    isLate: pause(PATIENCE).then(() => 'late' as const),
  };
  known.set(question, answer);
  const order = await Promise.race([answer.order, answer.isLate]);
  if (order === 'late') throw new HttpFailure('The shop has not told the newest order in time');
  return order;
}

const EARLIER = 'earlier';
/** The newest order as it was when the checkout opened. */
export const earlierOrder = (session = currentSession()) => newestInTime(EARLIER, session);
export const forgetEarlierOrder = () => void answers().delete(EARLIER);
const numberOf = (order: Awaited<ReturnType<typeof newestOrder>>) => order?.id ?? 0;

const requested = record({
  owner: needed(text),
  /** The shop has separate orders for each market. */
  market: needed(text),
  cart: needed(text),
  /** The address to which the confirmation goes. */
  email: or(text, ''),
  /** The customer's newest order before this one, 0 when it is their first; missing when it could not be loaded. */
  newest: number,
  /** The orders that other carts have become since. */
  others: list(number),
  /** The page of the payment that pays it: one that was made there, or that may still be made. */
  payment: text,
  /** The order was placed, and its confirmation has not been loaded yet. */
  orderId: number,
});
/** An order that the shop may have placed: its answer was lost, or it is paid on a page that places it. */
export type RequestedOrder = Read<typeof requested>;

/** The device keeps each until its confirmation has been loaded, or until it is known that it was not placed. */
const orders = ownedList(REQUESTED_ORDERS, requested);

export const takeOverOrders = orders.takeOver;
const ownOrders = async () => (await orders.own()).filter(({ market }) => market === getSelectedCountry());

/** The shopper's orders of which the outcome is not known. */
export const requestedOrders = async () => (await ownOrders()).filter(({ orderId }) => !orderId);
/** The same of one cart. */
export const requestedOrder = async (name = cartName()) =>
  (await orders.all()).find(({ cart, orderId }) => cart === name && !orderId);

/** Whether this cart has become an order, the confirmation of which is about to open. */
export const isOrdered = async (name = cartName()) =>
  (await orders.all()).some(({ cart, orderId }) => cart === name && !!orderId);

/** The first order that was placed without its confirmation having been loaded. */
export async function unconfirmedOrder(): Promise<PlacedOrder | undefined> {
  const placed = (await ownOrders()).flatMap(({ orderId, ...order }) =>
    orderId ? { ...order, orderId } : [],
  );
  return placed.at(-1);
}

/**
 * The order that a customer's cart has become, once it is gone; undefined if there is none, or if nobody knows which orders
 * there were before. When the shop has told that only after the request, it may have named this very order.
 */
export async function orderOf({ cart, newest, others }: RequestedOrder, session: Session) {
  const isLate = newest === undefined && answers(session.signal).has(EARLIER);
  const before = isLate ? numberOf(await earlierOrder(session)) : newest;
  if (before === undefined) return undefined;
  const found = await newestInTime([cart, ...(others ?? [])].join(), session, others);
  return found && found.id > before ? found : undefined;
}

/** The request for an order that is about to be sent. */
export async function requestFor(
  { owner, cart, email }: Purchase,
  payment?: string,
): Promise<RequestedOrder> {
  const newest = isGuestUser() ? undefined : await earlierOrder().then(numberOf, orElse(undefined));
  return { owner, cart, email, payment, market: getSelectedCountry(), newest };
}

const putRequest = (order: RequestedOrder) =>
  orders.change((all) => [order, ...all.filter(({ cart }) => cart !== order.cart)]);

export async function rememberRequest(purchase: Purchase, payment?: string) {
  await putRequest(await requestFor(purchase, payment));
}

/**
 * Sends a request that may place the order, and remembers it until it is known to have placed none. `payment` is the page
 * on which it was paid.
 */
export async function requestOrder(
  { owner, cart, email }: Purchase,
  send: () => Promise<Placement>,
  payment?: string,
) {
  const before = await requestedOrder(cart);
  await rememberRequest({ owner, cart, email }, payment);
  const forget = () => (before ? putRequest(before) : forgetRequest(cart));
  try {
    const { orderId, ...rest } = await send();
    if (rest.page) await forget();
    const order = orderId === undefined ? undefined : { orderId, owner, cart, email, payment };
    if (order) await rememberOrder(order);
    return { order, ...rest };
  } catch (failure) {
    if (isRefusal(failure) || isCartExpired(failure)) await forget();
    throw failure;
  }
}

/** Keeps the number of a placed order for the next start, in case the app is left before the confirmation is shown. */
export async function rememberOrder(order: PlacedOrder) {
  const known = (await orders.all()).find(({ cart }) => cart === order.cart);
  const placed = { market: getSelectedCountry(), ...known, ...order };
  await orders.change((all) => [
    placed,
    ...all
      .filter(({ cart }) => cart !== order.cart)
      .map((other) => ({ ...other, others: [...new Set(other.others).add(order.orderId)] })),
  ]);
  return placed;
}

export const forgetRequest = (name = cartName()) =>
  orders.remove(({ cart, orderId }) => cart === name && !orderId);

/** Nothing was paid on the page that was to pay it. */
export const forgetUnpaid = (page: string) =>
  orders.remove(({ payment, orderId }) => payment === page && !orderId);

/** The shopper sees the confirmation of this order. */
export const confirmationLoaded = (id: number | string) =>
  orders.remove(({ orderId }) => `${orderId}` === `${id}`);
