import type { PromotionSummary } from '../../domain/basket/cart';
import { getCartAppliedPromoVisibility } from '../../state/app';
import { useAppSelector } from '../../state/hooks';
import { getOrderedCart } from '../../state/orders/confirmation';

/**
 * Finds the offers of an order among those that were known when the last order was placed. Undefined if the remote
 * configuration hides them.
 */
export function useOffers(find: (known: PromotionSummary[]) => string[]) {
  const areNamed = useAppSelector(getCartAppliedPromoVisibility);
  const { promotions } = useAppSelector(getOrderedCart);
  return areNamed ? find(promotions) : undefined;
}
