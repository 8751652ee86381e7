import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { KorFlatListSecondary } from '../../components/stores/KorFlatListSecondary';
import { StoreHead } from '../../components/stores/KorGetDirection';
import { StoreBrowser } from '../../components/stores/StoreBrowser';
import { useStoreReport } from '../../components/stores/useStoreReport';
import { useStoreSearch } from '../../components/stores/useStoreSearch';
import type { Position } from '../../domain/markets';
import { positionOf, type CollectionStore } from '../../domain/stores/collection';
import { t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { IS_IOS } from '../../platform/device';
import { getDirections } from '../../services/addresses/places';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import { usePageTrace } from '../../services/analytics/pageTrace';
import { pageVisit, ScreenNames, useMonitoringView } from '../../services/analytics/screenNames';
import { findStores } from '../../services/stores';
import type { ChosenStore } from '../../state/stores';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { StoreDetails } from './StoreDetails';

interface CardProps {
  store: ChosenStore;
  from?: Position;
  onClose: () => void;
}

function Card({ store, from, onClose }: CardProps) {
  useStoreReport(store, 'Find a Store');
  const position = positionOf(store);
  return (
    <View style={styles.card}>
      <StoreHead store={store} distance={store.distance} onClose={onClose} />
      <ScrollView style={styles.details}>
        <StoreDetails store={store} />
      </ScrollView>
      {position && (
        <PrimaryButton
          text={t('get_direction')}
          isActive
          onPress={() => void getDirections(position, from)}
        />
      )}
    </View>
  );
}

/** The stores of the market. */
export default function FindStorePage() {
  useMonitoringView(ScreenNames.StoreListPage);
  useEffect(() => {
    pageVisit(ScreenNames.FindStorePage);
    callDYPageViewEvent('Store List', 'OTHER');
  }, []);
  const navigation = useNavigation();
  const search = useStoreSearch<CollectionStore>({ find: (_, show) => findStores(false, show) });
  usePageTrace('FindStorePage', !search.stores.isLoading);
  return (
    <StoreBrowser
      search={search}
      header={<KorPrimaryHeader testID="brsd_korprimaryheader_component" back label={t('find_a_store')} />}
      searchTitle={t('search_store')}
      renderList={(stores) => (
        <KorFlatListSecondary
          data={stores}
          onPressItem={(store) =>
            navigation.navigate('StoreDetail', {
              // Without `foundAround`, Android's map app starts the route at the shopper's position.
              storeData: { ...store, foundAround: IS_IOS ? search.centre : undefined },
            })
          }
        />
      )}
      renderCard={(store, close) => <Card store={store} from={search.centre} onClose={close} />}
    />
  );
}

const styles = styleSet('FindStoreStyles', {
  card: { gap: ofHeight(2) },
  details: { maxHeight: ofHeight(32), marginHorizontal: -GUTTER, paddingHorizontal: GUTTER },
});
