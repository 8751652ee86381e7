import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import expandIcon from '../../../assets/images/expand/expand.png';
import { api_environments } from '../../api/environments';
import { positionOf, type BrowsedStore, type CollectionPlace } from '../../domain/stores/collection';
import { isInCountryOfStores } from '../../domain/stores/distance';
import { t } from '../../i18n';
import { useBackButton } from '../../navigation';
import { Image } from '../../platform/Image';
import { PinMap } from '../../platform/PinMap';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER } from '../../theme/sizes';
import { Icon } from '../Icon';
import { storeLogoOf } from './storeLogo';
import type { StoreSearch } from './useStoreSearch';

const Pin = ({ store, isChosen }: { store: CollectionPlace; isChosen: boolean }) => (
  <View style={styles.pin}>
    <Image source={storeLogoOf(store)} style={[styles.logo, isChosen && styles.chosen]} />
    <View style={styles.stem} />
  </View>
);

interface Props<Store extends BrowsedStore> extends Pick<
  StoreSearch<Store>,
  'chosen' | 'shopperPosition' | 'isNearShopper' | 'isAbroad' | 'choose' | 'centre'
> {
  stores: (Store & { distance?: string })[];
  /** Shows only the map and the card of the chosen store. */
  isWhole: boolean;
  onResize: (isWhole: boolean) => void;
  renderCard: (store: NonNullable<StoreSearch<Store>['chosen']>, close: () => void) => ReactNode;
}

/** The stores on a map. A press on one shows its card. */
export function KorStoreMapView<Store extends BrowsedStore>({
  stores,
  chosen,
  shopperPosition,
  isNearShopper,
  isAbroad,
  choose,
  centre,
  isWhole,
  onResize,
  renderCard,
}: Props<Store>) {
  useBackButton(() => onResize(false), isWhole);
  // Without stores there is no map. The header and the search, which a map over the whole page hides, are then shown again.
  const leave = useEffectEvent(() => onResize(false));
  useEffect(() => () => leave(), []);

  const pins = stores.flatMap((store) => {
    const position = positionOf(store);
    const isChosen = store === chosen;
    const picture = <Pin store={store} isChosen={isChosen} />;
    const height = (isChosen ? CHOSEN : LOGO) + STEM;
    return position ? { ...position, id: store.store_code, label: store.store_name, picture, height } : [];
  });
  return (
    <View style={styles.whole}>
      <PinMap
        label={t('map_view')}
        tiles={api_environments.map_tiles}
        pins={pins}
        chosen={chosen?.store_code}
        here={shopperPosition}
        around={centre}
        showsHere={isNearShopper && !isAbroad && isInCountryOfStores(stores)}
        onChoose={(code) => {
          choose(code);
          onResize(true);
        }}
        style={styles.whole}
      />
      <Pressable
        role="button"
        aria-label={t('map_view')}
        aria-expanded={isWhole}
        onPress={() => onResize(!isWhole)}
        style={styles.expand}
      >
        <Icon source={expandIcon} style={styles.icon} />
      </Pressable>
      {isWhole && chosen && (
        <View key={chosen.store_code} testID="brsd_korstoredetailpopup_component" style={styles.card}>
          {renderCard(chosen, () => onResize(false))}
        </View>
      )}
    </View>
  );
}

const LOGO = 32;
const CHOSEN = 44;
const STEM = 8;

const styles = StyleSheet.create({
  whole: { flex: 1 },
  pin: { alignItems: 'center' },
  logo: { width: LOGO, height: LOGO, borderWidth: 2, borderRadius: LOGO / 2, borderColor: theme.white },
  chosen: { width: CHOSEN, height: CHOSEN, borderRadius: CHOSEN / 2, borderColor: theme.pink },
  stem: { width: 3, height: STEM, backgroundColor: theme.primary },
  expand: {
    position: 'absolute',
    top: GUTTER,
    end: GUTTER,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: theme.white,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
  },
  icon: { width: 20, height: 20 },
  card: { padding: GUTTER, backgroundColor: theme.white },
});
