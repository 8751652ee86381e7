import { toWesternDigits } from '../validation';

/** The number format of a counter. */
export interface Counting {
  precision: number;
  separator: string;
}

/** Rounds half away from zero and corrects floating-point errors: 1.005 becomes 1.01. */
export function rounded(value: number, precision: number) {
  const units = Number((Math.abs(value) * 10 ** precision).toFixed(1));
  return (Math.sign(value) * Math.round(units)) / 10 ** precision;
}

/** The number at the beginning of a text, or 0. */
export function countOf(text: string, { precision, separator }: Counting) {
  const value = parseFloat(toWesternDigits(text).replace(separator, '.')) || 0;
  return precision ? rounded(value, precision) : Math.trunc(value);
}

export const formatCount = (count: number, { precision, separator }: Counting) =>
  `${rounded(count, precision)}`.replace('.', separator);

/** Limits a count to the bounds, and returns the bound that it has reached. */
export function bounded(count: number, min: number, max: number) {
  if (count <= min) return { count: min, reached: 'min' as const };
  return count >= max ? { count: max, reached: 'max' as const } : { count };
}
