/*
 * Lists departments with their counts and turns a tap into a narrower selection. The same
 * component serves two levels: without a known `department` in the params it shows the
 * departments, with one it shows that department's categories. A row that has categories opens the
 * next level under the same list id. A row without them changes the shared selection through
 * `select` and closes the pages that led to it.
 */
import { KorRowWithImage } from 'brisalde/components/rows/KorRowWithImage';
import {
  DEPARTMENT_LEVELS,
  departmentsOf,
  inDepartment,
  type Department,
} from 'brisalde/domain/listing/facets';
import { arabicDigits } from 'brisalde/domain/texts';
import { t } from 'brisalde/i18n';
import { useNavigation, useParams } from 'brisalde/navigation';
import { isRTL } from 'brisalde/platform/direction';
import { ScrollView } from 'react-native';
import arrowRightIcon from '../../../library/assets/images/arrow-right/arrow-right-blue.png';
import closeIcon from '../../../library/assets/images/close/close.png';
import { FilterPage } from './FilterPage';
import { useFilters } from './useFilters';

/** The departments of the search results, or the categories of one of them. */
export default function DepartmentPage() {
  const navigation = useNavigation();
  const { department } = useParams<'SLPDepartmentLvl1'>();
  const filters = useFilters();
  const { id, facets, chosen, select } = filters;
  const departments = departmentsOf(facets, chosen, t('all'));
  // Stays undefined when the param is missing or matches no key, and the page then acts as the top
  // level.
  const parent = departments.find(({ key }) => key === department);
  const isNarrowed = DEPARTMENT_LEVELS.some((level) => chosen.options[level]);

  function press({ facet, key, categories }: Department) {
    // Returns before `select`, so opening a department's categories doesn't narrow the list yet.
    if (categories.length) return navigation.navigate('SLPDepartmentLvl1', { id, department: key });
    select((selection) => inDepartment(selection, { facet, option: key }));
    // Leaves the whole department flow: from a category both levels go, from the top level just
    // the one page.
    navigation.pop(parent ? 2 : 1);
  }

  return (
    <FilterPage
      filters={filters}
      title={parent?.label ?? t('department_camel')}
      backImage={parent ? undefined : closeIcon}
      onClear={isNarrowed && !parent ? () => select((selection) => inDepartment(selection)) : undefined}
    >
      <ScrollView>
        {(parent?.categories ?? departments).map((row) => (
          <KorRowWithImage
            key={row.key}
            label={`${row.label} (${isRTL ? arabicDigits(`${row.count}`) : row.count})`}
            isActive={chosen.options[row.facet]?.includes(row.key)}
            rightSource={row.categories.length ? arrowRightIcon : undefined}
            onPress={() => press(row)}
          />
        ))}
      </ScrollView>
    </FilterPage>
  );
}
