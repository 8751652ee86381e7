import { FootButton } from 'brisalde/components/buttons/FootButton';
import { PrimaryButton } from 'brisalde/components/buttons/PrimaryButton';
import { KorGetDirection } from 'brisalde/components/stores/KorGetDirection';
import { KorStoreSection } from 'brisalde/components/stores/KorStoreSection';
import { StoreBrowser } from 'brisalde/components/stores/StoreBrowser';
import { useStoreSearch } from 'brisalde/components/stores/useStoreSearch';
import { t } from 'brisalde/i18n';
import { AnalyticsTracker } from 'brisalde/services/analytics/tracker';
import { findAppointmentStores, marketPosition } from 'brisalde/services/appointments/service';
import { getAppointment, updateSelectedStore } from 'brisalde/state/appointments';
import { useAppDispatch } from 'brisalde/state/hooks';
import { ofHeight } from 'brisalde/theme/sizes';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StepProps } from './step';

/** The store, around the shopper or another place. */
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
    <StoreBrowser
      search={search}
      isChoice
      onResize={setFullScreen}
      searchTitle={t('select_store_convenient')}
      list={(stores) => (
        <>
          <KorStoreSection
            label={t('find_a_store')}
            storeItems={stores}
            chosen={chosen?.store_code}
            onChoose={({ store_code }) => search.choose(store_code)}
          />
          <FootButton
            text={t('select_a_store')}
            testID="EnglishLanguageButton"
            isActive={!!chosen}
            disable={!chosen}
            onPress={select}
          />
        </>
      )}
      card={(store, close) => (
        <View style={styles.card}>
          <KorGetDirection store={store} distance={store.distance} onClose={close} />
          <PrimaryButton text={t('select_a_store')} isActive onPress={select} />
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({ card: { gap: ofHeight(2) } });
