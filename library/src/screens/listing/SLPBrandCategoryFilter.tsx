import { KorCheckBox } from '../../components/forms/KorCheckBox';
import { radioImage, SLPImages } from '../../components/listing/SLPImages';
import { KorRowWithImage } from '../../components/rows/KorRowWithImage';
import {
  DEPARTMENT_LEVELS,
  selectDepartment,
  offeredBy,
  withOptions,
  type Selection,
} from '../../domain/listing/facets';
import { localDigits, t } from '../../i18n';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { FilterPage } from './FilterPage';
import { useFilters } from './useFilters';

/** Despite its name, this attribute holds the brand of a product. */
const BRAND = 'super_category';
const [DEPARTMENT] = DEPARTMENT_LEVELS;

interface Props {
  dropDownTitle: string;
  /** The attribute that the options belong to. */
  facet: string;
  filters: ReturnType<typeof useFilters>;
  onPress: (option?: string) => void;
}

/** The options of one filter, of which one is selected. The first option, "All", removes the filter. */
function SLPFacetDropDown({ dropDownTitle, facet: key, filters: { facets, chosen }, onPress }: Props) {
  const [isOpen, setOpen] = useState(false);
  const facet = facets.find((each) => each.key === key);
  const options = (facet ? offeredBy(facet, chosen) : []).filter(({ label }) => label !== t('all'));
  const [selected] = chosen.options[key] ?? [];
  const current = options.find((option) => option.key === selected);
  return (
    <>
      <KorRowWithImage
        label={dropDownTitle}
        rightLabel={current?.label ?? t('all')}
        rightSource={SLPImages.downArrow}
        isExpanded={isOpen}
        onPress={() => setOpen(!isOpen)}
      />
      {isOpen && (
        <ScrollView role="radiogroup" aria-label={dropDownTitle} style={styles.options}>
          <KorCheckBox
            isRadio
            label={t('all')}
            checked={!current}
            sourceImage={radioImage(!current)}
            onPress={() => onPress()}
          />
          {options.map((option) => (
            <KorCheckBox
              key={option.key}
              isRadio
              label={`${option.label} (${localDigits(option.count)})`}
              checked={option === current}
              sourceImage={radioImage(option === current)}
              onPress={() => onPress(option.key)}
            />
          ))}
        </ScrollView>
      )}
    </>
  );
}

const ofBrand = (selection: Selection, brand?: string) => withOptions(selection, BRAND, brand ? [brand] : []);
const ofDepartment = (selection: Selection, option?: string) =>
  selectDepartment(selection, option ? { facet: DEPARTMENT, option } : undefined);

/** Narrows a list to one brand and one department. Leaving by the header removes both. */
export default function SLPBrandCategoryFilter() {
  const filters = useFilters();
  const { select } = filters;
  return (
    <FilterPage
      filters={filters}
      title={t('brand_and_category')}
      backImage={SLPImages.closeIcon}
      onCancel={() => select((selection) => ofBrand(ofDepartment(selection)))}
      depth={1}
    >
      <SLPFacetDropDown
        dropDownTitle={t('brands_page_title')}
        facet={BRAND}
        filters={filters}
        onPress={(brand) => select((selection) => ofBrand(selection, brand))}
      />
      <SLPFacetDropDown
        dropDownTitle={t('category')}
        facet={DEPARTMENT}
        filters={filters}
        onPress={(department) => select((selection) => ofDepartment(selection, department))}
      />
    </FilterPage>
  );
}

const styles = StyleSheet.create({ options: { maxHeight: 200, flexGrow: 0 } });
