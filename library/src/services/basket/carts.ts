import { CREATE_CARD_ID, CREATE_GUEST_CARD_ID_TOKEN, GET_GUEST_CART } from '../../api/basket';
import type { Endpoint } from '../../api/call';
import { HttpFailure } from '../../api/http';
import { request, unlessMessage } from '../../api/request';
import { isCartGone } from '../../domain/basket/cart';
import { numeric, text, type Reader } from '../../domain/read';
import { t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import { orElse } from '../../platform/failures';
import { getMarketConfigs } from '../../state/app';
import {
  clearCartData,
  clearCartIdentifiers,
  getAddCartId,
  getCartCount,
  getCartId,
  getGuestUserCartId,
  getGuestUserCartIdToken,
  guestCart,
  loadGuestCartId,
  loadGuestCartIdToken,
  loadLoggedInCartId,
} from '../../state/basket/cart';
import { currentSession, isGuestUser, type Session } from '../../state/login';
import { perSession } from '../../state/session';
import { store } from '../../state/store';

/** The id of the shopper's cart; empty until one has been created. */
export const cartId = ({ isGuest }: Session = currentSession()) =>
  isGuest ? getGuestUserCartId() : getAddCartId();

/** The id by which payments, orders and loyalty points name the shopper's cart. For a guest it is the masked id. */
export const cartKey = () => `${isGuestUser() ? getGuestUserCartId() : getCartId()}`;

/**
 * The number of the shopper's cart, once it is known. Reports use this number: anybody who has the masked id of a guest's
 * cart can open that cart.
 */
export const cartNumber = () => (isGuestUser() ? getGuestUserCartIdToken()?.id : getCartId());

/** Loads the number of the guest's cart: some services know the cart only by its number. */
export async function loadGuestCartNumber() {
  const id = getGuestUserCartId();
  const cart = await request(CREATE_GUEST_CARD_ID_TOKEN(id), unlessMessage(guestCart), { quiet: true });
  // Another cart may have taken its place.
  if (id === getGuestUserCartId()) store.dispatch(loadGuestCartIdToken({ data: cart }));
  return cart.id;
}

/** The number of the guest's cart, which is loaded if it isn't known. */
export const guestCartNumber = async () => getGuestUserCartIdToken()?.id ?? loadGuestCartNumber();

/** Creates a cart. Fails when the session has ended meanwhile: the next session may be in another market. */
async function createFor<Id>(session: Session, endpoint: Endpoint, read: Reader<Id>) {
  // The request may be sent twice: a second empty cart does no harm, and a customer gets the cart that they have already.
  const id = await request(endpoint, unlessMessage(read), {
    session,
    method: 'POST',
    ifUnanswered: 'sendAgain',
  });
  if (session.signal.aborted) throw new HttpFailure('Aborted');
  return id;
}

async function createGuestCart(session: Session) {
  const id = await createFor(session, GET_GUEST_CART(), text);
  store.dispatch(loadGuestCartId({ data: id })); // The next load of the cart also loads its number.
}

async function createCustomerCart(session: Session) {
  const id = await createFor(session, CREATE_CARD_ID(session.token), numeric);
  store.dispatch(loadLoggedInCartId({ data: id }));
}

const creating = perSession(() => new Map<string, Promise<void>>());

/** Creates a cart. Products that are added at the same time share one. */
export async function createCart(session = currentSession()) {
  const { token, isGuest, signal } = session;
  const carts = creating(signal); // When a guest signs in, their cart and the customer's may be created at the same time.
  const cart = carts.get(token) ?? (isGuest ? createGuestCart : createCustomerCart)(session);
  carts.set(token, cart);
  await cart.finally(() => carts.delete(token));
}

/** Whether the response says that the cart no longer exists: it was ordered or merged, or deleted because it was old. */
export const isExpiredResponse = (body: unknown) => isCartGone(body, getMarketConfigs().cartExpireMessages);
export const isCartExpired = (failure: unknown) =>
  failure instanceof HttpFailure && isExpiredResponse(failure.response?.data);

/** What the basket asks about the order of the present cart. The answers belong to the checkout, which it must not import. */
export const orderSearch = {
  /** Whether the cart is gone because it was ordered: the app may have missed the answer. Undefined if nobody knows. */
  hasBecomeOrder: async (): Promise<boolean | undefined> => false,
  /** Waits while the shop may be placing the order. Resolves with whether products can be added now. */
  waitForShop: async () => true,
};

/** Tells the shopper that the cart no longer exists. A customer may have ordered it on another device. */
export function showExpired() {
  const key = isGuestUser() ? 'basket_expired' : 'basket_gone';
  showAlert(t(key), t(`${key}_text`), [{ text: t('ok') }]);
}

async function forgetCart() {
  const hadLines = getCartCount() > 0;
  const isOrdered = hadLines && (await orderSearch.hasBecomeOrder().catch(orElse(undefined)));
  if (isOrdered !== false) return !!isOrdered;
  store.dispatch(clearCartData());
  store.dispatch(clearCartIdentifiers());
  if (hadLines) showExpired();
  return true;
}

const forgetting = perSession((): { end?: Promise<boolean> } => ({}));

/**
 * Removes an expired cart from the app and tells the shopper once, unless it has become an order. Resolves with false, and
 * keeps the cart, as long as it is unknown whether it was ordered.
 */
export function forgetExpiredCart() {
  const own = forgetting();
  return (own.end ??= forgetCart().finally(() => (own.end = undefined)));
}
