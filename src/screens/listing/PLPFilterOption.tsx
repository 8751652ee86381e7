/*
 * Shows the options of one facet as a list to tick. The `facet` param picks the facet, and without
 * it the category facet is used. What is offered and what is ticked both derive from the chosen
 * selection, so a toggle sent through `select` comes back as new ticks on the next render.
 */
import { KorTitleText } from 'brisalde/components/headers/KorTitleText';
import { FilterOption } from 'brisalde/screens/listing/FilterOption';
import {
  offeredBy,
  toggled,
  withOptions,
  type Facet,
  type FacetOption,
} from 'brisalde/domain/listing/facets';
import { t } from 'brisalde/i18n';
import { useParams } from 'brisalde/navigation';
import { GUTTER, ofHeight } from 'brisalde/theme/sizes';
import { FlatList, StyleSheet } from 'react-native';
import { FilterPage, rows } from './FilterPage';
import { filterReportsOf } from './filterReports';
import { useFilters } from './useFilters';

/** Some options are links of the web shop, not categories: "Visit the magazine". */
const isInvitation = (label: string) => label.toLowerCase().includes(t('visit').toLowerCase());

/** The options of one filter. */
export default function PLPFilterOption() {
  const filters = useFilters();
  const { source, facets, chosen, select } = filters;
  const { facet: key } = useParams<'PLPFilterOption'>();
  // The page of categories opens without `facet`, from the list itself.
  const facet = facets.find((one) => (key ? one.key === key : one.kind === 'category'));
  // Links are dropped only from the page of categories; with a `facet` param each offered option
  // passes. An unknown facet gives an empty list.
  const options = (facet ? offeredBy(facet, chosen) : []).filter(({ label }) => key || !isInvitation(label));
  // Falls back to an empty array, so the `includes` and `length` checks need no guard.
  const ticked = (facet && chosen.options[facet.key]) ?? [];

  function toggle(of: Facet, option: FacetOption) {
    // Reports a tick but not its removal. This compares with the ticks of the current render, so
    // it comes before the selection changes.
    if (source && !ticked.includes(option.key)) filterReportsOf(source).chosen(of, option);
    select((selection) => toggled(selection, of, option.key));
  }

  // A group title stands above an option whose group differs from the one before it. Groups A, A,
  // B give titles above the first and third rows, while A, B, A would show A twice, so options of
  // a group must be adjacent. The first row compares with undefined and gets its title if it has a
  // group.
  return (
    <FilterPage
      filters={filters}
      title={facet?.label ?? ''}
      onClear={facet && ticked.length ? () => select((now) => withOptions(now, facet.key, [])) : undefined}
      depth={key ? 2 : 1}
    >
      {facet && (
        <FlatList
          data={options}
          extraData={ticked}
          contentContainerStyle={rows}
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
                onPress={() => toggle(facet, item)}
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
