/** In points, without the noise of binary fractions: 1.10 at a ratio of 100 is 110. */
const inPoints = (amount: number, ratio: number) => Number((amount * ratio).toFixed(6));

/** The points that pay an amount: a part of a point counts as a whole one. */
export const pointsToPay = (amount: number, ratio: number) => Math.ceil(inPoints(amount, ratio));

/** The points on a cart. Their worth was rounded to an amount of money, so that it may come to a little more or less. */
export const heldPoints = (worth: number, ratio: number) => Math.round(inPoints(worth, ratio));

/** The most points that a member can spend on an order: what it costs, or their whole balance. */
export const mostPoints = (total: number, balance: number, ratio: number) =>
  Math.min(pointsToPay(total, ratio), Math.floor(balance));

/** Why the points that a shopper has typed can't be spent; undefined if they can. */
export function pointsFault(typed: string, most: number) {
  const points = Number(typed);
  if (!(points > 0)) return 'enter_points';
  return Number.isInteger(points) && points <= most ? undefined : 'you_can_use_maximum';
}
