import { request } from '../../api/request';
import { GET_MY_ORDERS_URL } from '../../api/orders';
import { ordersPage, shippingOf } from '../../domain/orders/order';
import { list, needed, number, or, record, text, type Read } from '../../domain/read';
import { currentSession, getCustomerId, isGuestUser } from '../../state/login';
import { getSelectedCountry } from '../../state/selection';
import { cartName } from '../basket/carts';
import { REQUESTED_ORDERS } from '../payments/entries';
import { ownedList } from '../payments/ownedList';
import type { PlacedOrder, Purchase } from '../payments/requests';

/** The customer's newest order apart from `others`, and how it was delivered; undefined before their first. */
export async function newestOrder(others: number[] = []) {
  const id = getCustomerId() ?? 0;
  const options = { session: currentSession(), quiet: true };
  const { items } = await request(GET_MY_ORDERS_URL(id, others.length + 1, 1), ordersPage, options);
  const order = items.find(({ entity_id }) => !others.includes(entity_id));
  return order && { id: order.entity_id, shipping: shippingOf(order) };
}

let earlier: ReturnType<typeof newestOrder> | undefined;
/** The newest order as it was when the checkout opened. */
export const earlierOrder = () =>
  (earlier ??= newestOrder().catch((failure) => {
    earlier = undefined;
    throw failure;
  }));
export const forgetEarlierOrder = () => void (earlier = undefined);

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
  /** The order was placed, and its confirmation has not been loaded yet. */
  orderId: number,
});
/** An order that was requested from the shop. */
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

/** The first order that was placed without its confirmation having been loaded. */
export async function unconfirmedOrder(): Promise<PlacedOrder | undefined> {
  const placed = (await ownOrders()).flatMap(({ orderId, ...order }) =>
    orderId ? { ...order, orderId } : [],
  );
  return placed.at(-1);
}

export async function rememberRequest(purchase: Purchase): Promise<RequestedOrder> {
  const { owner, cart, email } = purchase;
  const known = isGuestUser() ? undefined : earlierOrder().then((order) => order?.id ?? 0);
  const newest = await known?.catch(() => undefined);
  const order = { owner, cart, email, market: getSelectedCountry(), newest };
  await orders.change((all) => [order, ...all.filter((other) => other.cart !== cart)]);
  return order;
}

/** Keeps the number of a placed order for the next start, in case the app is left before the confirmation is shown. */
export async function rememberOrder(order: PlacedOrder) {
  const known = (await orders.own()).find(({ cart }) => cart === order.cart);
  const placed = { market: getSelectedCountry(), ...known, ...order };
  await orders.change((all) => [
    placed,
    ...all
      .filter(({ cart }) => cart !== order.cart)
      .map((other) => ({ ...other, others: [...new Set(other.others).add(order.orderId)] })),
  ]);
  return placed;
}

export const forgetRequest = (name = cartName()) => orders.remove(({ cart }) => cart === name);

/** The shopper sees the confirmation of this order. */
export const confirmationLoaded = (id: number | string) =>
  orders.remove(({ orderId }) => `${orderId}` === `${id}`);
