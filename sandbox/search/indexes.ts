import { MARKET_CODES, type MarketCode } from 'brisalde/domain/markets';
import { products, type Language } from '../catalogue';
import { marketSettings } from '../markets';
import type { Fields } from './filters';
import { bilingualHitOf, hitOf } from './hits';
import { inOrder, isSortOrder, type SortOrder } from './orders';
import { suggestions, suggests } from './suggestions';
import { findSkus } from './words';

/**
 * "mirel_uae_en" holds the products of a market in one language, "mirel_uae" is of the newer kind and holds both
 * languages; each has a replica in every other order, such as "mirel_uae_en_price_asc". "mirel_uae_en_query" holds
 * what shoppers search for.
 */
export const indexName = (market: MarketCode, language?: Language, order: SortOrder = 'relevance') =>
  ['mirel', marketSettings[market].name.toLowerCase(), language, order === 'relevance' ? undefined : order]
    .filter(Boolean)
    .join('_');

const made = new Map<string, Fields[]>();

/** An index is built when it is first requested. */
function kept(name: string, make: () => Fields[]) {
  const records = made.get(name) ?? make();
  made.set(name, records);
  return records;
}

/** The index's records that match the query, in its order; undefined for an unknown index. */
export function recordsIn(name: string, query: string, origin: string) {
  const [, place, language, ending = 'relevance'] =
    /^mirel_([a-z]{3})(?:_(en|ar))?(?:_([a-z_]+))?$/.exec(name) ?? [];
  const market = MARKET_CODES.find((code) => marketSettings[code].name.toLowerCase() === place);
  if (!market) return undefined;

  if (ending === 'query' && language) {
    const source = indexName(market, language as Language);
    return kept(name, () => suggestions(language as Language, source)).filter((one) => suggests(one, query));
  }
  if (!isSortOrder(ending)) return undefined;
  const records = kept(`${origin} ${name}`, () =>
    inOrder(products, ending, market).map((product) =>
      language
        ? hitOf(product, { market, origin, language: language as Language })
        : bilingualHitOf(product, { market, origin }),
    ),
  );
  if (!query.trim()) return records;
  const places = new Map(findSkus(query).map((sku, index) => [sku as unknown, index]));
  const answers = records.filter(({ sku }) => places.has(sku));
  // Without another order, the best match comes first.
  return ending === 'relevance' ? answers.sort((a, b) => places.get(a.sku)! - places.get(b.sku)!) : answers;
}
