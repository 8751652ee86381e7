/** A filter of a list. */
export interface Facet {
  key: string;
  label: string;
  /** Its name in analytics events. */
  name: string;
  kind: 'plain' | 'price' | 'department' | 'category' | 'size' | 'rating' | 'colour' | 'delivery';
  options: FacetOption[];
}

export interface FacetOption {
  key: string;
  label: string;
  /** The text of its row on the filter page, where it differs from the label. */
  text?: string;
  /** The number of products that match it together with the other selected filters. */
  count: number;
  /** The department of a category, or the kind of a size. */
  group?: string;
}

export interface SortOption {
  key: string;
  label: string;
}

/** The selected options by facet key, in the order of their selection, and the selected sort order. */
export interface Selection {
  options: Record<string, string[]>;
  sort?: string;
}

export const EMPTY_SELECTION: Selection = { options: {} };

/** The attributes of the search index that hold a product's department, and the category in it as a path. */
export const DEPARTMENT_LEVELS = ['field_category.lvl0', 'field_category.lvl1'];

const KINDS: [RegExp, Facet['kind']][] = [
  [/price/, 'price'],
  [/field_category\.lvl0|super_category/, 'department'],
  [/category_facet|field_category/, 'category'],
  [/size/, 'size'],
  [/bv_rating/, 'rating'],
  [/color_family/, 'colour'],
  [/delivery_ways/, 'delivery'],
];
export const kindOf = (key: string) => KINDS.find(([name]) => name.test(key))?.[1] ?? 'plain';

/**
 * Whether a filter selects departments or categories, which have a page of their own. In a shop with several brands, that
 * page also has the filter by brand (`super_category`).
 */
export const isOfDepartments = ({ kind }: Facet) => kind === 'department' || kind === 'category';

/** 4 for "rating_4", 0 for other texts. */
export const starsOf = (value: string) => Number(/rating_(\d)/.exec(value)?.[1] ?? 0);

const lastWord = (text: string) => /[a-z]+$/i.exec(text)?.[0].toLowerCase();
/** The CSS colour of an option: what the index adds to its name ("Rose,#d0607a"), or else the last word of the name. */
export const colourOf = ({ key, label }: FacetOption) =>
  /,([^,]+)$/.exec(key)?.[1].trim() ?? lastWord(key) ?? lastWord(label);

/** Selects or deselects an option. Only one price range can be selected at a time. */
export function toggleOption(selection: Selection, { key, kind }: Facet, option: string): Selection {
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

/** Removes all filters except departments and categories. */
export const clearFilters = ({ options, sort }: Selection, facets: Facet[]): Selection => {
  const kept = facets.filter((facet) => isOfDepartments(facet) && options[facet.key]);
  return { options: Object.fromEntries(kept.map(({ key }) => [key, options[key]])), sort };
};

/** The part of the selection that stays when the list is refreshed. Lists of categories and offers have no `kind`. */
export function keepForRefresh({ options, sort }: Selection, kind?: 'results' | 'brand'): Selection {
  if (!kind) return EMPTY_SELECTION;
  const kept = Object.entries(options).filter(([key]) => kind === 'brand' && kindOf(key) === 'price');
  return { options: Object.fromEntries(kept), sort };
}

/** Selects a department or a category in place of the previous one. Without `choice` it selects none. */
export function selectDepartment(
  { options, sort }: Selection,
  choice?: Pick<Chip, 'facet' | 'option'>,
): Selection {
  const others = Object.entries(options).filter(([key]) => !DEPARTMENT_LEVELS.includes(key));
  const chosen = choice && { [choice.facet]: [choice.option] };
  return { options: { ...Object.fromEntries(others), ...chosen }, sort };
}

/**
 * The filters of a list while some of them are in use: the options of the latest response, then the selected options that
 * this response lacks. An option with an unchanged count stays the same object.
 */
export const mergedFacets = (known: Facet[], latest: Facet[], { options: chosen }: Selection): Facet[] =>
  known.map((facet) => {
    const now = latest.find(({ key }) => key === facet.key)?.options ?? [];
    const before = new Map(facet.options.map((option) => [option.key, option]));
    const countedKeys = new Set(now.map(({ key }) => key));
    const lacking = facet.options.filter(
      ({ key }) => chosen[facet.key]?.includes(key) && !countedKeys.has(key),
    );
    return {
      ...facet,
      options: [
        ...now.map((option) => {
          const same = before.get(option.key);
          return same?.count === option.count ? same : option;
        }),
        ...lacking.map((option) => (option.count ? { ...option, count: 0 } : option)),
      ],
    };
  });

export interface Chip {
  facet: string;
  option: string;
  label: string;
}

export const deselectOption = (selection: Selection, { facet, option }: Pick<Chip, 'facet' | 'option'>) =>
  withOptions(
    selection,
    facet,
    (selection.options[facet] ?? []).filter((key) => key !== option),
  );

/** The selected options of a filter, in the filter's order. */
export const tickedOf = ({ key, options }: Facet, selection: Selection) =>
  options.filter((option) => selection.options[key]?.includes(option.key));

/** The options of a filter that match products or are selected. */
export const offeredBy = (facet: Facet, selection: Selection) => {
  const ticked = tickedOf(facet, selection);
  return facet.options.filter((option) => option.count || ticked.includes(option));
};

const chipOf =
  ({ key: facet }: Facet) =>
  ({ key: option, label }: FacetOption): Chip => ({ facet, option, label });

/** The chips of a list of the listing service: the selected options that match products, except categories. */
export const chipsOf = (facets: Facet[], selection: Selection) =>
  facets
    .filter((facet) => !isOfDepartments(facet))
    .flatMap((facet) =>
      tickedOf(facet, selection)
        .filter(({ count }) => count > 0)
        .map(chipOf(facet)),
    );

/** The chips of a list from the search index: all selected options except the department named `all`. */
export const indexChipsOf = (facets: Facet[], selection: Selection, all: string) =>
  facets.flatMap((facet) =>
    tickedOf(facet, selection)
      .filter(({ label }) => label !== all)
      .map(chipOf(facet)),
  );

/** A department, or a category in it. A category has no `categories` of its own. */
export interface Department extends FacetOption {
  facet: string;
  categories: Department[];
}

/** The departments of search results, with the one named `all` first. */
export function departmentsOf(facets: Facet[], selection: Selection, all: string): Department[] {
  const [departments, categories] = DEPARTMENT_LEVELS.map((level) => {
    const options = facets.filter(({ key }) => key === level).flatMap((facet) => offeredBy(facet, selection));
    return options.map((option): Department => ({ ...option, facet: level, categories: [] }));
  });
  return departments
    .map((department) => ({
      ...department,
      categories: categories.filter(({ group }) => group === department.label.trim()),
    }))
    .sort((one, other) => Number(other.label === all) - Number(one.label === all));
}
