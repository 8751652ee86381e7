import { GET_CART_TOTAL, GUEST_CART_TOTAL } from '../../api/basket';
import { callCart } from '../../api/request';
import { cartTotals } from '../../domain/basket/cart';
import { areTotalsCurrent } from '../../domain/basket/totals';
import { getCartItems, getCartTotal } from '../../state/basket/cart';

/**
 * Requests the cart's totals and compares them with the lines and the amount in the store. They differ when the bag was
 * changed on another device, or when prices have changed. The store stays as it is: load the cart to show the change.
 */
export async function isCartCurrent() {
  const current = await callCart(GUEST_CART_TOTAL, GET_CART_TOTAL, cartTotals, { quiet: true });
  return areTotalsCurrent(getCartItems(), getCartTotal(), current);
}
