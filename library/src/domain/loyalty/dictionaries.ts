import { numberOrText, list, needed, number, or, record, text, type Read } from '../read';

/** The programme's dictionaries, by their names at the back end. */
export type DictionaryName =
  /** Points earned for one unit of each currency, before the ratio of the member's tier. */
  | 'TKR_CASHBACK_ACCRUAL_RATIO'
  /** Points that pay one unit of each currency. */
  | 'TKR_CASHBACK_REDEMPTION_RATIO'
  /** Points towards the next tier for one unit of currency. */
  | 'RECOGNITION_ACCRUAL_RATIO'
  | 'TKR_TIER_TYPES'
  /** The partner brands, by which transactions are filtered. */
  | 'TKR_BRANDS';

const items = list(record({ code: or(text, ''), value: needed(numberOrText), order: or(number, 0) }));
export type DictionaryItem = NonNullable<Read<typeof items>>[number];

export const dictionary = record({ items: needed(items) });

/** A ratio by currency code; undefined if it is missing or below 0. */
export function ratioOf(dictionary: DictionaryItem[] | undefined, currency: string | undefined) {
  const ratio = number(dictionary?.find(({ code }) => code === currency)?.value);
  return ratio !== undefined && ratio >= 0 ? ratio : undefined;
}

/** The tiers if their dictionary is missing or empty. */
const TIERS: DictionaryItem[] = [
  { code: 'Tier1', order: 0, value: 'SPARK' },
  { code: 'Tier2', order: 1, value: 'GLOW' },
  { code: 'Tier3', order: 2, value: 'ELITE' },
];
export const FIRST_TIER = 'Tier1';

/** The tiers from the lowest to the highest. */
export const tiersIn = (dictionary: DictionaryItem[] = []) =>
  dictionary.length ? [...dictionary].sort((one, other) => one.order - other.order) : TIERS;

/** The factor by which the member's tier multiplies earned points. An unknown tier has the factor of the first one. */
export const tierRatioOf = (ratios: Partial<Record<string, number>> | undefined, tier = FIRST_TIER) =>
  ratios?.[tier] || ratios?.[FIRST_TIER];
