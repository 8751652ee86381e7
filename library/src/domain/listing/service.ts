import { numberOrText, list, needed, number, or, raw, record, text, type Read } from '../read';
import { kindOf, type Facet, type Selection } from './facets';

/** The response of the listing service. */
const answer = record({
  id: numberOrText,
  label: or(text, ''),
  department_name: text,
  deeplink: or(text, ''),
  total: needed(number),
  products: or(list(raw), []),
  /** An empty array when there is none. */
  banner: record({ url: needed(text), width: number, height: number }),
  sub_categories: or(list(record({ id: numberOrText, label: needed(text), deeplink: needed(text) })), []),
  default_sort: text,
  filters: or(
    list(
      record({
        key: needed(text),
        label: or(text, ''),
        options: or(
          list(
            record({
              key: needed(text),
              label: or(text, ''),
              count: numberOrText,
            }),
          ),
          [],
        ),
      }),
    ),
    [],
  ),
  sort: or(list(record({ key: needed(text), label: needed(text) })), []),
  dy_banner: record({ plp_banner_name: text }),
  /** Set when the products come from the search index. */
  algolia_data: record({
    filter_field: needed(text),
    filter_value: needed(text),
    rule_contexts: list(text),
  }),
});
export type ListingAnswer = Read<typeof answer>;
export const listingAnswer = answer;

/** Formats the amounts in a text: "AED 1,000" becomes "AED 1000.00". */
export const getConvertedPrice = (label: string, decimals: number) =>
  label.replace(/\d[\d,]*(\.\d+)?/g, (written) => Number(written.replaceAll(',', '')).toFixed(decimals));

export const facetsOf = ({ filters }: ListingAnswer, decimals: number): Facet[] =>
  filters.map(({ key, label, options }) => {
    const kind = kindOf(key);
    return {
      key,
      label,
      name: label,
      kind,
      options: options.map((option) => ({
        ...option,
        label: kind === 'price' ? getConvertedPrice(option.label, decimals) : option.label,
        count: Number(option.count ?? 0),
      })),
    };
  });

/** The query for a window of the filtered and sorted list. */
export function queryOf({ options, sort }: Selection, from: number, to: number) {
  const chosen = Object.entries(options).flatMap(([key, ticked]) => ticked.map((option) => [key, option]));
  const terms = chosen.map(([key, option], index) => `f[${index}]=${key}:${encodeURIComponent(option)}`);
  if (sort) terms.push(`sort=${encodeURIComponent(sort)}`);
  return `?${[...terms, `limit=${from},${to}`].join('&')}`;
}
