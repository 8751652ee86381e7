/** The rating with one decimal: an average exactly halfway goes up, 4.25 to "4.3". */
export const ratingText = (average: number) => (Math.round(average * 10 + 1e-6) / 10).toFixed(1);

/** The part of a star's square that is empty on each side. It is skipped, so that a tenth of a star can be seen. */
const MARGIN = 0.08;

/** The text of a rating, and the part of a row of five stars that is filled, from 0 to 1. */
export function starsShown(average: number) {
  const text = ratingText(Math.min(Math.max(average, 0), 5));
  const whole = Math.floor(Number(text));
  const rest = Number(text) - whole;
  return { text, share: (whole + (rest && MARGIN + rest * (1 - 2 * MARGIN))) / 5 };
}
