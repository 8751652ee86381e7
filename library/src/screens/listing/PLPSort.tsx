import { KorCheckBox } from '../../components/forms/KorCheckBox';
import { radioImage } from '../../components/listing/SLPImages';
import { t } from '../../i18n';
import { View } from 'react-native';
import { FilterPage, rowsStyle } from './FilterPage';
import { filterReportsOf } from './filterReports';
import { useFilters } from './useFilters';

/** The sort options of a list. */
export default function PLPSort() {
  const filters = useFilters();
  const { source, about, sorts, sort, select } = filters;
  const report = () => source && filterReportsOf(source).sorted(sort, about);

  return (
    <FilterPage filters={filters} title={t('sort_by')} depth={2} onLeave={report}>
      <View role="radiogroup" aria-label={t('sort_by')} style={rowsStyle}>
        {sorts.map(({ key, label }) => (
          <KorCheckBox
            key={key}
            isRadio
            label={label}
            checked={key === sort?.key}
            sourceImage={radioImage(key === sort?.key)}
            onPress={() => select(({ options }) => ({ options, sort: key }))}
          />
        ))}
      </View>
    </FilterPage>
  );
}
