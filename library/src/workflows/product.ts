import { statusOf } from '../api/call';
import { GET_STATIC_TEXTS, PRODUCT_DETAIL } from '../api/product';
import { productDetail } from '../domain/product/detail';
import { staticTexts } from '../domain/product/others';
import { i18n } from '../i18n';
import { latest } from '../state/engine';
import {
  errorProductDetails,
  fetchCrossUpSellHeader,
  fetchProductDetails,
  loadCrossUpSellHeader,
  loadProductDetails,
} from '../state/product';
import { load } from './load';

export const productWatchers = {
  fetchProductDetailsWatcher: latest(
    fetchProductDetails,
    load({
      endpoint: ({ productSKU }) => PRODUCT_DETAIL(i18n.locale, productSKU),
      read: productDetail,
      success: (detail, { productSKU }) => loadProductDetails({ productSKU, detail }),
      failure: (failure, { productSKU }) => errorProductDetails({ productSKU, status: statusOf(failure) }),
    }),
    ({ productSKU }) => productSKU,
    { outlivesSession: true },
  ),

  fetchCrossUpHeaderDataWatcher: latest(
    fetchCrossUpSellHeader,
    load({
      endpoint: () => GET_STATIC_TEXTS(i18n.locale),
      options: () => ({ quiet: true }),
      read: staticTexts,
      success: loadCrossUpSellHeader,
    }),
    undefined,
    { outlivesSession: true },
  ),
};
