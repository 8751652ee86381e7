import type { MarketCode } from 'brisalde/domain/markets';
import type { Prices } from './types';

/**
 * Prices are converted, and then rounded to steps that are usual in each market. Reduced prices may have smaller steps.
 */
const currencies: Record<MarketCode, { rate: number; decimals: number; step: number; saleStep: number }> = {
  are: { rate: 1, decimals: 2, step: 1, saleStep: 0.5 },
  sau: { rate: 1.03, decimals: 2, step: 1, saleStep: 0.5 },
  qat: { rate: 1, decimals: 2, step: 1, saleStep: 0.5 },
  egy: { rate: 13.2, decimals: 2, step: 5, saleStep: 1 },
  kwt: { rate: 0.0835, decimals: 3, step: 0.25, saleStep: 0.05 },
  bhr: { rate: 0.103, decimals: 3, step: 0.1, saleStep: 0.05 },
};

/** The price in each market of a product that costs `dirhams` in the Emirates, reduced by `percent`. */
export function pricesOf(dirhams: number, percent: number) {
  const prices = {} as Prices;
  for (const market of Object.keys(currencies) as MarketCode[]) {
    const { rate, decimals, step, saleStep } = currencies[market];
    const inSteps = (amount: number, by: number) =>
      Number((Math.max(1, Math.round(amount / by)) * by).toFixed(decimals));
    const price = inSteps(dirhams * rate, step);
    prices[market] = { price, final: percent ? inSteps(price * (1 - percent / 100), saleStep) : price };
  }
  return prices;
}

/** Converts an amount in dirhams to a market's currency. */
export const convertDirhams = (dirhams: number, market: MarketCode) => pricesOf(dirhams, 0)[market].price;
