import { useEffect, useEffectEvent } from 'react';
import type { ProductDetail, ProductVariant } from '../../domain/product/detail';
import type { Purchase } from '../../domain/product/purchase';
import {
  describeBasketAddition,
  describePersonalisedAddition,
  describeProductView,
} from '../../domain/product/reports';
import { personalisation } from '../../platform/sdk/personalisation';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { exponeaTrackEvent, marketProperties } from '../../services/analytics/customerData';
import { usePageTrace } from '../../services/analytics/pageTrace';
import { callDYPageViewEvent, sendViewedCollection } from '../../services/analytics/personalisation';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';

function reportView(product: ProductDetail) {
  const { gtm_attributes, variants } = product;
  const around = marketProperties();
  void sendViewedCollection(`${gtm_attributes?.category ?? ''}`);
  if (variants.length) callDYPageViewEvent('product', 'PRODUCT', [variants[0].sku]);
  if (gtm_attributes) AnalyticsTracker.trackScreenView(`PDP - ${gtm_attributes.name}`);
  AnalyticsTracker.trackViewItem(product, around.currency ?? '');
  exponeaTrackEvent('view_item', describeProductView(product, around));
}

/** Reports the page view, and the product once it has loaded. */
export function useViewReport(product: ProductDetail | undefined, hasFailed: boolean) {
  useScreenReport(ScreenNames.ProductDetailsPage);
  usePageTrace('ProductDetailPage', !!product || hasFailed);
  const isLoaded = !!product;
  const reportOnce = useEffectEvent(() => product && reportView(product));
  useEffect(() => {
    if (isLoaded) reportOnce();
  }, [isLoaded]);
}

const reportError = (message: string, category: string, sku: string) =>
  AnalyticsTracker.trackErrorOccured(message, sku, 'ProductDetailsPage', `${category} Error - PDP`);

/**
 * Whether a product without a purchase limit was reported. After each start of the app, only the first such product is
 * reported.
 */
let hasToldOfNoLimit = false;

/** Reports why a product, or its chosen shade, can't be bought. */
export function usePurchaseReport(product: ProductDetail, variant: ProductVariant, state: Purchase['state']) {
  const report = useEffectEvent(() => {
    if (state === 'soldOut') reportError('Products is OOS', 'Out Of Stock', product.sku);
    const isFirstWithoutLimit = !hasToldOfNoLimit && !variant.max_sale_qty && variant.stock > 0;
    if (state === 'limitReached' || isFirstWithoutLimit)
      reportError('Purchase limit has been reached', 'Purchase Limit', product.sku);
    hasToldOfNoLimit ||= isFirstWithoutLimit;
  });
  const { sku } = variant;
  useEffect(() => report(), [sku, state]);
}

/** Reports the product itself, also when one of its shades was added. */
export function reportAdd(product: ProductDetail, quantity: number) {
  const around = marketProperties();
  AnalyticsTracker.trackButtonClicked('Product Detail', 'Add', 'button', '06', 'a');
  AnalyticsTracker.trackAddToCart(product, quantity, around.currency ?? '');
  personalisation.trackEvent('Add to Cart', describePersonalisedAddition(product, quantity, around.currency));
  exponeaTrackEvent('cart_update', describeBasketAddition(product, quantity, around));
}
