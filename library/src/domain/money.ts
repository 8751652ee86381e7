export type Amount = number | string;

/** The number of an amount; the back end sends texts with thousands commas too. */
export const parseInput = (amount: Amount) => Number(String(amount).replaceAll(',', ''));
