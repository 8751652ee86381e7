/** The points that pay an amount, rounded up once: 1.10 at a ratio of 100 takes 110 in spite of binary fractions. */
export const pointsToPay = (amount: number, ratio: number) => Math.ceil(Number((amount * ratio).toFixed(6)));

/** The most points that a member can spend on an order: what it costs, or their whole balance. */
export const mostPoints = (total: number, balance: number, ratio: number) =>
  Math.min(pointsToPay(total, ratio), Math.floor(balance));

/** Why the points that a shopper has typed can't be spent; undefined if they can. */
export function pointsFault(typed: string, most: number) {
  const points = Number(typed);
  if (!(points > 0)) return 'enter_points';
  return Number.isInteger(points) && points <= most ? undefined : 'you_can_use_maximum';
}
