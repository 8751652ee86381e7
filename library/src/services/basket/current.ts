import { areTotalsCurrent } from '../../domain/basket/totals';
import { getCartItems, getCartTotal } from '../../state/basket/cart';
import { requestTotals } from './atShop';

/**
 * Requests the cart's totals and compares them with the lines and the amount in the store. They differ when the bag was
 * changed on another device, or when prices have changed. The store stays as it is: load the cart to show the change.
 */
export async function isCartCurrent() {
  return areTotalsCurrent(getCartItems(), getCartTotal(), await requestTotals({ quiet: true }));
}
