import { request } from '../../api/request';
import { GET_MY_LAST_ORDER_URL } from '../../api/orders';
import { ordersPage, shippingOf } from '../../domain/orders/order';
import { json, needed, number, record, text, type Read } from '../../domain/read';
import { report } from '../../platform/failures';
import { storage } from '../../platform/storage';
import { getUserToken, isGuestUser, LoginReducer } from '../../state/login';
import { REQUESTED_ORDER } from '../payments/entries';
import { cartName } from '../basket/carts';

/** The customer's newest order, and how it was delivered; undefined before their first. */
export async function newestOrder() {
  const { id = 0 } = LoginReducer().logedInUserData;
  const options = { token: getUserToken(), quiet: true };
  const { items } = await request(GET_MY_LAST_ORDER_URL(id), ordersPage, options);
  return items[0] && { id: items[0].entity_id, shipping: shippingOf(items[0]) };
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
  cart: needed(text),
  /** The customer's newest order before this one, 0 when it is their first; missing when it could not be loaded. */
  newest: number,
  /** The order was placed, and its confirmation has not been loaded yet. */
  orderId: number,
  /** The address to which the confirmation of a guest's order goes. */
  email: text,
});
/** An order that was requested from the shop. The device keeps it until its confirmation has been loaded. */
export type RequestedOrder = Read<typeof requested>;

const read = async () => json(requested)(await storage.get(REQUESTED_ORDER));
const save = (order: RequestedOrder) => storage.set(REQUESTED_ORDER, JSON.stringify(order)).catch(report);

/** The order that was requested for a cart, and whose outcome is not known. */
export async function requestedOrder(cart = cartName()) {
  const order = await read();
  return order?.cart === cart && !order.orderId ? order : undefined;
}

/** The order that was placed without its confirmation having been loaded. */
export async function unconfirmedOrder() {
  const order = await read();
  return order?.orderId ? { ...order, orderId: order.orderId } : undefined;
}

export async function rememberRequest(): Promise<RequestedOrder> {
  const known = isGuestUser() ? undefined : earlierOrder().then((order) => order?.id ?? 0);
  const order = { cart: cartName(), newest: await known?.catch(() => undefined) };
  await save(order);
  return order;
}

/** Keeps the number of a placed order for the next start, in case the app is left before the confirmation is shown. */
export async function rememberOrder(orderId: number, email: string | undefined) {
  const known = await read();
  const order = { cart: cartName(), ...known, orderId, email };
  await save(order);
  return order;
}

export const forgetRequest = () => storage.remove(REQUESTED_ORDER).catch(report);

/** The shopper sees the confirmation of this order. */
export async function confirmationLoaded(orderId: number | string) {
  if (`${(await read())?.orderId}` === `${orderId}`) await forgetRequest();
}
