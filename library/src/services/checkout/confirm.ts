import type { OrderConfirmationParams } from '../../domain/orders/confirmation';
import { appNavigation } from '../../navigation';
import { getCustomer } from '../../state/account';
import { getCartItems } from '../../state/basket';
import { getDraft } from '../../state/checkoutPage';
import { isGuestUser } from '../../state/login';
import { takeOrderedCart } from '../orderedCart';

/**
 * Shows the order that the cart has become, wherever the shopper is by now: there is none without its confirmation. The
 * bag is empty from now on.
 */
export function confirm(orderId: number, more?: Partial<OrderConfirmationParams>) {
  const cartItems = getCartItems();
  const email = isGuestUser() ? getDraft().delivery?.email : getCustomer().email;
  takeOrderedCart(orderId, cartItems);
  appNavigation.navigate('OrderConfirmation', { orderId, email, cartItems, ...more });
}
