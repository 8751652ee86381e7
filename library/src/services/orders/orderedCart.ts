import type { CartLineItem } from '../../domain/basket/cart';
import {
  clearCartData,
  clearCartIdentifiers,
  fetchCartData,
  getAllOffers,
  getCartItems,
  isCartLoading,
  setDeliveryArea,
} from '../../state/basket/cart';
import { choicesEnded } from '../../state/checkout';
import { cartOrdered, getOrderedCart } from '../../state/orders/confirmation';
import { store } from '../../state/store';

/**
 * These lines have become an order: they are kept for its confirmation, and leave the bag if they still lie there.
 * Once for each order, however often its confirmation is drawn: what lies in the bag later is another cart.
 */
export function takeOrderedCart(orderId?: number | string, items: CartLineItem[] = getCartItems()) {
  if (!orderId || getOrderedCart().orderId === `${orderId}`) return;
  store.dispatch(cartOrdered({ orderId: `${orderId}`, items, promotions: getAllOffers() }));
  if (getCartItems()[0]?.quote_id !== items[0]?.quote_id) return;
  store.dispatch(clearCartData());
  store.dispatch(clearCartIdentifiers());
  if (isCartLoading()) store.dispatch(fetchCartData()); // The running load would bring the ordered lines back.
  store.dispatch(setDeliveryArea(undefined));
  store.dispatch(choicesEnded());
}
