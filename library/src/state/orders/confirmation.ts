import { createAction } from '@reduxjs/toolkit';
import type { CartLineItem } from '../../domain/basket/cart';
import { slice } from '../store';

/** What lay in a cart when it became an order. */
export interface OrderedCart {
  orderId?: string;
  items: CartLineItem[];
}

export const cartOrdered = createAction<OrderedCart>('ORDER_CONFIRMATION_REPLACE_CART_DATA');

const nothing: OrderedCart = { items: [] };

export const orderDetailsReducer = slice('orderDetailsReducer', nothing, (cases) =>
  cases.addCase(cartOrdered, (_, { payload }) => payload),
);

/** What was ordered last. */
export const getOrderedCart = orderDetailsReducer((cart) => cart);
