export type Amount = number | string;

/** Parses an amount; the back end also sends strings with thousands separators. */
export const parseInput = (amount: Amount) => Number(String(amount).replaceAll(',', ''));
