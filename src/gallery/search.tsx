import { PrimaryButton } from 'brisalde/components/buttons/PrimaryButton';
import { useListing } from 'brisalde/components/listing/useListing';
import { VoiceModal } from 'brisalde/components/search/VoiceModal';
import { t } from 'brisalde/i18n';
import { useState } from 'react';
import { FilterSheet, type FirstPage } from '../screens/listing/FilterSheet';
import { say, type Shelf } from './shelf';

function Filters({ first, label }: { first: FirstPage; label: string }) {
  const [isOpen, setOpen] = useState(false);
  const { id } = useListing({ purpose: 'search', query: '', filters: '' });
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
      {isOpen && <VoiceModal slpNavigate={say('Searches for')} onClose={() => setOpen(false)} />}
    </>
  );
}

export const search: Shelf = {
  VoiceModal: () => ({ usual: <Voice /> }),
  FilterSheet: () => ({
    'with filters': <Filters first="PLPFilter" label={t('filter_sort_camel')} />,
    'with brands and departments': <Filters first="SLPBrandCategoryFilter" label={t('brand_and_category')} />,
    'with departments': <Filters first="SLPDepartment" label={t('department_camel')} />,
  }),
};
