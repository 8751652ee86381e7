/** What a row of a filter knows of its value. */
export interface FacetValue {
  displayLabel?: string;
  /** The attribute that the value belongs to. */
  parentCategory?: string;
  count?: number;
}

/** The search settings' texts by attribute and value. */
export type FilterTexts = Record<string, { facet_values?: Record<string, string> } | undefined>;

const DELIVERY_WAYS = 'attr_delivery_ways';

export const isDeliveryWay = ({ parentCategory }: FacetValue) =>
  Boolean(parentCategory?.includes(DELIVERY_WAYS));

/** A way of delivery by its name in the settings, which may go on with details after a comma. */
export const deliveryWayText = ({ displayLabel = '' }: FacetValue, texts?: FilterTexts) =>
  texts?.[DELIVERY_WAYS]?.facet_values?.[displayLabel]?.split(',')[0];

/** "rating_4" is four stars; 0 for what is no rating. */
export const starsOf = (value = '') => Number(/rating_(\d)/.exec(value)?.[1] ?? 0);
