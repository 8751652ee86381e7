import { createReducer } from '@reduxjs/toolkit';
import type { CartLineItem } from '../domain/products';

export interface CartState {
  items: CartLineItem[];
}

const initial: CartState = { items: [] };

export const CartReducer = createReducer(initial, () => {});
