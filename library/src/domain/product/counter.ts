/** What a counter counts: whole units, or amounts with so many decimal places. */
export interface Counting {
  precision: number;
  separator: string;
}

/** Halves go away from zero, also where the machine holds them a little smaller: 1.005 becomes 1.01. */
export function rounded(value: number, precision: number) {
  const units = Number((Math.abs(value) * 10 ** precision).toFixed(1));
  return (Math.sign(value) * Math.round(units)) / 10 ** precision;
}

/** The number that a text begins with, or 0. */
export function countOf(text: string, { precision, separator }: Counting) {
  const value = parseFloat(text.replace(separator, '.')) || 0;
  return precision ? rounded(value, precision) : Math.trunc(value);
}

export const written = (count: number, { precision, separator }: Counting) =>
  `${rounded(count, precision)}`.replace('.', separator);

/** The nearest count between the bounds, and the bound that it reaches. The lower one comes first. */
export function bounded(count: number, min: number, max: number) {
  if (count <= min) return { count: min, reached: 'min' as const };
  return count >= max ? { count: max, reached: 'max' as const } : { count };
}
