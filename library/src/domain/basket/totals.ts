import type { CartTotals } from './cart';

export const segmentOf = ({ total_segments }: CartTotals, name: string) =>
  total_segments.find(({ code }) => code === name)?.value;

/** What the basket costs before delivery and a payment's surcharge. */
export function basketTotal(totals: CartTotals) {
  const all = segmentOf(totals, 'grand_total');
  return all === undefined ? 0 : all - totals.shipping_incl_tax - (segmentOf(totals, 'surcharge') ?? 0);
}
