import { useMemo, useRef } from 'react';
import { soldItself } from '../../domain/analytics';
import type { ListedProduct } from '../../domain/listing/products';
import { personalisedAdd } from '../../domain/product/reports';
import { personalisation } from '../../platform/sdk/personalisation';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { addToBag } from '../../services/basket/add';
import { getMarketConfig } from '../../state/market';
import { AddToCartAnimation, type Cards } from './AddToCartAnimation';

function report(product: ListedProduct, quantity: number) {
  const currency = getMarketConfig()?.currency.en ?? '';
  const sold = soldItself(product);
  AnalyticsTracker.trackAddToCart(sold, quantity, currency);
  personalisation.trackEvent('Add to Cart', personalisedAdd(sold, 1, currency)); // Counts adds, not units.
}

/**
 * For pages with tiles: `add` puts a product into the bag and returns whether it is there. The page draws `flight`, the
 * card that then flies to the bag, over itself.
 */
export function useAddToBag() {
  const cards = useRef<Cards>(null);
  return useMemo(
    () => ({
      async add(product: ListedProduct, quantity = 1) {
        if ((await addToBag(product.sku, quantity)) !== 'added') return false;
        report(product, quantity);
        cards.current?.fly(product);
        return true;
      },
      flight: <AddToCartAnimation ref={cards} bag="tabBar" />,
    }),
    [],
  );
}
