/** An amount of money in points, without floating-point errors: 1.10 at a ratio of 100 is 110. */
const inPoints = (amount: number, ratio: number) => Number((amount * ratio).toFixed(6));

/** The points that pay an amount, rounded up to whole points. */
export const pointsToPay = (amount: number, ratio: number) => Math.ceil(inPoints(amount, ratio));

/**
 * The points that a cart is paid with. The cart only has their `worth`, a rounded amount of money, so the result is
 * rounded to the nearest whole point.
 */
export const appliedPoints = (worth: number, ratio: number) => Math.round(inPoints(worth, ratio));

/** The most points that a member can spend on an order: what it costs, or their whole balance if that is less. */
export const mostPoints = (total: number, balance: number, ratio: number) =>
  Math.min(pointsToPay(total, ratio), Math.floor(balance));

/** Why the points that a shopper has typed can't be spent; undefined if they can. */
export function pointsFault(typed: string, most: number) {
  const points = Number(typed);
  if (!(points > 0)) return 'enter_points';
  return Number.isInteger(points) && points <= most ? undefined : 'you_can_use_maximum';
}
