import { createAction } from '@reduxjs/toolkit';
import type { ShippingMethod } from '../domain/product/delivery';
import type { ProductDetail } from '../domain/product/detail';
import { titleOf, type OtherProducts, type StaticTexts } from '../domain/product/others';
import { t } from '../i18n';
import { setDeliveryArea } from './basket/cart';
import { putInto } from './putInto';
import { slice } from './store';

/** What the app knows of one product. */
export interface KnownProduct {
  detail?: ProductDetail;
  /** The last load brought nothing; what an earlier one did stays. */
  hasFailed: boolean;
  others?: OtherProducts;
  /** How it can be delivered to the chosen area. */
  shippingMethods?: ShippingMethod[];
}

interface ProductState {
  products: Partial<Record<string, KnownProduct>>;
  /** The SKUs of these products, the last opened first. */
  recent: string[];
  staticTexts?: StaticTexts;
}

/** Others are loaded again when the shopper comes back to them. */
const MOST_KEPT = 50;

interface Of {
  productSKU: string;
}
interface Told {
  onError?: (failure: unknown) => void;
}
type Learned<Field extends keyof KnownProduct> = Of & Required<Pick<KnownProduct, Field>>;

/** Loads a product: one that is open, or its free gift. */
export const fetchProductDetails = createAction<Of & { onError?: (failure: unknown) => void }>(
  'FETCH_PRODUCT_DETAILS',
);
export const loadProductDetails = createAction<Learned<'detail'>>('LOAD_PRODUCT_DETAILS');
export const errorProductDetails = createAction<Learned<'hasFailed'>>('ERROR_PRODUCT_DETAILS');

/** Loads what belongs to a product: what the shop links with it, and what is recommended. */
export const fetchCrossUpSell = createAction<Of>('FETCH_CROSS_UP_SELL_DATA');
export const loadCrossUpSell = createAction<Learned<'others'>>('LOAD_CROSS_UP_SELL_DATA');

export const fetchCrossUpSellHeader = createAction('FETCH_CROSS_UP_SELL_HEADER_DATA');
export const loadCrossUpSellHeader = createAction<StaticTexts>('LOAD_CROSS_UP_SELL_HEADER_DATA');

/** Asks how a product can be delivered to the chosen area. */
export const getApplicableShippingMethods = createAction<Of & Told>('GET_APPLICABLE_SHIPPING_METHODS');
export const setShippingMethod = createAction<Learned<'shippingMethods'>>('SET_SHIPPING_METHOD');

/** Reads a product in English, which is what the outside services are told. */
export const fetchAnalyticProductDetails = createAction<
  Of & Told & { onSuccess: (product: ProductDetail) => void }
>('FETCH_ANALYTIC_PRODUCT_DETAILS');

const initial: ProductState = { products: {}, recent: [] };
const put = putInto<ProductState>();

/** Late answers are for products that are still known. */
function keep({ products }: ProductState, { payload }: { payload: Of & Partial<KnownProduct> }) {
  const { productSKU, ...learned } = payload;
  const product = products[productSKU];
  if (product) Object.assign(product, learned);
}

/** Open pages keep their products when a session ends. */
export const ProductReducer = slice(
  'ProductReducer',
  initial,
  (cases) =>
    cases
      .addCase(fetchProductDetails, (state, { payload: { productSKU } }) => {
        state.recent = [productSKU, ...state.recent.filter((sku) => sku !== productSKU)];
        for (const sku of state.recent.splice(MOST_KEPT)) delete state.products[sku];
        (state.products[productSKU] ??= { hasFailed: false }).hasFailed = false;
      })
      .addCase(loadProductDetails, keep)
      .addCase(errorProductDetails, keep)
      .addCase(loadCrossUpSell, keep)
      .addCase(setShippingMethod, keep)
      .addCase(setDeliveryArea, ({ products }) => {
        for (const product of Object.values(products)) delete product?.shippingMethods;
      })
      .addCase(loadCrossUpSellHeader, put('staticTexts')),
  { lasting: true },
);

export const getProduct = (sku: string) => ProductReducer(({ products }) => products[sku]);
export const getStaticTexts = ProductReducer((state) => state.staticTexts);
/** What stands above products that go with a whole bag. */
export const getCrosssellTitle = () => titleOf('crosssell', getStaticTexts()) || t('crosssell_msg');
