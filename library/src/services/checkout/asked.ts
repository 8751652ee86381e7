import { call } from '../../api/call';
import { HttpFailure } from '../../api/http';
import { GET_MY_LAST_ORDER_URL } from '../../api/orders';
import { ordersPage, shippingOf } from '../../domain/orders/order';
import { json, needed, number, record, text } from '../../domain/read';
import { report } from '../../platform/failures';
import { storage } from '../../platform/storage';
import { isGuestUser, LoginReducer } from '../../state/login';
import { ASKED_ORDER } from '../payments/entries';
import { cartName } from '../payments/shop';
import { session } from './session';

/** The customer's newest order, and how it went to them; nothing before their first. */
export async function newestOrder() {
  const { id = 0 } = LoginReducer().logedInUserData;
  const { data } = await call(GET_MY_LAST_ORDER_URL(id), { token: session(), quiet: true });
  const orders = ordersPage(data)?.items;
  if (!orders) throw new HttpFailure('The answer holds no orders');
  return orders[0] && { id: orders[0].entity_id, shipping: shippingOf(orders[0]) };
}

let earlier: ReturnType<typeof newestOrder> | undefined;
/** The same as it was when the checkout opened. */
export const earlierOrder = () =>
  (earlier ??= newestOrder().catch((failure) => {
    earlier = undefined;
    throw failure;
  }));
export const forgetEarlierOrder = () => void (earlier = undefined);

const asked = json(
  record({
    cart: needed(text),
    /** The customer's last order before this one, 0 when it is their first. Missing when nobody could tell. */
    newest: number,
  }),
);
/** An order that the shop was asked for, until it is known what became of it. The device keeps it over a new start. */
export type Asked = NonNullable<ReturnType<typeof asked>>;

/** Nothing when no order was asked for of this cart. */
export async function askedOrder() {
  const order = asked(await storage.get(ASKED_ORDER));
  return order?.cart === cartName() ? order : undefined;
}

export async function rememberAsking(): Promise<Asked> {
  const known = isGuestUser() ? undefined : earlierOrder().then((order) => order?.id ?? 0);
  const newest = await known?.catch(() => undefined);
  const order = { cart: cartName(), newest };
  await storage.set(ASKED_ORDER, JSON.stringify(order)).catch(report);
  return order;
}
export const forgetAsking = () => storage.remove(ASKED_ORDER).catch(report);
