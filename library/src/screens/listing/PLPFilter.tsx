import { filterText } from '../../components/listing/filterText';
import { SLPImages } from '../../components/listing/SLPImages';
import { KorRowWithImage } from '../../components/rows/KorRowWithImage';
import {
  clearFilters,
  isOfDepartments,
  offeredBy,
  tickedOf,
  type FacetOption,
} from '../../domain/listing/facets';
import { t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { ScrollView } from 'react-native';
import { FilterPage } from './FilterPage';
import { useFilters } from './useFilters';

/** Express delivery is named before same-day delivery. */
const isExpress = ({ label }: FacetOption) => label === 'express_day_delivery_available';

/** The sort order and the filters of a list, with what is selected. */
export default function PLPFilter() {
  const navigation = useNavigation();
  const filters = useFilters();
  const { id, source, facets, sorts, sort, chosen, select } = filters;
  const shown = facets.filter((facet) => !isOfDepartments(facet) && offeredBy(facet, chosen).length);
  // Clearing keeps the selected departments and categories, except on `SearchListPage`.
  const kept = source && 'kind' in source && source.kind === 'results' ? [] : facets;
  const isNarrowed = shown.some(({ key }) => chosen.options[key]);
  function clear() {
    select((selection) => clearFilters(selection, kept));
    navigation.goBack();
  }
  return (
    <FilterPage
      filters={filters}
      title={t('filter_sort_camel')}
      backImage={SLPImages.closeIcon}
      onClear={isNarrowed ? clear : undefined}
      depth={1}
    >
      <ScrollView>
        {sorts.length > 0 && (
          <KorRowWithImage
            label={t('sort_by_key')}
            rightLabel={sort?.label}
            rightSource={SLPImages.rightSmallArrow}
            onPress={() => navigation.navigate('PLPSort', { id })}
          />
        )}
        {shown.map((facet) => (
          <KorRowWithImage
            key={facet.key}
            label={facet.label}
            rightLabel={[...tickedOf(facet, chosen)]
              .sort((one, other) => Number(isExpress(other)) - Number(isExpress(one)))
              .map(({ label }) => filterText(label))
              .join(', ')}
            rightSource={SLPImages.rightSmallArrow}
            onPress={() => navigation.navigate('PLPFilterOption', { id, facet: facet.key })}
          />
        ))}
      </ScrollView>
    </FilterPage>
  );
}
