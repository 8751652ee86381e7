import { createAction, createReducer } from '@reduxjs/toolkit';
import { putInto } from './putInto';

export interface GuestCart {
  id: number;
}

/** The identifiers of the shopper's carts live here and survive a restart. */
export interface ProductDetailState {
  /** The guest cart's masked id, which stands in guest-cart addresses. */
  GuestCartIdData?: { data?: string };
  /** The guest cart itself. */
  GuestCartIdDataToken?: { data?: GuestCart };
  loggedIncreateCartId?: { data?: string };
  CartOptionIdData?: unknown;
}

export const loadGuestCartId = createAction<{ data: string }>('LOAD_GUEST_CART_ID');
export const loadGuestCartIdToken = createAction<{ data: GuestCart }>('LOAD_GUEST_CART_ID_TOKEN');

const initial: ProductDetailState = {};
const put = putInto<ProductDetailState>();

export const ProductDetailReducer = createReducer(initial, (slice) =>
  slice
    .addCase(loadGuestCartId, put('GuestCartIdData'))
    .addCase(loadGuestCartIdToken, put('GuestCartIdDataToken')),
);
