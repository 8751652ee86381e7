import { beforeEach, expect, test } from 'vitest';
import { cartLine, cartTotals } from '../../domain/basket/cart';
import { getAddCartId, getCartItems, loadLoggedInCartId, setCartData } from '../../state/basket/cart';
import {
  billingAnswered,
  getCheckout,
  paymentMethodChosen,
  deliveryMethodChosen,
} from '../../state/checkout';
import { getOrderedCart } from '../../state/orders/confirmation';
import { doLogout } from '../../state/session';
import { store } from '../../state/store';
import { takeOrderedCart } from './orderedCart';

function fill(cartId: number) {
  const items = [cartLine({ item_id: cartId, quote_id: cartId, sku: `${cartId}`, qty: 1 })!];
  store.dispatch(setCartData({ cartId, items, cartTotal: cartTotals({})! }));
  store.dispatch(loadLoggedInCartId({ data: cartId }));
}

beforeEach(() => {
  store.dispatch(doLogout());
  fill(1);
});

test('each order empties the cart only once, so that a new cart stays until it is ordered', () => {
  takeOrderedCart(50001);
  expect([getCartItems(), getAddCartId()]).toEqual([[], '']);
  expect(getOrderedCart().items).toMatchObject([{ sku: '1' }]);

  fill(2);
  takeOrderedCart('50001');
  expect([getCartItems(), getAddCartId()]).toMatchObject([[{ sku: '2' }], 2]);
  expect(getOrderedCart().items).toMatchObject([{ sku: '1' }]);

  takeOrderedCart(50002);
  expect(getCartItems()).toEqual([]);
  expect(getOrderedCart().items).toMatchObject([{ sku: '2' }]);
});

test('an order clears the choices of payment method, billing address and delivery method', () => {
  store.dispatch(paymentMethodChosen('cashondelivery'));
  store.dispatch(billingAnswered(true));
  store.dispatch(deliveryMethodChosen('armx_ex1'));
  takeOrderedCart(50001);
  const { paymentMethod, isBilledToDeliveryAddress, deliveryMethod } = getCheckout();
  expect([paymentMethod, isBilledToDeliveryAddress, deliveryMethod]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});

test('a new cart that was begun before the confirmation opened is kept', () => {
  const ordered = getCartItems();
  fill(2);
  takeOrderedCart(50001, ordered);
  expect([getCartItems(), getAddCartId()]).toMatchObject([[{ sku: '2' }], 2]);
  expect(getOrderedCart().items).toBe(ordered);
});

test('without an order the cart stays as it is', () => {
  takeOrderedCart(undefined);
  expect([getCartItems(), getAddCartId()]).toMatchObject([[{ sku: '1' }], 1]);
});
