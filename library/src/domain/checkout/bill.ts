import type { CartTotals } from '../basket/cart';
import { segmentOf } from '../basket/totals';
import type { Bill } from '../orders/bill';

/** What a cart comes to as an order. Its delivery is free only where it costs nothing at all. */
export const billOfCart = (totals: CartTotals, isAddressKnown: boolean): Bill => ({
  subtotal: totals.subtotal_incl_tax,
  discount: Math.abs(totals.discount_amount),
  delivery: isAddressKnown ? { label: 'delivery_fee', amount: totals.shipping_incl_tax } : undefined,
  surcharge: segmentOf(totals, 'surcharge') ?? 0,
  total: totals.base_grand_total,
  paidWithPoints: 0,
});
