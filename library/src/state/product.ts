import { createReducer } from '@reduxjs/toolkit';

/** The identifiers of the shopper's carts live here and survive a restart. */
export interface ProductDetailState {
  GuestCartIdData?: { data?: string };
  /** The guest cart's masked id, which stands in guest-cart addresses. */
  GuestCartIdDataToken?: { data?: string };
  loggedIncreateCartId?: { data?: string };
  CartOptionIdData?: unknown;
}

const initial: ProductDetailState = {};

export const ProductDetailReducer = createReducer(initial, () => {});
