import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { KorNormalMessage } from '../../components/notices/KorNormalMessage';
import { KorGetDirection } from '../../components/stores/KorGetDirection';
import { KorStoreSection } from '../../components/stores/KorStoreSection';
import { StoreBrowser } from '../../components/stores/StoreBrowser';
import { reportStore, useStoreReport } from '../../components/stores/useStoreReport';
import { useStoreSearch } from '../../components/stores/useStoreSearch';
import { t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import { ScreenNames, useMonitoringView } from '../../services/analytics/screenNames';
import { findCollectionStores } from '../../services/stores';
import { useAppSelector } from '../../state/hooks';
import { getDeliveryPromptMsg, getMarketConfig } from '../../state/market';
import { getCollectorDetails, type ChosenStore } from '../../state/stores';
import { ofHeight } from '../../theme/sizes';
import { FootButton } from '../../components/buttons/FootButton';

interface CardProps {
  store: ChosenStore;
  onClose: () => void;
  onSelect: () => void;
}

function Card({ store, onClose, onSelect }: CardProps) {
  useStoreReport(store, 'Click and Collect');
  return (
    <View style={styles.card}>
      <KorGetDirection store={store} distance={store.distance} onClose={onClose} />
      <PrimaryButton text={t('select_store')} isActive onPress={onSelect} />
    </View>
  );
}

/** The store chosen before, and the position around which it was found. */
function formerChoice() {
  const former = getCollectorDetails()?.storeData;
  return { chosen: former?.store_code, around: former?.foundAround ?? getMarketConfig()?.addressMap };
}

/** Chooses the store or collection point where the order is collected. */
export default function CnCCheckout() {
  useMonitoringView(ScreenNames.ClickCollectPage);
  useEffect(() => callDYPageViewEvent('Click & Collect', 'OTHER'), []);
  const navigation = useNavigation();
  const prompt = useAppSelector(getDeliveryPromptMsg);
  const [start] = useState(formerChoice);
  const search = useStoreSearch({ find: findCollectionStores, isLocal: true, staysInMarket: true, start });
  const { chosen } = search;

  function select(store: ChosenStore) {
    // A shopper abroad gets the stores around the middle of the market, not those around `centre`.
    const foundAround = search.isAbroad ? undefined : search.centre;
    navigation.navigate('CollectionDetailsPage', { storeData: { ...store, foundAround } });
  }

  return (
    <StoreBrowser
      search={search}
      isChoice
      header={
        <>
          <KorPrimaryHeader back label={t('find_your_nearest_store')} />
          {search.isAbroad && prompt && <KorNormalMessage message={prompt} />}
        </>
      }
      searchTitle={t('collection_search')}
      renderList={(stores) => (
        <>
          <KorStoreSection
            label={t('find_your_nearest_store')}
            storeItems={stores}
            chosen={chosen?.store_code}
            onChoose={({ store_code }) => search.choose(store_code)}
          />
          {chosen && (
            <FootButton
              text={t('select_store')}
              testID="brsd_primarybutton_select_storet"
              onPress={() => {
                reportStore(chosen, 'Click and Collect');
                select(chosen);
              }}
            />
          )}
        </>
      )}
      renderCard={(store, close) => <Card store={store} onClose={close} onSelect={() => select(store)} />}
    />
  );
}

const styles = StyleSheet.create({
  card: { gap: ofHeight(2) },
});
