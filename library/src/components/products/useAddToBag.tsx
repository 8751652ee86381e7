import { useMemo, useRef } from 'react';
import { soldItself } from '../../domain/analytics';
import type { ListedProduct } from '../../domain/listing/products';
import { personalisedAdd } from '../../domain/product/reports';
import { personalisation } from '../../platform/sdk/personalisation';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { sayLimitReached, sayRefused } from '../../services/basket/refusals';
import { AddToCartActions, isBeingAdded } from '../../state/basket/cart';
import { useAppDispatch } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { AddToCartAnimation, type Cards } from './AddToCartAnimation';

function report(product: ListedProduct, quantity: number) {
  const currency = getMarketConfig()?.currency.en ?? '';
  const sold = soldItself(product);
  AnalyticsTracker.trackAddToCart(sold, quantity, currency);
  personalisation.trackEvent('Add to Cart', personalisedAdd(sold, 1, currency)); // It counts adds, not units.
}

/** Lets the tiles of a page put their products into the bag. The page draws `flight` over itself. */
export function useAddToBag() {
  const dispatch = useAppDispatch();
  const cards = useRef<Cards>(null);
  return useMemo(
    () => ({
      add(product: ListedProduct, quantity = 1, onAdded?: () => void) {
        const { sku } = product;
        if (isBeingAdded(sku)()) return;
        dispatch(
          AddToCartActions({
            selectedVarient: { sku },
            qty: quantity,
            onSuccess(refusal) {
              if (refusal) return sayLimitReached();
              report(product, quantity);
              onAdded?.();
              cards.current?.fly(product);
            },
            onError: sayRefused,
          }),
        );
      },
      flight: <AddToCartAnimation ref={cards} bag="tabBar" />,
    }),
    [dispatch],
  );
}
