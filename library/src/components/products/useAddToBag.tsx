import { useMemo, useRef } from 'react';
import { tagWithOwnSku } from '../../domain/analytics';
import type { ListedProduct } from '../../domain/listing/products';
import { describePersonalisedAddition } from '../../domain/product/reports';
import { personalisation } from '../../platform/sdk/personalisation';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { addToBag } from '../../services/basket/add';
import { getMarketConfig } from '../../state/market';
import { AddToCartAnimation, type AnimationHandle } from './AddToCartAnimation';

function report(product: ListedProduct, quantity: number) {
  const currency = getMarketConfig()?.currency.en ?? '';
  const sold = tagWithOwnSku(product);
  AnalyticsTracker.trackAddToCart(sold, quantity, currency);
  // Always with the quantity 1, because this event counts additions, not units.
  personalisation.trackEvent('Add to Cart', describePersonalisedAddition(sold, 1, currency));
}

/**
 * For pages with product tiles. `add` puts a product into the bag, and returns whether that has succeeded. The page renders
 * `addedAnimation` over its content: a card that flies to the bag.
 */
export function useAddToBag() {
  const cards = useRef<AnimationHandle>(null);
  return useMemo(
    () => ({
      async add(product: ListedProduct, quantity = 1) {
        if ((await addToBag(product.sku, quantity)) !== 'added') return false;
        report(product, quantity);
        cards.current?.fly(product);
        return true;
      },
      addedAnimation: <AddToCartAnimation ref={cards} bag="tabBar" />,
    }),
    [],
  );
}
