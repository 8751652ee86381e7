import { amount, entries, list, needed, number, or, raw, record, text, type Read } from '../read';
import { kindOf, type Facet, type FacetOption, type Selection, type SortOption } from './facets';

/** How the hosted search is reached, and what it can narrow and sort by. */
export const searchSettings = record({
  application_id: needed(text),
  api_key: needed(text),
  indexName: text,
  filters: or(
    entries(
      record({
        name: text,
        identifier: needed(text),
        label: or(text, ''),
        widget: record({
          items: list(record({ label: needed(text), value: needed(text) })),
          config: record({ granularity: amount }),
        }),
        facet_values: entries(text),
      }),
    ),
    {},
  ),
});
export type SearchSettings = Read<typeof searchSettings>;

export const searchAnswer = record({
  hits: or(list(raw), []),
  nbHits: needed(number),
  facets: or(entries(entries(number)), {}),
});
export type SearchAnswer = Read<typeof searchAnswer>;

/** Which products of the index a list holds: a condition, and the names by which the index ranks them. */
export interface IndexPart {
  filters: string;
  ruleContexts?: string[];
}

const quoted = (value: string) => `"${value.replace(/["\\]/g, '\\$&')}"`;
export const having = (attribute: string, value: string) => `(${attribute}:${quoted(value)})`;

/** Links write the name of a brand with hyphens, whether it has them or blanks. Capitals make no difference. */
export function ofBrand(name: string) {
  const names = new Set([name, name.replaceAll('-', ' ')]);
  return `(${[...names].map((one) => `attr_brand:${quoted(one)}`).join(' OR ')})`;
}

const SORT = 'sort_by';

export const sortsOf = ({ filters }: SearchSettings): SortOption[] =>
  (filters[SORT]?.widget?.items ?? []).map(({ label, value }) => ({ key: value, label }));

/** The index in its first order. */
export const indexOf = (settings: SearchSettings) => settings.indexName ?? sortsOf(settings)[0]?.key ?? '';

/** The attributes that hold a filter's values: its own name does not always say it. */
function attributeOf(identifier: string) {
  if (identifier === 'field_category') return 'field_category.lvl1';
  if (identifier === 'attr_color_family') return 'attr_color_family.label';
  if (identifier === 'attr_color_family.en') return 'attr_color_family.en.value';
  return identifier;
}

const menus = ({ filters }: SearchSettings) =>
  Object.values(filters).flatMap((filter) =>
    filter && filter.identifier !== SORT ? [{ ...filter, attribute: attributeOf(filter.identifier) }] : [],
  );

/** Between two prices: above the first, up to the second. */
export interface PriceRange {
  start: number;
  end: number;
}

/** The range of a price, so many units wide. A price on the border belongs to the lower one. */
export function getRange(price: number, width: number): PriceRange {
  const end = Math.max(Math.ceil(Number((price / width).toFixed(6))), 1) * width;
  return { start: end - width, end };
}

type PriceLabel = (range: PriceRange, isFirst: boolean) => string;

function priceOptions(counts: [string, number][], width: number, labelOf: PriceLabel): FacetOption[] {
  const ranges = new Map<string, PriceRange & { count: number }>();
  for (const [price, count] of counts) {
    const range = getRange(Number(price), width);
    const key = `${range.start}:${range.end}`;
    ranges.set(key, { ...range, count: count + (ranges.get(key)?.count ?? 0) });
  }
  return [...ranges]
    .sort(([, one], [, other]) => one.start - other.start)
    .map(([key, { count, ...range }]) => ({ key, count, label: labelOf(range, range.start === 0) }));
}

/** The filters with the values that an answer counts. */
export const indexFacets = (
  settings: SearchSettings,
  facets: SearchAnswer['facets'],
  labelOf: PriceLabel,
): Facet[] =>
  menus(settings).map(({ attribute, label, name = label.replace(' ', '_'), widget, facet_values }) => {
    const kind = kindOf(attribute);
    const counts = Object.entries(facets[attribute] ?? {}).map(([key, count = 0]): [string, number] => [
      key,
      count,
    ]);
    const options = counts.map(([key, count]): FacetOption => {
      const [group, name] = key.split('>');
      if (kind === 'category') return { key, count, label: (name ?? group).trim(), group: group.trim() };
      // A colour brings the one to paint it with, a way of delivery goes on with details.
      return { key, count, label: (facet_values?.[key] ?? key).split(',')[0] };
    });
    // The path of a category begins with its department.
    if (kind === 'category') options.sort((one, other) => (one.key < other.key ? -1 : 1));
    const width = Number(widget?.config?.granularity) || 5;
    return {
      key: attribute,
      label,
      name: kind === 'price' ? 'Price' : name,
      kind,
      options: kind === 'price' ? priceOptions(counts, width, labelOf) : options,
    };
  });

/** The most that the index counts. Prices are counted one by one. */
const MOST_VALUES = 1000;

/**
 * What the index is asked for a list. Options of one filter are alternatives, the filters must all hold. So the first
 * question finds the products, and another for each filter in use counts its options as if none were ticked.
 */
export function searchQueries(
  settings: SearchSettings,
  { filters, ruleContexts }: IndexPart,
  { options, sort }: Selection,
  page: number,
  hitsPerPage: number,
) {
  const chosen = Object.entries(options);
  const isPrice = ([attribute]: [string, unknown]) => kindOf(attribute) === 'price';
  const narrowedBy = (facets: typeof chosen) => ({
    indexName: sort ?? indexOf(settings),
    query: '',
    filters: ['stock>0', filters].filter(Boolean).join(' AND '),
    maxValuesPerFacet: MOST_VALUES,
    facetFilters: facets
      .filter((facet) => !isPrice(facet))
      .map(([attribute, ticked]) => ticked.map((option) => `${attribute}:${option}`)),
    numericFilters: facets.filter(isPrice).flatMap(([attribute, [range]]) => {
      const [start, end] = range.split(':');
      return [`${attribute} > ${start}`, `${attribute} <= ${end}`];
    }),
    ruleContexts,
  });
  const products = {
    ...narrowedBy(chosen),
    facets: menus(settings).map(({ attribute }) => attribute),
    page,
    hitsPerPage,
  };
  const counts = chosen.map((facet) => ({
    ...narrowedBy(chosen.filter((other) => other !== facet)),
    facets: [facet[0]],
    hitsPerPage: 0,
  }));
  return page ? [products] : [products, ...counts];
}
