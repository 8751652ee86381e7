import type { Market, Prices } from './types';

/** A shop prices in its own steps: no converted 12.847, but 12.900. */
const currencies: Record<Market, { rate: number; decimals: number; step: number }> = {
  are: { rate: 1, decimals: 2, step: 1 },
  sau: { rate: 1.03, decimals: 2, step: 1 },
  qat: { rate: 1, decimals: 2, step: 1 },
  egy: { rate: 13.2, decimals: 2, step: 5 },
  kwt: { rate: 0.0835, decimals: 3, step: 0.25 },
  bhr: { rate: 0.103, decimals: 3, step: 0.1 },
};

/** The price in each market of what costs `dirhams` in the Emirates, reduced by `percent`. */
export function pricesOf(dirhams: number, percent = 0) {
  const prices = {} as Prices;
  for (const market of Object.keys(currencies) as Market[]) {
    const { rate, decimals, step } = currencies[market];
    const stepped = (amount: number, by: number) =>
      Number((Math.max(1, Math.round(amount / by)) * by).toFixed(decimals));
    const price = stepped(dirhams * rate, step);
    prices[market] = { price, final: percent ? stepped(price * (1 - percent / 100), step / 5) : price };
  }
  return prices;
}
