import type { CartTotals } from '../basket/cart';
import { hasStaffDiscount } from '../basket/offers';
import { segmentOf, splitTotal } from '../basket/totals';
import { DELIVERY_FEE_LABELS, type Bill } from '../orders/bill';
import type { CheckoutDraft } from './steps';

function kindOf({ store, isPoint }: CheckoutDraft) {
  if (!store) return 'home';
  return isPoint ? 'point' : 'store';
}

/** The sums of an order before it is placed. Delivery and surcharge are included once the draft has an address. */
export function billOfCart(totals: CartTotals, draft: CheckoutDraft, offers: string[]): Bill {
  const label = draft.delivery && DELIVERY_FEE_LABELS[kindOf(draft)];
  const amount = totals.shipping_incl_tax;
  const surcharge = segmentOf(totals, 'surcharge') ?? 0;
  const total = totals.base_grand_total - (draft.delivery ? 0 : amount + surcharge);
  return {
    subtotal: totals.subtotal_incl_tax,
    discount: Math.abs(totals.discount_amount),
    offers,
    hasStaffDiscount: hasStaffDiscount(totals),
    delivery: label && { label, amount },
    surcharge: draft.delivery ? surcharge : 0,
    total,
    paidWithPoints: Math.min(total, splitTotal(totals).byPoints),
  };
}
