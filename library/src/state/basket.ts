import { createAction } from '@reduxjs/toolkit';
import type { CartLineItem } from '../domain/product/products';
import { putInto } from './putInto';
import { slice } from './store';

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

export const CartReducer = slice('CartReducer', initial, (cases) =>
  cases.addCase(updateCartId, (cart, { payload }) => {
    cart.cartId = payload.cartId;
  }),
);

export const getCartItems = CartReducer((cart) => cart.items);
/** How many units lie in the basket. */
export const getCartCount = CartReducer((cart) => cart.items.reduce((sum, { qty }) => sum + qty, 0));

export interface GuestCart {
  id: number;
}

/** The identifiers of the shopper's carts, under the name by which earlier versions stored them. */
export interface CartIdentifiers {
  /** The guest cart's masked id, which stands in guest-cart addresses. */
  GuestCartIdData?: { data?: string };
  /** The guest cart itself. */
  GuestCartIdDataToken?: { data?: GuestCart };
  loggedIncreateCartId?: { data?: string };
  CartOptionIdData?: unknown;
}

export const loadGuestCartId = createAction<{ data: string }>('LOAD_GUEST_CART_ID');
export const loadGuestCartIdToken = createAction<{ data: GuestCart }>('LOAD_GUEST_CART_ID_TOKEN');

const put = putInto<CartIdentifiers>();

export const ProductDetailReducer = slice<CartIdentifiers>('ProductDetailReducer', {}, (cases) =>
  cases
    .addCase(loadGuestCartId, put('GuestCartIdData'))
    .addCase(loadGuestCartIdToken, put('GuestCartIdDataToken')),
);

export const getGuestUserCartId = ProductDetailReducer((cart) => cart.GuestCartIdData?.data ?? '');
export const getGuestUserCartIdToken = ProductDetailReducer((cart) => cart.GuestCartIdDataToken?.data);
export const getAddCartId = ProductDetailReducer(
  ({ loggedIncreateCartId: cart }) => cart && (cart.data ?? ''),
);
export const getCartOptiontId = ProductDetailReducer((cart) => cart.CartOptionIdData ?? '');
