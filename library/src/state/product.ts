import { createAction } from '@reduxjs/toolkit';
import type { ProductDetail } from '../domain/product/detail';
import { addSlice } from './store';

export interface KnownProduct {
  detail?: ProductDetail;
  /** Set when the last request has failed; the detail of an earlier one stays. */
  failure?: { status?: number };
}

interface ProductState {
  products: Partial<Record<string, KnownProduct>>;
  /** The SKUs of `products`, the last opened first. */
  recent: string[];
}

/** The number of products in memory. */
const MOST_KEPT = 50;

interface ProductPayload {
  productSKU: string;
}

/** Loads a product: one that is open, or its free gift. */
export const fetchProductDetails = createAction<ProductPayload>('FETCH_PRODUCT_DETAILS');
export const loadProductDetails = createAction<ProductPayload & { detail: ProductDetail }>(
  'LOAD_PRODUCT_DETAILS',
);
export const errorProductDetails = createAction<ProductPayload & { status?: number }>(
  'ERROR_PRODUCT_DETAILS',
);

const initial: ProductState = { products: {}, recent: [] };

/** It outlives the session, because pages stay open when a session ends, and need their products. */
export const ProductReducer = addSlice(
  'ProductReducer',
  initial,
  (cases) =>
    cases
      .addCase(fetchProductDetails, (state, { payload: { productSKU } }) => {
        state.recent = [productSKU, ...state.recent.filter((sku) => sku !== productSKU)];
        for (const sku of state.recent.splice(MOST_KEPT)) delete state.products[sku];
        delete (state.products[productSKU] ??= {}).failure;
      })
      .addCase(loadProductDetails, ({ products }, { payload: { productSKU, detail } }) => {
        if (products[productSKU]) products[productSKU] = { detail };
      })
      .addCase(errorProductDetails, ({ products }, { payload: { productSKU, status } }) => {
        const product = products[productSKU];
        if (product) product.failure = { status };
      }),
  { outlivesSession: true },
);

export const getProduct = (sku: string) => ProductReducer(({ products }) => products[sku]);
