import { numberOrText, entries, list, needed, number, or, raw, record, text, type Read } from '../read';
import {
  DEPARTMENT_LEVELS,
  kindOf,
  type Facet,
  type FacetOption,
  type Selection,
  type SortOption,
} from './facets';

/** The credentials, the index, the filters and the sort orders of the hosted search. */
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
          config: record({ granularity: numberOrText }),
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
type SearchAnswer = Read<typeof searchAnswer>;

/** Selects the products of a list from the index. */
export interface IndexPart {
  /** The search text. Only lists of search results have one. */
  query?: string;
  /** A condition in the syntax of the index; empty for all products. */
  filters: string;
  /** The contexts by which the index finds its ranking rules for these products. */
  ruleContexts?: string[];
}

const quoted = (value: string) => `"${value.replace(/["\\]/g, '\\$&')}"`;
export const conditionOf = (attribute: string, value: string) => `(${attribute}:${quoted(value)})`;

const MOST_SPELLINGS = 32;

/** Matches a brand by its name in links, where hyphens and blanks stand for each other. The index ignores case. */
export function brandConditionOf(name: string) {
  const [start, ...parts] = name.split(/[- ]/);
  const names = parts.reduce(
    (begun, part) => begun.flatMap((one) => [`${one} ${part}`, `${one}-${part}`]).slice(0, MOST_SPELLINGS),
    [start],
  );
  return `(${names.map((one) => `attr_brand:${quoted(one)}`).join(' OR ')})`;
}

const SORT = 'sort_by';

export const sortsOf = ({ filters }: SearchSettings): SortOption[] =>
  (filters[SORT]?.widget?.items ?? []).map(({ label, value }) => ({ key: value, label }));

/** The name of the index in its default order. */
export const indexNameOf = (settings: SearchSettings) =>
  settings.indexName ?? sortsOf(settings)[0]?.key ?? '';

/** The attributes with the values of a filter, where they differ from its identifier. */
const ATTRIBUTES: Partial<Record<string, string[]>> = {
  [SORT]: [],
  // In Arabic, too, prices are filtered by the English attribute.
  'final_price.ar': ['final_price.en'],
  field_category: DEPARTMENT_LEVELS,
  attr_color_family: ['attr_color_family.label'],
  'attr_color_family.en': ['attr_color_family.en.value'],
};

const attributeFilters = ({ filters }: SearchSettings) =>
  Object.values(filters).flatMap((filter) =>
    filter
      ? (ATTRIBUTES[filter.identifier] ?? [filter.identifier]).map((attribute) => ({ ...filter, attribute }))
      : [],
  );

/** A price range: above `start`, up to and including `end`. */
export interface PriceRange {
  start: number;
  end: number;
}

/** The range that contains a price. A price on the border belongs to the lower range. */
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

/** The separator between group and option in values such as "Make-up > Lips" and "Shoes|38". */
const GROUP_SEPARATORS: Partial<Record<Facet['kind'], string>> = { category: '>', size: '|' };

function optionOf(kind: Facet['kind'], key: string, count: number, text = key): FacetOption {
  const end = GROUP_SEPARATORS[kind];
  const [group, name] = end ? key.split(end).map((part) => part.trim()) : [];
  if (name) return { key, count, label: name, group };
  // The part after the comma is the colour of the swatch, or details of the delivery.
  if (kind === 'delivery') return { key, count, label: key, text: text.split(',')[0] };
  return { key, count, label: kind === 'colour' ? text.split(',')[0] : text };
}

/** Sorts the options by group. The groups keep the order in which they first occur. */
function inGroups(options: FacetOption[]) {
  const groups = options.map(({ group }) => group);
  return [...options].sort((one, other) => groups.indexOf(one.group) - groups.indexOf(other.group));
}

/** The filters with the values and counts of a response. */
export const indexFacets = (
  settings: SearchSettings,
  facets: SearchAnswer['facets'],
  labelOf: PriceLabel,
): Facet[] =>
  attributeFilters(settings).map(
    ({ attribute, label, name = label.replace(' ', '_'), widget, facet_values }) => {
      const kind = kindOf(attribute);
      const counts = Object.entries(facets[attribute] ?? {}).map(([key, count = 0]): [string, number] => [
        key,
        count,
      ]);
      if (kind === 'category') counts.sort(([one], [other]) => (one < other ? -1 : 1));
      const options = counts.map(([key, count]) => optionOf(kind, key, count, facet_values?.[key]));
      const width = Number(widget?.config?.granularity) || 5;
      return {
        key: attribute,
        label,
        name: kind === 'price' ? 'Price' : name,
        kind,
        options: kind === 'price' ? priceOptions(counts, width, labelOf) : inGroups(options),
      };
    },
  );

/** The number of values counted for each filter: the maximum of the index, because each price is a value of its own. */
const MOST_VALUES = 1000;

/** The attributes that one query counts. The department levels go together, because only one of them can be selected. */
const countedWith = (attribute: string) =>
  DEPARTMENT_LEVELS.includes(attribute) ? DEPARTMENT_LEVELS : [attribute];

/**
 * The queries for a list. A product must match one selected option of each filter. The first query finds the products,
 * and one more for each filter in use counts the options of this filter as if none of them were selected.
 */
export function searchQueries(
  settings: SearchSettings,
  { query = '', filters, ruleContexts }: IndexPart,
  { options, sort }: Selection,
  page: number,
  hitsPerPage: number,
) {
  const chosen = Object.entries(options);
  const isPrice = ([attribute]: [string, unknown]) => kindOf(attribute) === 'price';
  const narrowedBy = (facets: typeof chosen) => ({
    indexName: sort ?? indexNameOf(settings),
    query,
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
    facets: attributeFilters(settings).map(({ attribute }) => attribute),
    page,
    hitsPerPage,
  };
  const counts = chosen.map((facet) => ({
    ...narrowedBy(chosen.filter((other) => other !== facet)),
    facets: countedWith(facet[0]),
    hitsPerPage: 0,
  }));
  return page ? [products] : [products, ...counts];
}
