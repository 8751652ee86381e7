import { createAction, createReducer } from '@reduxjs/toolkit';
import type { CartLineItem } from '../domain/product/products';

export interface CartState {
  items: CartLineItem[];
  /** The cart whose lines these are. */
  cartId: number | string;
}

export const updateCartId = createAction<{ cartId: number | string }>('UPDATE_CART_ID');

/** Puts what lies in a guest's cart into that of a signed-in shopper. */
export const cartMerge = createAction<{
  customerId: number;
  guestCartId: number;
  token: string;
  onSuccess?: () => void;
  onError?: () => void;
}>('CART_MERGE');

const initial: CartState = { items: [], cartId: '' };

export const CartReducer = createReducer(initial, (slice) =>
  slice.addCase(updateCartId, (cart, { payload }) => {
    cart.cartId = payload.cartId;
  }),
);
