import type { CartTotals } from './cart';

export const segmentOf = (totals: CartTotals | undefined, name: string) =>
  totals?.total_segments.find(({ code }) => code === name)?.value;

/** What the basket costs before delivery and a payment's surcharge; 0 while the shop has not told it. */
export function basketTotal(totals?: CartTotals) {
  const all = segmentOf(totals, 'grand_total');
  if (!totals || all === undefined) return 0;
  return all - totals.shipping_incl_tax - (segmentOf(totals, 'surcharge') ?? 0);
}
