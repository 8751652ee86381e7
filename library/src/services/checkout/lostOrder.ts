import { GET_APPLIED_NEW_RULES } from '../../api/basket';
import { call, statusOf } from '../../api/call';
import { HttpFailure } from '../../api/http';
import { GET_MY_LAST_ORDER_URL } from '../../api/orders';
import { saysCartIsGone } from '../../domain/basket/cart';
import type { Refusal } from '../../domain/checkout/refusals';
import { ordersPage, shippingOf } from '../../domain/orders/order';
import { flag, json, needed, number, record, text } from '../../domain/read';
import { storage } from '../../platform/storage';
import { getCartItems } from '../../state/basket';
import { isGuestUser, LoginReducer } from '../../state/login';
import { confirm } from './confirm';
import { forgetCart, textOf } from './refuse';
import { session } from './session';
import { showAlert } from '../../platform/dialogs';

// An order whose answer was lost may stand all the same.

/** The customer's newest order, and how it went to them; nothing before their first. */
async function newestOrder() {
  const { id = 0 } = LoginReducer().logedInUserData;
  const { data } = await call(GET_MY_LAST_ORDER_URL(id), { token: session(), quiet: true });
  const orders = ordersPage(data)?.items;
  if (!orders) throw new HttpFailure('The answer holds no orders');
  return orders[0] && { id: orders[0].entity_id, method: shippingOf(orders[0])?.method };
}

let earlier: ReturnType<typeof newestOrder> | undefined;
/** The same as it was when the checkout opened. */
export const earlierOrder = () =>
  (earlier ??= newestOrder().catch((failure) => {
    earlier = undefined;
    throw failure;
  }));
export const forgetEarlierOrder = () => void (earlier = undefined);

const ENTRY = 'askedOrder';
const asked = json(
  record({
    cart: needed(text),
    /** The customer's last order before this one, 0 when it is their first. Missing when nobody could tell. */
    newest: number,
  }),
);
/** An order that the shop was asked for, until it is known what became of it. The device keeps it over a new start. */
type Asked = NonNullable<ReturnType<typeof asked>>;

const cartName = () => `${getCartItems()[0]?.item_id}`;

/** Nothing when no order was asked for of this cart. */
export async function askedOrder() {
  const order = asked(await storage.get(ENTRY));
  return order?.cart === cartName() ? order : undefined;
}

export async function rememberAsking(): Promise<Asked> {
  const known = isGuestUser() ? undefined : earlierOrder().then((order) => order?.id ?? 0);
  const newest = await known?.catch(() => undefined);
  const order = { cart: cartName(), newest };
  await storage.set(ENTRY, JSON.stringify(order));
  return order;
}
export const forgetAsking = () => storage.remove(ENTRY);

/** As far as the shop can know: of guests it knows no earlier orders. */
export const isFirstOrder = (order?: Asked) => isGuestUser() || order?.newest === 0;

async function isCartOpen() {
  try {
    const { data } = await call(GET_APPLIED_NEW_RULES(isGuestUser()), { token: session(), quiet: true });
    return record({ is_active: flag })(data)?.is_active !== false;
  } catch (failure) {
    const isGone = failure instanceof HttpFailure && saysCartIsGone(failure.response?.data);
    if (isGone || statusOf(failure) === 404) return false;
    throw failure;
  }
}

/** The number of the order that stands, or why there is none to show. */
export type Outcome = number | Refusal;

/** What became of an order: as long as its cart is open there is none. */
export async function lookFor({ newest }: Asked): Promise<Outcome> {
  try {
    if (await isCartOpen()) return { key: 'order_not_placed' };
    const found = newest === undefined ? undefined : await newestOrder();
    return found && found.id !== newest ? found.id : { key: 'order_look_for_email', about: 'cart' };
  } catch {
    return { key: 'order_unknown' };
  }
}

/** For whoever finds the cart gone: tells whether it has become an order, and shows that to the shopper. */
export async function findLostOrder() {
  const order = await askedOrder();
  const found = order && (await lookFor(order));
  if (typeof found !== 'number' && found?.about !== 'cart') return false;
  await forgetAsking();
  if (typeof found === 'number') confirm(found, { isFirstTimeTransaction: isFirstOrder(order) });
  else {
    forgetCart();
    showAlert(textOf(found));
  }
  return true;
}
