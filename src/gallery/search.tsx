import { PrimaryButton } from 'brisalde/components/buttons/PrimaryButton';
import { useListing } from 'brisalde/components/listing/useListing';
import { DEPARTMENT_LEVELS, type Facet } from 'brisalde/domain/listing/facets';
import { t } from 'brisalde/i18n';
import { loadPLP } from 'brisalde/state/listing';
import { store } from 'brisalde/state/store';
import { useEffect, useState } from 'react';
import { FilterSheet } from '../screens/listing/FilterSheet';
import type { Shelf } from './shelf';

const facet = (key: string, label: string, options: string[], kind: Facet['kind'] = 'plain'): Facet => ({
  key,
  label,
  name: label,
  kind,
  options: options.map((option, index) => ({ key: option, label: option, count: 12 - index })),
});

function Filters({ first }: { first: 'PLPFilter' | 'SLPDepartmentPage' }) {
  const [isOpen, setOpen] = useState(false);
  const { id } = useListing({ purpose: 'search', kind: 'results', query: '', filters: '' });
  useEffect(() => {
    const facets = [
      facet(DEPARTMENT_LEVELS[0], t('department_camel'), [t('all'), t('my_favourite')], 'department'),
      facet('attr_brand', t('brands_page_title'), [t('my_favourite')]),
    ];
    store.dispatch(loadPLP({ id, window: { products: [], total: 12, facets, sorts: [] } }));
  }, [id]);
  return (
    <>
      <PrimaryButton
        text={t(first === 'PLPFilter' ? 'filter_sort_camel' : 'department_camel')}
        onPress={() => setOpen(true)}
      />
      {isOpen && <FilterSheet id={id} first={first} onClose={() => setOpen(false)} />}
    </>
  );
}

export const search: Shelf = {
  FilterSheet: () => ({
    'with filters': <Filters first="PLPFilter" />,
    'with departments': <Filters first="SLPDepartmentPage" />,
  }),
};
