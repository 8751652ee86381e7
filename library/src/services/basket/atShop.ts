import { AGRREGATOR_CART, GET_APPLIED_NEW_RULES, GET_CART_TOTAL, GUEST_CART_TOTAL } from '../../api/basket';
import { statusOf, type ReadOptions } from '../../api/call';
import { callCart, request, unlessMessage } from '../../api/request';
import { cartData, cartTotals } from '../../domain/basket/cart';
import { shippingFields } from '../../domain/orders/order';
import { always, flag, needed, number, record } from '../../domain/read';
import { pause } from '../../platform/pause';
import { getGuestUserCartId, getGuestUserCartIdToken } from '../../state/basket/cart';
import { currentSession, type Session } from '../../state/login';
import { isCartExpired } from './carts';

/** The back end needs a second until a customer's cart can be read after a change. */
export const waitForCartUpdate = ({ isGuest }: Session) => (isGuest ? undefined : pause(1000));

/** Requests the cart of this session with all its lines. */
export function requestCart(session: Session, options?: Pick<ReadOptions, 'signal' | 'timeOut'>) {
  const question = session.isGuest
    ? { cart_id: getGuestUserCartIdToken()?.id ?? null, guestToken: getGuestUserCartId() }
    : { cart_id: null };
  return request(AGRREGATOR_CART(), unlessMessage(cartData), { ...options, session, question });
}

/** Requests the totals of the cart. */
export const requestTotals = (options: ReadOptions) =>
  callCart(GUEST_CART_TOTAL, GET_CART_TOTAL, unlessMessage(cartTotals), options);

const cartRecord = unlessMessage(
  record({
    id: needed(number),
    is_active: flag,
    items_count: number,
    extension_attributes: always(shippingFields),
  }),
);

/** Resolves with undefined when the shop answers that the cart was ordered or merged, or has expired. */
export const unlessGone = <Answer>(answer: Promise<Answer>) =>
  answer.catch((failure) => {
    if (isCartExpired(failure) || statusOf(failure) === 404) return undefined;
    throw failure;
  });

/** Whether the guest's cart with this id is open, even if it is no longer the shopper's present cart. */
export async function isGuestCartOpen(key: string) {
  const cart = await unlessGone(request(GET_APPLIED_NEW_RULES(true, key), cartRecord, { quiet: true }));
  return !!cart && cart.is_active !== false;
}

/**
 * The shopper's cart as the shop has it. Undefined when there is none to order, or when it isn't the cart with this `key`: a
 * customer may have begun another one on another device.
 */
export async function fetchCartAtShop(key?: string, session = currentSession(), timeOut?: number) {
  const { isGuest } = session;
  if (isGuest && key && key !== getGuestUserCartId()) return undefined;
  const cart = await unlessGone(
    callCart(
      () => GET_APPLIED_NEW_RULES(true),
      () => GET_APPLIED_NEW_RULES(false),
      cartRecord,
      { session, quiet: true, timeOut },
    ),
  );
  const isOther = !isGuest && !!key && !!cart?.id && `${cart.id}` !== key;
  return cart?.is_active === false || isOther ? undefined : cart;
}
