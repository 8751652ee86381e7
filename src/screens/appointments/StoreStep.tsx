import { FootButton } from 'brisalde/components/buttons/FootButton';
import { KorGetDirection } from 'brisalde/components/stores/KorGetDirection';
import { KorStoreSection } from 'brisalde/components/stores/KorStoreSection';
import { StoreBrowser } from 'brisalde/components/stores/StoreBrowser';
import { useStoreSearch } from 'brisalde/components/stores/useStoreSearch';
import { t } from 'brisalde/i18n';
import { AnalyticsTracker } from 'brisalde/services/analytics/tracker';
import { findAppointmentStores, marketPosition } from 'brisalde/services/appointments/service';
import { getAppointment, updateSelectedStore } from 'brisalde/state/appointments';
import { useAppDispatch } from 'brisalde/state/hooks';
import { useState } from 'react';
import type { StepProps } from './step';

/** The shopper chooses a store near them, or near another place. */
export default function StoreStep({ next, edited, setFullScreen }: StepProps) {
  const dispatch = useAppDispatch();
  const [start] = useState(() => ({
    around: marketPosition(),
    chosen: getAppointment().storeDetails?.locationExternalId,
  }));
  const search = useStoreSearch({
    find: (around = start.around) => findAppointmentStores(around, around !== start.around),
    isLocal: true,
    start,
  });
  const { chosen } = search;

  function select() {
    if (!chosen) return;
    if (!edited) AnalyticsTracker.trackAppointmentProcess('Find a store', 'Appointment');
    dispatch(updateSelectedStore(chosen.appointmentStore));
    next();
  }

  return (
    <>
      <StoreBrowser
        search={search}
        isChoice
        onResize={setFullScreen}
        searchTitle={t('select_store_convenient')}
        renderList={(stores) => (
          <KorStoreSection
            label={t('find_a_store')}
            storeItems={stores}
            chosen={chosen?.store_code}
            onChoose={({ store_code }) => search.choose(store_code)}
          />
        )}
        renderCard={(store, close) => (
          <KorGetDirection store={store} distance={store.distance} onClose={close} />
        )}
      />
      {!!search.stores.content?.length && (
        <FootButton
          text={t('select_a_store')}
          testID="EnglishLanguageButton"
          isPossible={!!chosen}
          onPress={select}
        />
      )}
    </>
  );
}
