import { amount, type Reader } from './read';

export type Amount = number | string;

/** The number of an amount; the back end sends texts with thousands commas too. */
export const parseInput = (amount: Amount) => Number(String(amount).replaceAll(',', ''));

/** A price as the app counts with it; nothing for a text that holds none. */
export const price: Reader<number> = (input) => {
  const written = amount(input);
  const value = written === undefined || written === '' ? NaN : parseInput(written);
  return Number.isFinite(value) ? value : undefined;
};
