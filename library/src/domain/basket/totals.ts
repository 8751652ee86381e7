import type { CartLineItem, CartTotals } from './cart';

export const segmentOf = (totals: CartTotals | undefined, name: string) =>
  totals?.total_segments.find(({ code }) => code === name)?.value;

/** The total before delivery and payment fees; 0 until the totals are loaded. */
export function basketTotal(totals?: CartTotals) {
  const all = segmentOf(totals, 'grand_total');
  if (!totals || all === undefined) return 0;
  return all - totals.shipping_incl_tax - (segmentOf(totals, 'surcharge') ?? 0);
}

/** The totals with the amount that remains after loyalty points; undefined while that is unknown. */
export function payable(totals: CartTotals): CartTotals | undefined {
  if (segmentOf(totals, 'orvi_payment') === undefined) return totals;
  const rest = segmentOf(totals, 'balance_payable');
  return rest === undefined ? undefined : { ...totals, base_grand_total: rest };
}

/** Whether the shop's totals hold these lines, and come to the same amount as those that are shown. */
export function areTotalsCurrent(lines: CartLineItem[], shown: CartTotals | undefined, current: CartTotals) {
  const quantities = (items: { item_id: number; qty: number }[]) =>
    items
      .map(({ item_id, qty }) => `${item_id}: ${qty}`)
      .sort()
      .join();
  return (
    quantities(lines) === quantities(current.items) &&
    !!shown &&
    payable(shown)?.base_grand_total === payable(current)?.base_grand_total
  );
}
