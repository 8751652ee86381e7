import { createAction } from '@reduxjs/toolkit';
import type { CartLineItem } from '../../domain/basket/cart';
import { slice } from '../store';

/** The lines of a cart that was ordered. */
interface OrderedCart {
  orderId?: string;
  items: CartLineItem[];
}

export const cartOrdered = createAction<OrderedCart>('ORDER_CONFIRMATION_REPLACE_CART_DATA');

const nothing: OrderedCart = { items: [] };

export const orderDetailsReducer = slice('orderDetailsReducer', nothing, (cases) =>
  cases.addCase(cartOrdered, (_, { payload }) => payload),
);

/** The cart of the last order. */
export const getOrderedCart = orderDetailsReducer((cart) => cart);
