import { createAction } from '@reduxjs/toolkit';
import type { CartLineItem, PromotionSummary } from '../../domain/basket/cart';
import { addSlice } from '../store';

/** A cart that was ordered. */
interface OrderedCart {
  orderId?: string;
  items: CartLineItem[];
  /** The offers when the cart was ordered. An order holds only the ids of its offers: pages look up the texts here. */
  promotions: PromotionSummary[];
}

export const cartOrdered = createAction<OrderedCart>('ORDER_CONFIRMATION_REPLACE_CART_DATA');

const nothing: OrderedCart = { items: [], promotions: [] };

export const orderDetailsReducer = addSlice('orderDetailsReducer', nothing, (cases) =>
  cases.addCase(cartOrdered, (_, { payload }) => payload),
);

/** The cart of the last order. */
export const getOrderedCart = orderDetailsReducer((cart) => cart);
