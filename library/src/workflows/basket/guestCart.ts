import { GUEST_CART_MERGE_AGGREGATOR } from '../../api/basket';
import { AGRREGATOR_CART_SECURE_CHECKOUT } from '../../api/checkout';
import { request } from '../../api/request';
import { cartData } from '../../domain/basket/cart';
import { always } from '../../domain/read';
import { createCart, isCartExpired } from '../../services/basket/carts';
import { changesAnswered } from '../../services/basket/settle';
import { getAddCartId, getGuestUserCartIdToken, guestCartMerged } from '../../state/basket/cart';
import type { Task } from '../../state/engine';
import { currentSession } from '../../state/login';

const mergedCart = always({ cart: cartData });

/**
 * Merges what a shopper chose as a guest into their own cart and returns that cart, if the response holds it. A merge
 * that fails is tried again by the next load.
 */
export async function mergeGuestCart(isForCheckout: boolean | undefined, { dispatch, signal }: Task) {
  await changesAnswered(); // Otherwise the merge brings back lines that the guest has removed.
  const endpoint = isForCheckout ? AGRREGATOR_CART_SECURE_CHECKOUT() : GUEST_CART_MERGE_AGGREGATOR();
  const body = { cart_id: getGuestUserCartIdToken()?.id };
  try {
    const { cart } = await request(endpoint, mergedCart, {
      method: 'POST',
      body,
      session: currentSession(),
      signal,
    });
    dispatch(guestCartMerged());
    return cart;
  } catch (failure) {
    if (isCartExpired(failure)) dispatch(guestCartMerged()); // Merged by an earlier try whose response was lost.
    if (!getAddCartId()) await createCart();
    return undefined;
  }
}
