import { MARKET_CONFIG, type MarketCode } from '../domain/markets';
import { parseInput, type Amount } from '../domain/money';
import { textOf } from '../i18n';
import { isRTL } from '../platform/direction';
import { getMarketConfig } from '../state/market';
import { getSelectedMarket } from '../state/selection';

/** Until the selected market's record has loaded, the built-in one gives currency and decimals. */
const market = () => getMarketConfig() ?? MARKET_CONFIG[getSelectedMarket() as MarketCode];

const fixed = (amount: number, { currencyDecimal = 0 } = market() ?? {}) => amount.toFixed(currencyDecimal);

/** An amount with the market's decimals; undefined and zero become "0". */
export const addZeroes = (amount?: Amount) => (amount ? fixed(parseInput(amount)) : '0');

/** The absolute amount with the market's decimals. */
export const mathAbsolute = (amount: Amount) => fixed(Math.abs(parseInput(amount)));

/**
 * Adds the market's currency to a formatted amount, before or after it as the language needs, without a line
 * break between them.
 */
export function withCurrency(amount: string, currency = market()?.currency[isRTL ? 'ar' : 'en'] ?? '') {
  return (isRTL ? [amount, currency] : [currency, amount]).join('\u00a0');
}

/** Formats a price with its currency: that of the market or, for the sums of an order, the one with this `code`. */
export function priceText(amount: Amount, code?: string) {
  if (!code) return withCurrency(mathAbsolute(amount));
  const own = Object.values(MARKET_CONFIG).find(({ currency }) => currency.en === code);
  return withCurrency(fixed(Math.abs(parseInput(amount)), own), textOf(code));
}
