import {
  bilingual,
  MARKET_CODES,
  MARKET_CONFIG,
  type MarketCode,
  type MarketConfig,
  type MarketConfigs,
} from '../markets';
import { needed, oneOf, record, text, type Read } from '../read';

/** A country whose mobile numbers the loyalty programme accepts, as the remote configuration names it. */
export const phoneCodeEntry = record({
  countryCode: needed(oneOf(...MARKET_CODES)),
  isdCode: needed(text),
  alpha2: needed(text),
  name: needed(bilingual),
});
export type OrviPhoneCodeEntry = Read<typeof phoneCodeEntry>;

/** The data of a country that the fields for a mobile number need. */
export interface PhoneCountry extends Pick<
  MarketConfig,
  'code' | 'country' | 'countryCode' | 'mobileNumLength'
> {
  market: MarketCode;
}

/** The countries that a shopper can choose from, always with the selected market. */
export function phoneCountries(
  entries: OrviPhoneCodeEntry[],
  markets: MarketConfigs,
  selected: MarketCode,
): PhoneCountry[] {
  const countries = entries.map(({ countryCode: market, isdCode, alpha2, name }) => ({
    ...(markets[market] ?? MARKET_CONFIG[market]),
    market,
    countryCode: isdCode,
    code: { alpha2 },
    country: name,
  }));
  if (countries.some(({ market }) => market === selected)) return countries;
  return [{ ...(markets[selected] ?? MARKET_CONFIG[selected]), market: selected }, ...countries];
}
