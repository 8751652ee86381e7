import { appNavigation } from '../../navigation';
import { getCustomer } from '../../state/account';
import { getCartItems, getCartTotal } from '../../state/basket';
import { getDraft } from '../../state/checkoutPage';
import { isGuestUser } from '../../state/login';
import { forgetCart } from './refuse';

/**
 * Shows the order that the cart has become, wherever the shopper is by now: there is none without its confirmation. Its
 * reports tell of the cart, too, which is gone then.
 */
export function confirm(orderId: number) {
  const totals = getCartTotal();
  const order = {
    orderId,
    email: isGuestUser() ? getDraft().delivery?.email : getCustomer().email,
    deliveryType: 'Home',
    cartItems: getCartItems(),
    cartTotal: totals?.subtotal,
    subtotal: totals?.subtotal,
    itemQuantity: totals?.items_qty,
    deliveryFee: totals?.shipping_incl_tax,
  };
  forgetCart();
  appNavigation.navigate('OrderConfirmation', order);
}
