import { FilterOption } from 'brisalde/components/products/FilterOption';
import {
  offeredBy,
  toggled,
  withOptions,
  type Facet,
  type FacetOption,
} from 'brisalde/domain/listing/facets';
import { useParams } from 'brisalde/navigation';
import { AnalyticsTracker } from 'brisalde/services/analytics';
import { FlatList } from 'react-native';
import { FilterPage, rows } from './FilterPage';
import { useFilters } from './useFilters';

/** The options of one filter. */
export default function PLPFilterOption() {
  const filters = useFilters();
  const { facets, chosen, select, screenName } = filters;
  const { facet: key } = useParams<{ facet: string }>();
  const facet = facets.find((one) => one.key === key);
  const ticked = (facet && chosen.options[facet.key]) ?? [];

  function toggle(of: Facet, option: FacetOption) {
    if (!ticked.includes(option.key)) AnalyticsTracker.trackFilter(of.name, option.label, screenName);
    select((selection) => toggled(selection, of, option.key));
  }

  return (
    <FilterPage
      filters={filters}
      title={facet?.label ?? ''}
      onClear={facet && ticked.length ? () => select((now) => withOptions(now, facet.key, [])) : undefined}
      depth={2}
    >
      {facet && (
        <FlatList
          data={offeredBy(facet, chosen)}
          extraData={ticked}
          contentContainerStyle={rows}
          keyExtractor={(option) => option.key}
          renderItem={({ item }) => (
            <FilterOption
              kind={facet.kind}
              option={item}
              checked={ticked.includes(item.key)}
              onPress={() => toggle(facet, item)}
            />
          )}
        />
      )}
    </FilterPage>
  );
}
