import type { CartLineItem, CartTotals } from '../basket/cart';

/** Rounds to the nearest whole number, and halves down. */
const roundHalfDown = (value: number) => Math.ceil(value - 0.5);

/**
 * The points that a purchase will earn; undefined if there are none, or if a ratio or the amount is unknown.
 * `accrualRatio` is for one unit of the market's currency, `tierRatio` the multiplier of the member's tier.
 */
export function pointsFor(amount: number, accrualRatio: number | undefined, tierRatio: number | undefined) {
  const points = roundHalfDown(Math.round(amount) * (accrualRatio ?? NaN) * (tierRatio ?? NaN));
  return points > 0 ? points : undefined;
}

/**
 * The same for a basket, where the two ratios are multiplied first. Because of floating-point errors, the order of the
 * factors decides whether a result that ends on half a point is rounded up or down.
 */
export const basketPoints: typeof pointsFor = (amount, accrualRatio = NaN, tierRatio = NaN) =>
  pointsFor(amount, accrualRatio * tierRatio, 1);

/**
 * What the member still has to spend to reach the next tier, in the market's currency; undefined if that is unknown.
 * `recognitionRatio` is the number of points towards the next tier for one unit of currency.
 */
export function amountToSpend(
  pointsNeeded: number | undefined,
  recognitionRatio: number | undefined,
  tierRatio: number | undefined,
) {
  const amount = (pointsNeeded ?? NaN) / Math.max(Math.trunc(recognitionRatio ?? 1), 1) / (tierRatio ?? NaN);
  return Number.isFinite(amount) ? Math.round(amount) : undefined;
}

/** The products of a cart, for an estimate of their points: each with the discounted price of all its units. */
export const productsToEstimate = (lines: CartLineItem[], totals: CartTotals, decimals: number) =>
  lines.map(({ item_id, sku, qty }) => {
    const row = totals.items.find((one) => one.item_id === item_id);
    const {
      price_incl_tax = 0,
      base_row_total_incl_tax = price_incl_tax * qty,
      discount_amount = 0,
    } = row ?? {};
    const amount = (base_row_total_incl_tax - Math.abs(discount_amount)).toFixed(decimals);
    return { code: sku, quantity: qty, discounted: false, amount };
  });

/** The points for an order. The amount that is paid with points earns none. */
export const pointsEarned = (pointsForTotal: number, paidWithPoints: number, pointsPerUnit = 0) =>
  Math.max(0, Math.round(pointsForTotal - paidWithPoints * pointsPerUnit));
