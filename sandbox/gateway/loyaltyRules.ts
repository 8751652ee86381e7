import { MARKET_CODES, MARKET_CONFIG, type MarketCode } from 'brisalde/domain/markets';

/** How many points a shopper earns for one unit of the currency, and how many points pay for one. */
const ratios: Record<MarketCode, { earned: number; spent: number }> = {
  are: { earned: 1, spent: 50 },
  sau: { earned: 1, spent: 50 },
  qat: { earned: 1, spent: 100 },
  kwt: { earned: 10, spent: 500 },
  bhr: { earned: 10, spent: 500 },
  egy: { earned: 0.1, spent: 10 },
};

export const tiers = [
  { code: 'Tier1', value: 'Orvi SPARK', ratio: 1 },
  { code: 'Tier2', value: 'Orvi GLOW', ratio: 1.5 },
  { code: 'Tier3', value: 'Orvi ELITE', ratio: 2 },
];
export type Tier = (typeof tiers)[number];

export const brands = [
  { code: 'MRL', value: 'Mirel' },
  { code: 'SLN', value: 'Solenne' },
  { code: 'KDR', value: 'Kidora' },
  { code: 'OAK', value: 'Oak & Linen' },
];

const byCurrency = (kind: 'earned' | 'spent') =>
  MARKET_CODES.map((code) => ({ code: MARKET_CONFIG[code].currency.en, value: `${ratios[code][kind]}` }));

const dictionaries: Partial<Record<string, { code: string; value: string }[]>> = {
  TKR_CASHBACK_ACCRUAL_RATIO: byCurrency('earned'),
  TKR_CASHBACK_REDEMPTION_RATIO: byCurrency('spent'),
  RECOGNITION_ACCRUAL_RATIO: [{ code: 'default', value: '1' }],
  TKR_TIER_TYPES: tiers.map(({ code, value }) => ({ code, value })),
  TKR_BRANDS: brands,
};
export const dictionaryNamed = (name: string) =>
  dictionaries[name]?.map((item, order) => ({ ...item, order }));

/** The part of an amount that points pay. Points that are not needed for it are not spent. */
export function payWithPoints(market: MarketCode, amount: number, points = 0) {
  const { spent: ratio } = ratios[market];
  const decimals = MARKET_CONFIG[market].currencyDecimal;
  const spent = Math.min(points, Math.ceil(Number((amount * ratio).toFixed(6))));
  const paid = Math.min(amount, Number((spent / ratio).toFixed(decimals)));
  return { spent, paid, balance: Number((amount - paid).toFixed(decimals)) };
}

/** The points earned with a purchase. `amount` excludes what points have paid: that part earns nothing. */
export const pointsEarned = (market: MarketCode, amount: number, { ratio }: Tier = tiers[0]) =>
  Math.max(0, Math.round(amount * ratios[market].earned * ratio));
