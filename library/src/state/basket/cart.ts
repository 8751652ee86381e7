import { createAction } from '@reduxjs/toolkit';
import {
  cartLine,
  cartRecord,
  cartTotals,
  promotionLabels,
  promotionSummaries,
  type CartLineItem,
  type CartTotals,
} from '../../domain/basket/cart';
import { deliveryLocation, type DeliveryLocation } from '../../domain/product/delivery';
import {
  always,
  numberOrText,
  entries,
  flag,
  list,
  needed,
  number,
  numeric,
  or,
  record,
  text,
  type Read,
} from '../../domain/read';
import { i18n } from '../../i18n';
import { isGuestUser, loginSuccess } from '../login';
import { putInto } from '../putInto';
import { doLogout, setEnv } from '../session';
import { addSlice, type RootState } from '../store';

// The contents of the cart

const basket = always({
  /** The id of the cart that contains the `items`. */
  cartId: or(numberOrText, ''),
  /** The newest first. */
  items: or(list(cartLine), []),
  /** The quantities of lines that were added or changed since the last load, by `item_id`. */
  addedTo: or(entries(number), {}),
  /** The `item_id`s of the products that were added since the last load, by SKU. */
  newLines: or(entries(number), {}),
  cartTotal: cartTotals,
  promotionsData: promotionLabels,
  appliedRules: cartRecord,
  promotionsAll: or(promotionSummaries, []),
});
export type CartState = Read<typeof basket>;

/** Loads the cart. A newer load supersedes the running one: `isCartLoading` is true until the newest has ended. */
export const fetchCartData = createAction('FETCH_CART_DATA', (payload: { isForCheckout?: boolean } = {}) => ({
  payload,
}));
export const setCartData = createAction<Pick<CartState, 'cartId' | 'items' | 'cartTotal'>>('SET_CART_DATA');
export const clearCartData = createAction('CLEAR_CART_DATA');
/** The quantity of a line after an addition or a change. The line in `items` changes with the next load. */
export const lineQuantityChanged = createAction<{ item_id: number; qty: number; sku?: string }>('CART_QTY');
/** The shop has deleted a line. */
export const lineDeleted = createAction<number>('CART_LINE_DELETED');
/** A load of the cart has ended. The payload says whether it succeeded. */
export const cartLoadEnded = createAction<boolean>('CART_LOAD_ENDED');
export const setCartTotal = createAction<CartTotals>('SET_CART_TOTAL');
/** Offers and totals in one action, so that the page is rendered and the cart is stored once. */
export const cartDetailsLoaded =
  createAction<Partial<Pick<CartState, 'cartTotal' | 'promotionsData' | 'appliedRules' | 'promotionsAll'>>>(
    'CART_DETAILS_LOADED',
  );
/** The shop has changed the discount code of the cart; empty if it was removed. The new totals follow with the next load. */
export const setVoucherCode = createAction<string>('SET_VOUCHER_CODE');
/** The shopper has another cart now. Its lines follow with the next load. */
export const updateCartId = createAction<{ cartId: number | string }>('UPDATE_CART_ID');

const put = putInto<CartState>();

export const CartReducer = addSlice('CartReducer', basket, (cases) =>
  cases
    .addCase(setCartData, (cart, { payload }) => {
      Object.assign(cart, payload);
      if (Object.keys(cart.addedTo).length) cart.addedTo = {};
      if (Object.keys(cart.newLines).length) cart.newLines = {};
    })
    .addCase(lineQuantityChanged, (cart, { payload: { item_id, qty, sku } }) => {
      cart.addedTo[item_id] = qty;
      if (sku) cart.newLines[sku] = item_id;
    })
    .addCase(lineDeleted, (cart, { payload: deleted }) => {
      cart.items = cart.items.filter(({ item_id }) => item_id !== deleted);
      delete cart.addedTo[deleted];
    })
    .addCase(clearCartData, () => basket({}))
    .addCase(setCartTotal, put('cartTotal'))
    .addCase(cartDetailsLoaded, (cart, { payload }) => void Object.assign(cart, payload))
    .addCase(setVoucherCode, (cart, { payload }) => {
      if (cart.cartTotal) cart.cartTotal.coupon_code = payload;
    })
    .addCase(updateCartId, (cart, { payload }) => {
      cart.cartId = payload.cartId;
    }),
);

export const getCartId = CartReducer((cart) => cart.cartId);
export const getCartItems = CartReducer((cart) => cart.items);
export const getCartTotal = CartReducer((cart) => cart.cartTotal);
/** The discount code in use, or the number of a staff card. */
export const getVoucherCode = CartReducer((cart) => cart.cartTotal?.coupon_code?.toUpperCase() ?? '');
export const getAppliedOffers = CartReducer((cart) => cart.appliedRules);
export const getAllOffers = CartReducer((cart) => cart.promotionsAll);
export const getAddedTo = CartReducer((cart) => cart.addedTo);
/** The line of a product that the shopper has chosen. The same product can also be a free gift, in a line of its own. */
export const lineOf = (sku: string, lines = getCartItems()) =>
  lines.find((line) => line.sku === sku && line.price !== 0);
/** How many units of a product the shopper has put into the cart, as far as the app knows. */
export const unitsOf = (sku: string) =>
  CartReducer(({ items, addedTo, newLines }) => {
    const line = lineOf(sku, items);
    return addedTo[line?.item_id ?? newLines[sku] ?? 0] ?? line?.qty ?? 0;
  });
/** Whether a line was added or changed since the last load. */
export const hasUnloadedChanges = CartReducer((cart) => Object.keys(cart.addedTo).length > 0);
export const getCartPromotions = CartReducer((cart) => cart.promotionsData);
/** The number of units in the cart. */
export const getCartCount = CartReducer(({ items, addedTo }) => {
  const units = { ...Object.fromEntries(items.map(({ item_id, qty }) => [item_id, qty])), ...addedTo };
  return Object.values(units).reduce<number>((sum, qty = 0) => sum + qty, 0);
});

// The ids of the shopper's carts

export const guestCart = record({ id: needed(number) });
export type GuestCart = Read<typeof guestCart>;

/** The ids of the shopper's carts and the delivery area, under the names that earlier versions stored. */
const identifiers = always({
  /** The masked id of the guest's cart, used in the addresses of its endpoints. */
  GuestCartIdData: record({
    data: text,
    /** The shopper has signed in since, and was told that this cart could not be merged into their own. */
    isLeft: flag,
  }),
  /** The record of the guest's cart, whose numeric id some services need. */
  GuestCartIdDataToken: record({ data: guestCart }),
  loggedIncreateCartId: record({ data: numberOrText }),
  /** The delivery area that the shopper has chosen. */
  selectedDeliveryArea: deliveryLocation,
});
export type CartIdentifiers = Read<typeof identifiers>;

export const loadGuestCartId = createAction<{ data: string }>('LOAD_GUEST_CART_ID');
export const loadGuestCartIdToken = createAction<{ data: GuestCart }>('LOAD_GUEST_CART_ID_TOKEN');
export const loadLoggedInCartId = createAction<{ data: number | string }>('LOAD_CREATE_CARD_DATA');
export const setDeliveryArea = createAction('SET_DELIVERY_AREA', (area?: DeliveryLocation) => ({
  payload: area && { ...area, language: i18n.locale as string },
}));
/** The customer who has signed in is told that the guest's cart could not be merged into theirs. */
export const guestCartMergeFailed = createAction('GUEST_CART_LEFT');
/** The guest's cart was merged into that of the customer who has signed in. */
export const guestCartMerged = createAction('GUEST_CART_MERGED');
/**
 * The shopper's cart was ordered or has expired. For a customer, the id of a guest's cart that waits to be merged into theirs
 * is kept: that is another cart.
 */
export const clearCartIdentifiers = createAction('CLEAR_GUEST_CART_ID_DATA', () => ({
  payload: { isGuest: isGuestUser() },
}));

const keep = putInto<CartIdentifiers>();

/** A guest's cart survives sessions until it is merged into a customer's cart. */
export const ProductDetailReducer = addSlice(
  'ProductDetailReducer',
  identifiers,
  (cases) =>
    cases
      .addCase(doLogout, ({ GuestCartIdData, GuestCartIdDataToken }) =>
        identifiers({ GuestCartIdData, GuestCartIdDataToken }),
      )
      .addCase(setEnv, () => identifiers({}))
      .addCase(guestCartMergeFailed, (carts) => {
        if (carts.GuestCartIdData) carts.GuestCartIdData.isLeft = true;
      })
      .addCase(guestCartMerged, (carts) => {
        delete carts.GuestCartIdData;
        delete carts.GuestCartIdDataToken;
      })
      .addCase(loadGuestCartId, (carts, { payload }) => {
        carts.GuestCartIdData = payload;
        delete carts.GuestCartIdDataToken; // It belongs to the previous cart.
      })
      .addCase(loadGuestCartIdToken, keep('GuestCartIdDataToken'))
      .addCase(loadLoggedInCartId, keep('loggedIncreateCartId'))
      .addCase(setDeliveryArea, keep('selectedDeliveryArea'))
      .addCase(clearCartIdentifiers, (carts, { payload: { isGuest } }) => {
        delete carts.loggedIncreateCartId;
        if (!isGuest) return;
        delete carts.GuestCartIdData;
        delete carts.GuestCartIdDataToken;
      }),
  { outlivesSession: true },
);

export const getGuestUserCartId = ProductDetailReducer((carts) => carts.GuestCartIdData?.data ?? '');
export const hasGuestCartMergeFailed = ProductDetailReducer((carts) => !!carts.GuestCartIdData?.isLeft);
/** Whether a line is in the guest's cart, which a customer can still change until it is merged. */
export const isInGuestCart = ({ quote_id }: CartLineItem) =>
  isGuestUser() || quote_id === getGuestUserCartId();
export const getGuestUserCartIdToken = ProductDetailReducer((carts) => carts.GuestCartIdDataToken?.data);
export const getAddCartId = ProductDetailReducer((carts) => carts.loggedIncreateCartId?.data ?? '');
export const getDeliveryArea = ProductDetailReducer((carts) => carts.selectedDeliveryArea);

/** Start and end of a request that adds the product with this SKU. */
export const addingStarted = createAction<string>('ADDTOCART');
export const addingEnded = createAction<string>('ADDTOCART_ENDED');

const underWay = {
  isLoading: false,
  hasLoaded: false,
  hasFailed: false,
  areDetailsLoading: false,
  adding: [] as string[],
};

/** Running requests. Not stored on the device. */
export const BagReducer = addSlice('BagReducer', underWay, (cases) =>
  cases
    .addCase(addingStarted, (bag, { payload }) => void bag.adding.push(payload))
    .addCase(addingEnded, (bag, { payload: ended }) => {
      bag.adding = bag.adding.filter((sku) => sku !== ended);
    })
    .addCase(fetchCartData, (bag) => {
      bag.isLoading = true;
      bag.areDetailsLoading = true;
    })
    .addCase(cartDetailsLoaded, (bag) => {
      bag.areDetailsLoading = false;
    })
    .addCase(cartLoadEnded, (bag, { payload: isLoaded }) => {
      bag.isLoading = false;
      bag.hasLoaded ||= isLoaded;
      bag.hasFailed = !isLoaded;
    })
    .addCase(updateCartId, (bag) => {
      bag.hasLoaded = false;
      bag.isLoading = true;
    })
    // The customer may have a cart of their own.
    .addCase(loginSuccess, (bag) => {
      bag.hasLoaded = false;
    }),
);

export const isCartLoading = BagReducer((bag) => bag.isLoading);
/** Whether a load has succeeded for this shopper, also one of an empty cart. */
export const hasCartLoaded = BagReducer((bag) => bag.hasLoaded);
export const hasCartFailed = BagReducer((bag) => bag.hasFailed);
const hasGuestLines = CartReducer(({ items }) =>
  items.some(({ quote_id }) => numeric(quote_id) === undefined),
);
/**
 * Whether the lines are still those of the guest's cart, which is being merged into that of the customer who has signed in.
 * Changes to these lines would be lost.
 */
export const isGuestCartMerging = (root?: RootState) =>
  isCartLoading(root) && !isGuestUser(root) && hasGuestLines(root);
export const isAdding = BagReducer((bag) => bag.adding.length > 0);
const lacksLine = CartReducer(({ items, addedTo }) =>
  Object.keys(addedTo).some((added) => !items.some(({ item_id }) => `${item_id}` === added)),
);
/** Whether a product is being added, or its line has not been loaded yet. */
export const isNewLineLoading = (root?: RootState) => isAdding(root) || lacksLine(root);
const areDetailsLoading = BagReducer((bag) => bag.areDetailsLoading);
const lacksOffers = CartReducer(({ items, promotionsData }) =>
  items.some(({ itemData }) => !promotionsData?.products_labels[itemData.sku ?? '']),
);
/** Whether the first offers for a line are being loaded. */
export const areFirstOffersLoading = (root?: RootState) => areDetailsLoading(root) && lacksOffers(root);
/** Whether a request that adds this product is running. */
export const isBeingAdded = (sku: string) => BagReducer((bag) => bag.adding.includes(sku));
