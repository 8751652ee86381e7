import { isRefusal, statusOf } from '../../api/call';
import { HttpFailure } from '../../api/http';
import { request } from '../../api/request';
import { GET_MY_ORDERS_URL } from '../../api/orders';
import { ordersPage, shippingOf } from '../../domain/orders/order';
import type { PageResult } from '../../domain/payments/pages';
import { flag, list, needed, number, or, record, text, type Read } from '../../domain/read';
import { t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import { orElse } from '../../platform/failures';
import { inTurn } from '../../platform/inTurn';
import { pause } from '../../platform/pause';
import { currentSession, getCustomerId, isGuestUser, type Session } from '../../state/login';
import { getSelectedCountry } from '../../state/selection';
import { perSession } from '../../state/session';
import { cartKey, isCartExpired } from '../basket/carts';
import { REQUESTED_ORDERS } from './entries';
import { ownedList } from './ownedList';
import type { PlacedOrder, Placement, Purchase } from './requests';

/** The customer's newest order apart from `others`, with its delivery and payment method; undefined if there is none. */
async function requestNewestOrder(session: Session, others: number[] = []) {
  const id = getCustomerId() ?? 0;
  const options = { session, quiet: true };
  const { items } = await request(GET_MY_ORDERS_URL(id, others.length + 1, 1), ordersPage, options);
  const order = items.find(({ entity_id }) => !others.includes(entity_id));
  return order && { id: order.entity_id, shipping: shippingOf(order), method: order.payment?.method };
}

/** Milliseconds to wait for the newest order. Then an order is placed without it, but a search for a lost order fails. */
const TIME_OUT = 5000;

/**
 * The requests for the newest order, by `EARLIER` or by the cart whose order is looked for. They go on after the time-out, so
 * that a later call can use the response.
 */
const newestOrderRequests = perSession(
  () => new Map<string, { order: ReturnType<typeof requestNewestOrder>; isLate: Promise<'late'> }>(),
);

async function fetchNewestInTime(key: string, session: Session, others?: number[]) {
  const requests = newestOrderRequests(session.signal);
  const running = requests.get(key) ?? {
    order: requestNewestOrder(session, others).catch((failure) => {
      requests.delete(key);
      throw failure;
    }),
    isLate: pause(TIME_OUT).then(() => 'late' as const),
  };
  requests.set(key, running);
  const order = await Promise.race([running.order, running.isLate]);
  if (order === 'late') throw new HttpFailure('The shop has not told the newest order in time');
  return order;
}

const EARLIER = 'earlier';
/** The newest order before this purchase: it is requested once for each visit of the checkout, by the first call. */
export const fetchEarlierOrder = (session = currentSession()) => fetchNewestInTime(EARLIER, session);
export const forgetEarlierOrder = () => void newestOrderRequests().delete(EARLIER);
const numberOf = (order: Awaited<ReturnType<typeof requestNewestOrder>>) => order?.id ?? 0;

const requested = record({
  owner: needed(text),
  /** The shop has separate orders for each market. */
  market: needed(text),
  cart: needed(text),
  /** The address to which the confirmation goes. */
  email: or(text, ''),
  /** The id of the customer's newest order before this one, 0 if there was none. Missing for guests, or if it didn't load. */
  newest: number,
  /** The ids of orders that other carts have become since this request. None of them is this cart's order. */
  others: list(number),
  /** When the shop began its work on the order. Missing once it has ended, and until the order has been paid on its page. */
  sentAt: number,
  /** The address of the page on which the order was paid, or may still be paid. */
  payment: text,
  /** Set once the order has been placed. Its confirmation has not been loaded yet. */
  orderId: number,
  /** Only the shop's e-mail tells whether the order was placed. The shopper has not closed the alert that says so. */
  isUntraceable: flag,
});
/**
 * An order that the shop may have placed: its request has had no response, or it is paid on a page that places it. With an
 * `orderId`, the shop has certainly placed it.
 */
export type RequestedOrder = Read<typeof requested>;

/** The device keeps each order until its confirmation has been loaded. README.md lists when an order is removed earlier. */
const orders = ownedList(REQUESTED_ORDERS, requested);

export const takeOverOrders = orders.takeOver;
const ownOrders = async () => (await orders.own()).filter(({ market }) => market === getSelectedCountry());

/** The shopper's orders in this market whose outcome is not known. */
export const findRequestedOrders = async () => (await ownOrders()).filter(({ orderId }) => !orderId);
/** The order that was requested for one cart, if the app can still find out its outcome. */
export const findRequestedOrder = async (key = cartKey()) =>
  (await orders.all()).find(({ cart, orderId, isUntraceable }) => cart === key && !orderId && !isUntraceable);

/** Milliseconds after which the shop has ended its work on a request. A gateway gives up much earlier. */
const WORK_TIME = 2 * 60_000;

/**
 * Whether the shop may still be placing the order for this cart, although the cart is open. As long as it may, nothing must be
 * paid or ordered for the cart again.
 */
export async function isBeingOrdered(key: string) {
  const { sentAt = 0 } = (await findRequestedOrder(key)) ?? {};
  const now = Date.now();
  // The clock was set back: the time begins again.
  if (sentAt > now) await orders.update(({ cart }) => cart === key, { sentAt: now });
  return now < sentAt + WORK_TIME;
}

/** Whether this cart has become an order whose confirmation has not been loaded yet. */
export const isOrdered = async (key = cartKey()) =>
  (await orders.all()).some(({ cart, orderId }) => cart === key && !!orderId);

/**
 * The last entry of a placed order whose confirmation has not been loaded. `confirm` moves the entry to the beginning of the
 * list: if there are several, the next start opens another one.
 */
export async function findUnconfirmedOrder(): Promise<PlacedOrder | undefined> {
  const placed = (await ownOrders()).flatMap(({ orderId, ...order }) =>
    orderId ? { ...order, orderId } : [],
  );
  return placed.at(-1);
}

/**
 * The order that a customer's cart has become, once the cart is gone: it is newer than `newest`. Undefined if there is no
 * newer order, or if `newest` is not known. If `newest` was loaded only after the order had been placed, it is that order
 * itself, and no newer one is found.
 */
export async function findNewerOrder({ cart, newest, others }: RequestedOrder, session: Session) {
  const isLate = newest === undefined && newestOrderRequests(session.signal).has(EARLIER);
  const before = isLate ? numberOf(await fetchEarlierOrder(session)) : newest;
  if (before === undefined) return undefined;
  const key = [cart, ...(others ?? [])].join();
  const found = await fetchNewestInTime(key, session, others);
  newestOrderRequests(session.signal).delete(key); // The shop may place the order later.
  return found && found.id > before ? found : undefined;
}

/** The entry for an order that is about to be requested. */
async function createRequestedOrder(
  { owner, cart, email }: Purchase,
  paymentUrl?: string,
): Promise<RequestedOrder> {
  const newest = isGuestUser() ? undefined : await fetchEarlierOrder().then(numberOf, orElse(undefined));
  return { owner, cart, email, payment: paymentUrl, market: getSelectedCountry(), newest };
}

const putRequest = (order: RequestedOrder) =>
  orders.change((all) => [order, ...all.filter(({ cart }) => cart !== order.cart)]);

/** Whether nobody has answered a request, or only a gateway that didn't wait for the shop. */
function isUnanswered(failure: unknown) {
  const status = statusOf(failure);
  return status === undefined || status === 408 || status > 500;
}

/**
 * Sends a request that may place the order, unless the shop may still be at work on an earlier one. The device remembers the
 * request before it is sent, and forgets it only when it has certainly placed no order. If the answer is a payment page, the
 * shop may place the order when it has been paid there. `paymentUrl` is the address of the page on which the order was paid.
 */
export async function requestOrder(
  { owner, cart, email }: Purchase,
  send: () => Promise<Placement>,
  paymentUrl?: string,
) {
  const created = await createRequestedOrder({ owner, cart, email }, paymentUrl);
  if (await isBeingOrdered(cart)) throw new HttpFailure('The shop may still be placing the order');
  const before = await findRequestedOrder(cart);
  const requested = { ...created, sentAt: Date.now() };
  await putRequest(requested);
  const noteEndOfWork = (payment = paymentUrl) =>
    orders.update((order) => order.cart === cart, { sentAt: undefined, payment });
  try {
    const { orderId, ...rest } = await send();
    if (orderId === undefined) await noteEndOfWork(rest.page);
    const order = orderId === undefined ? undefined : { orderId, owner, cart, email, payment: paymentUrl };
    if (order) await rememberOrder(order);
    return { order, ...rest };
  } catch (failure) {
    if (isCartExpired(failure)) {
      // The cart was open a moment ago. Phones can send a request twice: then the first one has ordered the cart.
      await noteEndOfWork();
      return { order: undefined };
    }
    // An earlier request for this cart may still have placed the order.
    if (isRefusal(failure)) await (before ? putRequest(before) : forgetRequest(requested));
    else if (!isUnanswered(failure)) await noteEndOfWork();
    throw failure;
  }
}

/** Keeps a placed order for the next start, in case the app is left before the confirmation is shown. */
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

/**
 * Forgets a request that has placed no order, unless another one has been sent for its cart since. With the address of a page
 * that may still place the order, the request stays for that page.
 */
export const forgetRequest = ({ cart, payment, sentAt }: RequestedOrder, page?: string) =>
  orders.change((all) =>
    all.flatMap((order) => {
      const isMeant = order.cart === cart && order.payment === payment && order.sentAt === sentAt;
      if (!isMeant || order.orderId) return order;
      return page ? { ...order, payment: page, sentAt: undefined } : [];
    }),
  );

export const markUntraceable = ({ cart }: RequestedOrder) =>
  orders.update((order) => order.cart === cart && !order.orderId, { isUntraceable: true });

/**
 * Tells the shopper, in one tab only, to look for the shop's e-mail about each untraceable order. Forgets the order when they
 * close the alert.
 */
export const tellOfUntraceableOrders = () =>
  inTurn('tell of an order', async () => {
    for (const { cart, isUntraceable } of await findRequestedOrders()) {
      if (!isUntraceable) continue;
      await new Promise<void>((resolve) =>
        showAlert(t('order_look_for_email'), undefined, [{ text: t('ok'), onPress: () => resolve() }]),
      );
      await orders.remove((order) => order.cart === cart && !order.orderId);
    }
  });

/**
 * Notes that an order was paid on a page. With a token, the order is still to be requested. If the page names neither a token
 * nor the order, the shop is still placing it.
 */
export const notePaidPage = ({ cart, url }: { cart: string; url: string }, { orderId, token }: PageResult) =>
  orders.change((all) =>
    all.flatMap((order) => {
      if (order.cart !== cart || order.orderId || order.sentAt || orderId) return order;
      if (!token) return { ...order, payment: url, sentAt: Date.now() };
      return order.payment === url ? [] : order;
    }),
  );

/** Forgets an order: the shopper sees its confirmation. */
export const forgetConfirmedOrder = (id: number | string) =>
  orders.remove(({ orderId }) => `${orderId}` === `${id}`);
