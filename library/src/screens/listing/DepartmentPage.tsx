import { SLPImages } from '../../components/listing/SLPImages';
import { KorRowWithImage } from '../../components/rows/KorRowWithImage';
import type { Department } from '../../domain/listing/facets';
import { t } from '../../i18n';
import { useNavigation, useParams } from '../../navigation';
import { ScrollView } from 'react-native';
import { FilterPage } from './FilterPage';
import { useDepartments } from './useDepartments';

/** The departments of the search results, or the categories of one of them. */
export default function DepartmentPage() {
  const navigation = useNavigation();
  const { department } = useParams<'SLPDepartmentLvl1'>();
  const { filters, departments, choose, clear, rowOf } = useDepartments();
  const parent = departments.find(({ key }) => key === department);

  function press(row: Department) {
    if (row.categories.length)
      return navigation.navigate('SLPDepartmentLvl1', { id: filters.id, department: row.key });
    choose(row);
    navigation.pop(parent ? 2 : 1);
  }

  return (
    <FilterPage
      filters={filters}
      title={parent?.label ?? t('department_camel')}
      backImage={parent ? undefined : SLPImages.closeIcon}
      onClear={parent ? undefined : clear}
    >
      <ScrollView>
        {(parent?.categories ?? departments).map((row) => (
          <KorRowWithImage
            {...rowOf(row)}
            key={row.key}
            isActive={!!parent && rowOf(row).isActive}
            rightSource={row.categories.length ? SLPImages.rightSmallArrow : undefined}
            onPress={() => press(row)}
          />
        ))}
      </ScrollView>
    </FilterPage>
  );
}
