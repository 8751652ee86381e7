import { statusOf } from '../api/call';
import { PRODUCT_DETAIL } from '../api/product';
import { productDetail } from '../domain/product/detail';
import { i18n } from '../i18n';
import { watchLatest } from '../state/engine';
import { errorProductDetails, fetchProductDetails, loadProductDetails } from '../state/product';
import { load } from './load';

export const productWatchers = {
  fetchProductDetailsWatcher: watchLatest(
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
};
