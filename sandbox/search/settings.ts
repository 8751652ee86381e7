import type { Text } from '../catalogue';
import type { Shopfront } from '../visit';
import { deliveryMethods, facets, priceSteps } from './facets';
import { indexName } from './indexes';
import { sortOrders, type SortOrder } from './orders';

/** The credentials of the hosted search. */
export const access = { application_id: 'SANDBOX', api_key: 'sandbox-search' };

const sortBy: Text = { en: 'Sort by', ar: 'ترتيب حسب' };

/** The name that an attribute has in an index with both languages. */
function bilingualAttribute(attribute: string, language: Shopfront['language']) {
  // For English colours the app itself adds ".value".
  if (attribute === 'attr_color_family' && language === 'ar') return 'attr_color_family.ar.value';
  return `${attribute}.${language}`;
}

/**
 * The index, the facets and the sort orders with which the app searches. `type` is "plp" or "promotion" for a list of
 * products, and undefined for a search. The sort orders of a list name indexes with both languages, but `indexName` is
 * always that of a search.
 */
export function searchSettings({ market, language }: Shopfront, type?: string) {
  const indexLanguage = type ? undefined : language;
  const deliveryTexts = Object.entries(deliveryMethods).map(([method, { title }]) => [
    method,
    title[language],
  ]);
  const filters = [
    {
      name: 'sort_by',
      identifier: 'sort_by',
      label: sortBy[language],
      widget: {
        items: Object.entries(sortOrders).map(([order, label]) => ({
          label: label[language],
          value: indexName(market, indexLanguage, order as SortOrder),
        })),
        config: {},
      },
    },
    ...facets.map(({ attribute, label }) => ({
      name: attribute,
      identifier: type ? bilingualAttribute(attribute, language) : attribute,
      label: label[language],
      widget: {
        items: [],
        config: attribute === 'final_price' ? { granularity: priceSteps[market] } : {},
      },
      ...(attribute === 'attr_delivery_ways' && { facet_values: Object.fromEntries(deliveryTexts) }),
    })),
  ];
  return {
    ...access,
    indexName: indexName(market, language),
    filters: Object.fromEntries(
      filters
        // Lists of products get their categories from the listing service.
        .filter(({ name }) => !type || name !== 'field_category')
        .map((filter) => [filter.name, filter]),
    ),
  };
}
