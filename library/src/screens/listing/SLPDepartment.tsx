import { SLPImages } from '../../components/listing/SLPImages';
import { KorRowWithImage } from '../../components/rows/KorRowWithImage';
import type { Department } from '../../domain/listing/facets';
import { t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { FilterPage } from './FilterPage';
import { useDepartments } from './useDepartments';

/** The departments of search results, each with its categories below it. */
export default function SLPDepartment() {
  const navigation = useNavigation();
  const { filters, departments, choose, clear, rowOf } = useDepartments();
  const [opened, open] = useState<string>();
  const pick = (row: Department) => {
    choose(row);
    navigation.goBack();
  };
  return (
    <FilterPage
      filters={filters}
      title={t('department_camel')}
      backImage={SLPImages.closeIcon}
      onClear={clear}
    >
      <ScrollView>
        {departments.map((department, index) => {
          const { key, categories } = department;
          const isOpen = key === opened;
          const hasCategories = categories.length > 0;
          return (
            <View key={key}>
              <KorRowWithImage
                {...rowOf(department)}
                testID={`brsd_dept_title${index}`}
                rightSource={hasCategories ? SLPImages.downArrow : undefined}
                isExpanded={hasCategories ? isOpen : undefined}
                onPress={() => (hasCategories ? open(isOpen ? undefined : key) : pick(department))}
              />
              <View style={styles.categories}>
                {isOpen &&
                  categories.map((category, place) => (
                    <KorRowWithImage
                      {...rowOf(category)}
                      key={category.key}
                      testID={`brsd_sub_category${place}`}
                      onPress={() => pick(category)}
                    />
                  ))}
              </View>
            </View>
          );
        })}
      </ScrollView>
    </FilterPage>
  );
}

const styles = StyleSheet.create({ categories: { paddingStart: 24 } });
