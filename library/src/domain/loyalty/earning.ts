/** Rounds to the nearest whole number, and halves down. The sum is never -0. */
const roundHalfDown = (value: number) => Math.ceil(value - 0.5) + 0;

/**
 * The points that a purchase will earn; undefined if a ratio or the amount is unknown. `accrualRatio` is for one unit
 * of the market's currency, `tierRatio` the multiplier of the member's tier.
 */
export function pointsFor(amount: number, accrualRatio: number | undefined, tierRatio: number | undefined) {
  const points = roundHalfDown(Math.round(amount) * (accrualRatio ?? NaN) * (tierRatio ?? NaN));
  return points >= 0 ? points : undefined;
}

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
