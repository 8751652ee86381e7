import { MARKET_CONFIG, type MarketCode } from '../domain/markets';
import { parseInput, type Amount } from '../domain/money';
import { isRTL } from '../platform/direction';
import { getMarketConfig } from '../state/market';
import { getSelectedMarket } from '../state/selection';

/** Until the selected market's own record has arrived, the built-in one says how its prices are written. */
const market = () => getMarketConfig() ?? MARKET_CONFIG[getSelectedMarket() as MarketCode];

const fixed = (amount: number) => amount.toFixed(market()?.currencyDecimal ?? 0);

/** An amount with the market's decimals; nothing and zero read "0". */
export const addZeroes = (amount?: Amount) => (amount ? fixed(parseInput(amount)) : '0');

/** An amount without its sign, with the market's decimals. */
export const mathAbsolute = (amount: Amount) => fixed(Math.abs(parseInput(amount)));

/**
 * Puts the market's currency to an amount that is already written, on the side where the language has it. No line
 * breaks between them.
 */
export function withCurrency(amount: string) {
  const currency = market()?.currency[isRTL ? 'ar' : 'en'] ?? '';
  return (isRTL ? [amount, currency] : [currency, amount]).join('\u00a0');
}

/** How the app writes a price. */
export const priceText = (amount: Amount) => withCurrency(mathAbsolute(amount));
