import type { OrderConfirmationParams } from '../../domain/orders/confirmation';
import { appNavigation } from '../../navigation';
import { getCustomer } from '../../state/account';
import { getCartItems } from '../../state/basket/cart';
import { isGuestUser } from '../../state/login';
import { OrviGetUserPointsAction } from '../../state/loyalty/programme';
import { store } from '../../state/store';
import { takeOrderedCart } from '../orders/orderedCart';
import { cartName } from '../basket/carts';
import { closePayments, knetReceipt } from '../payments/unfinished';
import { rememberOrder } from './requestedOrder';

/**
 * Opens the confirmation of a placed order, wherever the shopper is by now, and empties the bag, unless another cart lies
 * in it already.
 */
export async function confirm(orderId: number, email = getCustomer().email) {
  const { cart, newest } = await rememberOrder(orderId, email);
  const receipt = knetReceipt(orderId);
  const params: Partial<OrderConfirmationParams> = {
    orderId,
    email,
    cartItems: cart === cartName() ? getCartItems() : [],
    // The shop knows no earlier orders of guests.
    isFirstTimeTransaction: isGuestUser() || newest === 0,
    ...(receipt && { isKNET: true, kNetFinalizeAPIData: receipt }),
  };
  takeOrderedCart(orderId, params.cartItems);
  appNavigation.navigate('OrderConfirmation', params);
  store.dispatch(OrviGetUserPointsAction()); // The order has spent and earned some.
  await closePayments(cart);
}
