import { createAction } from '@reduxjs/toolkit';
import type { ProductDetail } from '../domain/product/detail';
import { titleOf, type StaticTexts } from '../domain/product/others';
import { t } from '../i18n';
import { putInto } from './putInto';
import { slice } from './store';

export interface KnownProduct {
  detail?: ProductDetail;
  /** Set when the last request has failed; the detail of an earlier one stays. */
  failure?: { status?: number };
}

interface ProductState {
  products: Partial<Record<string, KnownProduct>>;
  /** The SKUs of `products`, the last opened first. */
  recent: string[];
  staticTexts?: StaticTexts;
}

/** The number of products in memory. */
const MOST_KEPT = 50;

interface Of {
  productSKU: string;
}

/** Loads a product: one that is open, or its free gift. */
export const fetchProductDetails = createAction<Of>('FETCH_PRODUCT_DETAILS');
export const loadProductDetails = createAction<Of & { detail: ProductDetail }>('LOAD_PRODUCT_DETAILS');
export const errorProductDetails = createAction<Of & { status?: number }>('ERROR_PRODUCT_DETAILS');

/** Loads the titles of the carousels below a product or a bag. */
export const fetchCrossUpSellHeader = createAction('FETCH_CROSS_UP_SELL_HEADER_DATA');
export const loadCrossUpSellHeader = createAction<StaticTexts>('LOAD_CROSS_UP_SELL_HEADER_DATA');

const initial: ProductState = { products: {}, recent: [] };
const put = putInto<ProductState>();

/** It lasts, because open pages keep their products when a session ends. */
export const ProductReducer = slice(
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
      })
      .addCase(loadCrossUpSellHeader, put('staticTexts')),
  { lasting: true },
);

export const getProduct = (sku: string) => ProductReducer(({ products }) => products[sku]);
export const getStaticTexts = ProductReducer((state) => state.staticTexts);
/** The title of the products that go with a whole bag. */
export const getCrosssellTitle = () => titleOf('crosssell', getStaticTexts()) || t('crosssell_msg');
