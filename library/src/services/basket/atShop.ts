import { GET_APPLIED_NEW_RULES } from '../../api/basket';
import { statusOf } from '../../api/call';
import { callCart } from '../../api/request';
import { assignments } from '../../domain/orders/order';
import { always, flag, number } from '../../domain/read';
import { getGuestUserCartId } from '../../state/basket/cart';
import { isGuestUser } from '../../state/login';
import { isCartExpired } from './carts';

const record = always({
  id: number,
  is_active: flag,
  items_count: number,
  extension_attributes: always(assignments),
});

/** Resolves with undefined when the shop answers that the cart was ordered or merged, or has expired. */
export const unlessGone = <Answer>(answer: Promise<Answer>) =>
  answer.catch((failure) => {
    if (isCartExpired(failure) || statusOf(failure) === 404) return undefined;
    throw failure;
  });

/**
 * The shopper's cart as the shop has it. Undefined when there is none to order, or when it is another than that with this
 * name: a customer may have begun another cart on another device.
 */
export async function cartAtShop(name?: string) {
  const isGuest = isGuestUser();
  if (isGuest && name && name !== getGuestUserCartId()) return undefined;
  const cart = await unlessGone(
    callCart(
      () => GET_APPLIED_NEW_RULES(true),
      () => GET_APPLIED_NEW_RULES(false),
      record,
      { quiet: true },
    ),
  );
  const isOther = !isGuest && !!name && !!cart?.id && `${cart.id}` !== name;
  return cart?.is_active === false || isOther ? undefined : cart;
}
