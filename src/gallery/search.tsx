import { PrimaryButton } from 'brisalde/components/buttons/PrimaryButton';
import { useListing } from 'brisalde/components/listing/useListing';
import { KorSearchBox } from 'brisalde/components/search/KorSearchBox';
import { VoiceModal } from 'brisalde/components/search/VoiceModal';
import { productListPathOf } from 'brisalde/domain/links/links';
import type { FacetOption } from 'brisalde/domain/listing/facets';
import { t } from 'brisalde/i18n';
import { KorDepartmentSmartFilter } from 'brisalde/screens/listing/KorDepartmentSmartFilter';
import { ProductGuide } from 'brisalde/screens/listing/ProductGuide';
import type { ListingSource } from 'brisalde/state/listing';
import { useState } from 'react';
import { View } from 'react-native';
import { FilterSheet, type FirstPage } from 'brisalde/screens/listing/FilterSheet';
import closeIcon from '../../library/assets/images/close/close.png';
import { toastCallbackOf, withFullWidth, type Shelf } from './shelf';

interface FiltersProps {
  first: FirstPage;
  label: string;
  source?: ListingSource;
}

const everything: ListingSource = { purpose: 'search', query: '', filters: '' };

function Filters({ first, label, source = everything }: FiltersProps) {
  const [isOpen, setOpen] = useState(false);
  const { id } = useListing(source);
  return (
    <>
      <PrimaryButton text={label} onPress={() => setOpen(true)} />
      {isOpen && <FilterSheet id={id} first={first} onClose={() => setOpen(false)} />}
    </>
  );
}

function Voice() {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <PrimaryButton text={t('tap_to_speak')} onPress={() => setOpen(true)} />
      {isOpen && <VoiceModal slpNavigate={toastCallbackOf('Searches for')} onClose={() => setOpen(false)} />}
    </>
  );
}

/** The search box takes the focus as soon as it is drawn, so it is drawn only after a press on a button. */
function Box() {
  const [isOpen, setOpen] = useState(false);
  const [text, setText] = useState(t('my_favourite'));
  if (!isOpen) return <PrimaryButton text={t('search')} onPress={() => setOpen(true)} />;
  return (
    <KorSearchBox
      isBackShowing
      isClearIcon
      closeImg={closeIcon}
      text={text}
      onChange={setText}
      onSubmit={() => toastCallbackOf('Searches for')(text)}
      onCancel={() => setOpen(false)}
    />
  );
}

const sizes = ['32A', '32B', '34A', '34B', 'S', 'M', 'L'].map((label): FacetOption => ({
  key: label,
  label,
  count: 3,
}));

function Sizes() {
  const [selected, select] = useState(['32B']);
  return <ProductGuide sizes={sizes} selected={selected} onGuidePress={select} />;
}

export const search: Shelf = {
  KorDepartmentSmartFilter: () => ({
    usual: (
      <View role="radiogroup" style={{ flexDirection: 'row', gap: 8 }}>
        <KorDepartmentSmartFilter
          data={{ displayLabel: t('slp_All'), isSelected: true }}
          onPress={toastCallbackOf('All')}
        />
        <KorDepartmentSmartFilter
          data={{ displayLabel: t('slp_Hoodies') }}
          onPress={toastCallbackOf('Hoodies')}
        />
      </View>
    ),
  }),
  KorSearchBox: () => ({ 'with all its buttons': <Box /> }),
  ProductGuide: withFullWidth(() => ({ usual: <Sizes /> })),
  VoiceModal: () => ({ usual: <Voice /> }),
  FilterSheet: () => ({
    'with filters': <Filters first="PLPFilter" label={t('filter_sort_camel')} />,
    'with brands and departments': <Filters first="SLPBrandCategoryFilter" label={t('brand_and_category')} />,
    'with categories': (
      <Filters
        first="PLPCategory"
        label={t('category')}
        source={{ url: productListPathOf('category', '1028') }}
      />
    ),
    'with departments': <Filters first="SLPDepartment" label={t('department_camel')} />,
  }),
};
