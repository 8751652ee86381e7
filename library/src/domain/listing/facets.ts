/** What a list can be narrowed by. */
export interface Facet {
  key: string;
  label: string;
  kind: 'plain' | 'price' | 'category' | 'rating' | 'colour';
  options: FacetOption[];
}

export interface FacetOption {
  key: string;
  label: string;
  /** How many products it would show; none when the present choice excludes it. */
  count: number;
  /** The department that a category belongs to. */
  group?: string;
}

export interface SortOption {
  key: string;
  label: string;
}

/** What the shopper has chosen: keys of options by facet, in the order of the choice, and a key of the sort options. */
export interface Selection {
  options: Record<string, string[]>;
  sort?: string;
}

export const NOTHING: Selection = { options: {} };

const KINDS: [RegExp, Facet['kind']][] = [
  [/price/, 'price'],
  [/categor/, 'category'],
  [/bv_rating/, 'rating'],
  [/color_family/, 'colour'],
];
export const kindOf = (key: string) => KINDS.find(([name]) => name.test(key))?.[1] ?? 'plain';

/** Ticks an option or takes the tick away. Of price ranges only one holds at a time. */
export function toggled(selection: Selection, { key, kind }: Facet, option: string): Selection {
  const ticked = selection.options[key] ?? [];
  const isTicked = ticked.includes(option);
  const others = kind === 'price' ? [] : ticked;
  return withOptions(
    selection,
    key,
    isTicked ? others.filter((each) => each !== option) : [...others, option],
  );
}

export function withOptions({ options, sort }: Selection, key: string, ticked: string[]): Selection {
  const { [key]: _, ...others } = options;
  return { options: ticked.length ? { ...others, [key]: ticked } : others, sort };
}

/** Without all filters, except those of a kind that the page keeps. */
export const cleared = ({ options, sort }: Selection, facets: Facet[]): Selection => {
  const kept = facets.filter(({ key, kind }) => kind === 'category' && options[key]);
  return { options: Object.fromEntries(kept.map(({ key }) => [key, options[key]])), sort };
};

/** The options that the list was opened with keep their place and their name; the latest answer tells the counts. */
export const counted = (known: Facet[], latest: Facet[]): Facet[] =>
  known.map((facet) => {
    const now = latest.find(({ key }) => key === facet.key)?.options ?? [];
    return {
      ...facet,
      options: facet.options.map((option) => ({
        ...option,
        count: now.find(({ key }) => key === option.key)?.count ?? 0,
      })),
    };
  });

export interface Chip {
  facet: string;
  option: string;
  label: string;
}

/** One for each ticked option that still finds something; categories have a place of their own. */
export const chipsOf = (facets: Facet[], { options }: Selection): Chip[] =>
  facets
    .filter(({ kind }) => kind !== 'category')
    .flatMap(({ key: facet, options: all }) =>
      all
        .filter(({ key, count }) => count > 0 && options[facet]?.includes(key))
        .map(({ key: option, label }) => ({ facet, option, label })),
    );
