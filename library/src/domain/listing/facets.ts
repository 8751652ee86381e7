/** What a list can be narrowed by. */
export interface Facet {
  key: string;
  label: string;
  /** What the analytics service knows it by. */
  name: string;
  kind: 'plain' | 'price' | 'category' | 'rating' | 'colour' | 'delivery';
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
  [/delivery_ways/, 'delivery'],
];
export const kindOf = (key: string) => KINDS.find(([name]) => name.test(key))?.[1] ?? 'plain';

/** "rating_4" is four stars; 0 for what is no rating. */
export const starsOf = (value: string) => Number(/rating_(\d)/.exec(value)?.[1] ?? 0);

/** The colour that an option stands for: its name, or what the index puts after it ("Rose,pink"). */
export const colourOf = ({ key }: FacetOption) => /([a-z]+)$/.exec(key.toLowerCase())?.[1];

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

export const without = (selection: Selection, { facet, option }: Pick<Chip, 'facet' | 'option'>) =>
  withOptions(
    selection,
    facet,
    (selection.options[facet] ?? []).filter((key) => key !== option),
  );

/** The options of a filter that are ticked, in its own order. */
export const tickedOf = ({ key, options }: Facet, selection: Selection) =>
  options.filter((option) => selection.options[key]?.includes(option.key));

/** The options of a filter that find something, or have to be there to take the tick away. */
export const offeredBy = (facet: Facet, selection: Selection) => {
  const ticked = tickedOf(facet, selection);
  return facet.options.filter((option) => option.count || ticked.includes(option));
};

/** One for each ticked option that still finds something; categories have a place of their own. */
export const chipsOf = (facets: Facet[], selection: Selection): Chip[] =>
  facets
    .filter(({ kind }) => kind !== 'category')
    .flatMap((facet) =>
      tickedOf(facet, selection)
        .filter(({ count }) => count > 0)
        .map(({ key: option, label }) => ({ facet: facet.key, option, label })),
    );
