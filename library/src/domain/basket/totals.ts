import type { CartLineItem, CartTotals } from './cart';

export const segmentOf = (totals: CartTotals | undefined, name: string) =>
  totals?.total_segments.find(({ code }) => code === name)?.value;

/** The total before delivery and payment fees; 0 until the totals are loaded. */
export function basketTotal(totals?: CartTotals) {
  const all = segmentOf(totals, 'grand_total');
  if (!totals || all === undefined) return 0;
  return all - totals.shipping_incl_tax - (segmentOf(totals, 'surcharge') ?? 0);
}

/** The price of the products after the discount, before delivery and payment fees. */
export const productsTotal = ({ subtotal_incl_tax, discount_amount }: CartTotals) =>
  subtotal_incl_tax - Math.abs(discount_amount);

/** What loyalty points pay of the total, and what remains to pay. The shop writes the points with either sign. */
export function splitTotal(totals: CartTotals) {
  const byPoints = Math.abs(segmentOf(totals, 'orvi_payment') ?? 0);
  const rest = Number((totals.base_grand_total - byPoints).toFixed(3));
  return { byPoints, balance: byPoints ? (segmentOf(totals, 'balance_payable') ?? rest) : rest };
}

/** Whether the shop's `current` totals are for exactly these lines, and come to the same amount as the `shown` totals. */
export function areTotalsCurrent(lines: CartLineItem[], shown: CartTotals | undefined, current: CartTotals) {
  const quantities = (items: { item_id: number; qty: number }[]) =>
    items
      .map(({ item_id, qty }) => `${item_id}: ${qty}`)
      .sort()
      .join();
  return (
    quantities(lines) === quantities(current.items) &&
    !!shown &&
    shown.base_grand_total === current.base_grand_total &&
    splitTotal(shown).balance === splitTotal(current).balance
  );
}
