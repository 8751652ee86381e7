import { KorTitleText } from '../../components/headers/KorTitleText';
import { FilterOption } from './FilterOption';
import {
  offeredBy,
  toggleOption,
  withOptions,
  type Facet,
  type FacetOption,
} from '../../domain/listing/facets';
import { useParams } from '../../navigation';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { FlatList, StyleSheet } from 'react-native';
import { FilterPage, rowsStyle } from './FilterPage';
import { filterReportsOf } from './filterReports';
import { useFilters } from './useFilters';

/** The options of one filter. */
export default function PLPFilterOption() {
  const filters = useFilters();
  const { source, facets, chosen, select } = filters;
  const { facet: key } = useParams<'PLPFilterOption'>();
  const facet = facets.find((one) => one.key === key);
  const options = facet ? offeredBy(facet, chosen) : [];
  const ticked = (facet && chosen.options[facet.key]) ?? [];

  function toggle(of: Facet, option: FacetOption, isTicked: boolean) {
    if (source && !isTicked) filterReportsOf(source).chosen(of, option);
    select((selection) => toggleOption(selection, of, option.key));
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
          data={options}
          extraData={ticked}
          contentContainerStyle={rowsStyle}
          keyExtractor={(option) => option.key}
          renderItem={({ item, index }) => (
            <>
              {item.group && item.group !== options[index - 1]?.group && (
                <KorTitleText label={item.group} style={styles.department} />
              )}
              <FilterOption
                kind={facet.kind}
                option={item}
                checked={ticked.includes(item.key)}
                onPress={(option, isTicked) => toggle(facet, option, isTicked)}
              />
            </>
          )}
        />
      )}
    </FilterPage>
  );
}

const styles = StyleSheet.create({
  department: { paddingHorizontal: GUTTER, paddingVertical: ofHeight(1.5) },
});
