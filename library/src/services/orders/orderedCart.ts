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
import { choicesReset } from '../../state/checkout';
import { cartOrdered, getOrderedCart } from '../../state/orders/confirmation';
import { store } from '../../state/store';

/**
 * Keeps the lines of an order for its confirmation, and empties the bag if they are still in it. This happens only once for
 * each order, however often its confirmation is rendered: later the bag holds another cart.
 */
export function takeOrderedCart(orderId?: number | string, items: CartLineItem[] = getCartItems()) {
  if (!orderId || getOrderedCart().orderId === `${orderId}`) return;
  store.dispatch(cartOrdered({ orderId: `${orderId}`, items, promotions: getAllOffers() }));
  // Without lines, the order was made from another cart. The bag may be empty only because it is still loading.
  if (!items.length || getCartItems()[0]?.quote_id !== items[0].quote_id) return;
  store.dispatch(clearCartData());
  store.dispatch(clearCartIdentifiers());
  if (isCartLoading()) store.dispatch(fetchCartData()); // The running load would bring the ordered lines back.
  store.dispatch(setDeliveryArea(undefined));
  store.dispatch(choicesReset());
}
