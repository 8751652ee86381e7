import { appNavigation } from '../../navigation';
import { getCartItems } from '../../state/basket/cart';
import { isGuestUser, isOwn } from '../../state/login';
import { OrviGetUserPointsAction } from '../../state/loyalty/programme';
import { store } from '../../state/store';
import { cartKey } from '../basket/carts';
import { takeOrderedCart } from '../orders/orderedCart';
import { knetReceipt } from '../payments/knet';
import { closePayments } from '../payments/ledger';
import { rememberOrder } from '../payments/requestedOrder';
import type { PlacedOrder } from '../payments/requests';

/**
 * Opens the confirmation of a placed order, wherever the shopper is by now, and empties the bag, unless the bag already holds
 * another cart. With `isLater`, the next call of `resume` opens the confirmation.
 */
export async function confirm(order: PlacedOrder, { isLater = false } = {}) {
  const { newest } = await rememberOrder(order);
  const { orderId, cart, email } = order;
  if (isOwn(order)) {
    const cartItems = cart === cartKey() ? getCartItems() : [];
    takeOrderedCart(orderId, cartItems);
    const receipt = knetReceipt(orderId);
    const params = {
      orderId,
      email,
      cartItems,
      // The shop knows no earlier orders of guests.
      isFirstTimeTransaction: isGuestUser() || newest === 0,
      ...(receipt && { isKNET: true, kNetFinalizeAPIData: receipt }),
    };
    if (!isLater) appNavigation.navigate('OrderConfirmation', params);
    store.dispatch(OrviGetUserPointsAction()); // The order has spent and earned points.
  }
  await closePayments(order);
}
