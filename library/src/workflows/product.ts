import { call } from '../api/call';
import {
  CROSS_UP_SELL,
  GET_APPLICABLE_SHIPPING_METHODS,
  GET_STATIC_TEXTS,
  PRODUCT_DETAIL,
} from '../api/product';
import { deliveryQuestion, shippingMethods } from '../domain/product/delivery';
import { productDetail } from '../domain/product/detail';
import { linkedProducts, staticTexts } from '../domain/product/others';
import { i18n } from '../i18n';
import { pageContext, recommended } from '../services/analytics/personalisation';
import { getDeliveryArea } from '../state/basket/cart';
import { every, latest, pause } from '../state/engine';
import { getMarketConfig } from '../state/market';
import {
  errorProductDetails,
  fetchAnalyticProductDetails,
  fetchCrossUpSell,
  fetchCrossUpSellHeader,
  fetchProductDetails,
  getApplicableShippingMethods,
  loadCrossUpSell,
  loadCrossUpSellHeader,
  loadProductDetails,
  setShippingMethod,
} from '../state/product';
import { load } from './load';

/** So long the products below the page wait for recommendations, in milliseconds. */
const PATIENCE = 3000;

const recommendedFor = (sku: string) =>
  Promise.race([
    recommended('PDP_RECOMMENDATIONS', '', pageContext('PRODUCT', [sku])),
    pause(PATIENCE),
  ]).catch(() => undefined);

const perProduct = ({ productSKU }: { productSKU: string }) => productSKU;

export const productWatchers = {
  fetchProductDetailsWatcher: latest(
    fetchProductDetails,
    load({
      endpoint: ({ productSKU }) => PRODUCT_DETAIL(i18n.locale, productSKU),
      read: productDetail,
      success: (detail, { productSKU }) => loadProductDetails({ productSKU, detail }),
      failure: (_, { productSKU }) => errorProductDetails({ productSKU, hasFailed: true }),
    }),
    perProduct,
  ),

  fetchAnalyticProductDetailsWatcher: every(
    fetchAnalyticProductDetails,
    load({ endpoint: ({ productSKU }) => PRODUCT_DETAIL('en', productSKU), read: productDetail }),
  ),

  fetchCrossUpDataWatcher: latest(
    fetchCrossUpSell,
    async ({ productSKU }, { signal, dispatch }) => {
      const linked = call(CROSS_UP_SELL(i18n.locale, productSKU), { signal, quiet: true }).then(
        ({ data }) => linkedProducts(i18n.locale)(data),
        () => undefined,
      );
      const [others, recommendations] = await Promise.all([linked, recommendedFor(productSKU)]);
      dispatch(loadCrossUpSell({ productSKU, others: { ...others, recommended: recommendations?.items } }));
    },
    perProduct,
  ),

  fetchCrossUpHeaderDataWatcher: latest(
    fetchCrossUpSellHeader,
    load({
      endpoint: () => GET_STATIC_TEXTS(i18n.locale),
      options: () => ({ quiet: true }),
      read: staticTexts,
      success: loadCrossUpSellHeader,
    }),
  ),

  fetchApplicableShippingMethodWatcher: latest(
    getApplicableShippingMethods,
    load({
      endpoint: GET_APPLICABLE_SHIPPING_METHODS,
      options: ({ productSKU }) => ({
        method: 'POST',
        body: deliveryQuestion({ sku: productSKU }, getDeliveryArea(), getMarketConfig()?.code.alpha2),
      }),
      read: shippingMethods,
      success: (methods, { productSKU }) => setShippingMethod({ productSKU, shippingMethods: methods }),
    }),
    perProduct,
  ),
};
