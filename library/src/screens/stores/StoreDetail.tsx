import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { StoreHead } from '../../components/stores/KorGetDirection';
import { useStoreReport } from '../../components/stores/useStoreReport';
import { usePlaces } from '../../components/usePlaces';
import type { Position } from '../../domain/markets';
import { positionOf } from '../../domain/stores/collection';
import { t } from '../../i18n';
import { useParams, useRouteName } from '../../navigation';
import { IS_IOS } from '../../platform/device';
import { showAlert } from '../../platform/dialogs';
import { getDirections } from '../../services/addresses/places';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import type { ChosenStore } from '../../state/stores';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { Wrapper } from '../../theme/text';
import { FootButton } from '../../components/buttons/FootButton';
import { StoreDetails } from './StoreDetails';

/** On an iPhone the shopper chooses the map app. */
function openDirections(to: Position, from?: Position) {
  if (!IS_IOS) return void getDirections(to, from);
  const open = (maps: 'apple' | 'google') => () => void getDirections(to, from, maps);
  showAlert(t('navigate_with'), undefined, [
    { text: t('navigate_with_apple_maps'), onPress: open('apple') },
    { text: t('navigate_with_google_maps'), onPress: open('google') },
    { text: t('navigate_with_close'), style: 'cancel' },
  ]);
}

function Store({ store }: { store: ChosenStore }) {
  const isOfProduct = useRouteName() === 'PdpStoreDetails';
  useStoreReport(store, isOfProduct ? 'Click and Collect' : 'Find a Store', isOfProduct ? ' ' : '');
  const position = positionOf(store);
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <StoreHead store={store} distance={store.distance} />
        <StoreDetails store={store} />
      </ScrollView>
      {position && (
        <FootButton
          testID="brsd_storedetail_korfloatingbutton_component"
          text={t('get_direction')}
          onPress={() => openDirections(position, store.foundAround)}
        />
      )}
    </>
  );
}

/** A store with its phone numbers, its opening hours and the way there. */
export default function StoreDetail() {
  useScreenReport(ScreenNames.StoreDetailPage);
  useEffect(() => callDYPageViewEvent('Store Detail', 'OTHER'), []);
  usePlaces(); // The store's address needs the names of areas.
  const { storeData } = useParams<'StoreDetail'>();
  return (
    <Wrapper>
      <KorPrimaryHeader back label={storeData?.store_name.trim() ?? ''} />
      {storeData && <Store store={storeData} />}
    </Wrapper>
  );
}

const styles = styleSet('StoreDetailStyles', {
  page: { flexGrow: 1, gap: ofHeight(2), padding: GUTTER, backgroundColor: theme.white },
});
