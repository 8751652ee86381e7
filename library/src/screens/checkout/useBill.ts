import { appliedOffers } from '../../domain/basket/offers';
import { billOfCart } from '../../domain/checkout/bill';
import type { CheckoutDraft } from '../../domain/checkout/steps';
import { getAllOffers, getAppliedOffers, getCartTotal } from '../../state/basket/cart';
import { getCheckout } from '../../state/checkout';
import { useAppSelector } from '../../state/hooks';

/** The sums of the order; without delivery until the shop has accepted the address. */
export function useBill(draft: CheckoutDraft) {
  const { deliveryMethods, done, isCollected, hasOldTotals } = useAppSelector(getCheckout);
  const totals = useAppSelector(getCartTotal);
  const all = useAppSelector(getAllOffers);
  const rules = useAppSelector(getAppliedOffers)?.extension_attributes?.applied_rule_ids;
  const offers = appliedOffers(all, rules);
  // The totals may lack the delivery costs, or still include those of the other kind of delivery (`hasOldTotals`).
  const isFree =
    deliveryMethods.find(({ method_code }) => method_code === draft.deliveryMethod)?.amount === 0;
  const isDeliveryIncluded = isCollected || !!done.totals || !!totals?.shipping_incl_tax || isFree;
  return totals && billOfCart(totals, isDeliveryIncluded && !hasOldTotals ? draft : {}, offers);
}
