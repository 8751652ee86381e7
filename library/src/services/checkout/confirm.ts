import type { OrderConfirmationParams } from '../../domain/orders/confirmation';
import { appNavigation } from '../../navigation';
import { getCustomer } from '../../state/account';
import { getCartItems } from '../../state/basket/cart';
import { isGuestUser } from '../../state/login';
import { takeOrderedCart } from '../orders/orderedCart';
import { forget as forgetPayment, knetReceipt } from '../payments/unfinished';
import { askedOrder, forgetAsking } from './asked';

/**
 * Shows the order that the cart has become, wherever the shopper is by now: there is none without its confirmation. The
 * bag is empty from now on.
 */
export async function confirm(orderId: number, email = getCustomer().email) {
  const asked = await askedOrder();
  const receipt = knetReceipt(orderId);
  const params: Partial<OrderConfirmationParams> = {
    orderId,
    email,
    cartItems: getCartItems(),
    // As far as the shop can know: of guests it knows no earlier orders.
    isFirstTimeTransaction: isGuestUser() || asked?.newest === 0,
    ...(receipt && { isKNET: true, kNetFinalizeAPIData: receipt }),
  };
  takeOrderedCart(orderId, params.cartItems);
  appNavigation.navigate('OrderConfirmation', params);
  await Promise.all([forgetAsking(), forgetPayment()]);
}
