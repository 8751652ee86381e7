import type { MarketCode } from 'brisalde/domain/markets';
import type { Product, Text } from '../catalogue';

/** The sort orders of lists. */
export const sortOrders = {
  relevance: { en: 'Relevance', ar: 'التطابق' },
  new: { en: 'New in', ar: 'الأحدث' },
  price_asc: { en: 'Price: low to high', ar: 'السعر: من الأقل إلى الأعلى' },
  price_desc: { en: 'Price: high to low', ar: 'السعر: من الأعلى إلى الأقل' },
} satisfies Record<string, Text>;

export type SortOrder = keyof typeof sortOrders;
export const isSortOrder = (name: string): name is SortOrder => name in sortOrders;

/** The relevance of a product: its number of ratings, and a number that stands for the shop's other criteria. */
const merit = ({ rating, sku }: Product) => Math.min(rating.count, 300) + ((Number(sku) * 7919) % 1000);

const comparisons: Record<SortOrder, (a: Product, b: Product, market: MarketCode) => number> = {
  relevance: (a, b) => merit(b) - merit(a),
  new: (a, b) => Date.parse(b.addedAt) - Date.parse(a.addedAt),
  price_asc: (a, b, market) => a.prices[market].final - b.prices[market].final,
  price_desc: (a, b, market) => b.prices[market].final - a.prices[market].final,
};

/** Records that are equal in the requested order are sorted by relevance. */
export const inOrder = (list: Product[], order: SortOrder, market: MarketCode) =>
  [...list].sort((a, b) => comparisons[order](a, b, market) || comparisons.relevance(a, b, market));
