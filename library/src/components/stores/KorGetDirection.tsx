import { StyleSheet, View } from 'react-native';
import closeIcon from '../../../assets/images/close/close.png';
import {
  collectionFee,
  hoursByDays,
  type CollectionPlace,
  type CollectionStore,
} from '../../domain/stores/collection';
import { t } from '../../i18n';
import { Image } from '../../platform/Image';
import { Pressable } from '../../platform/Pressable';
import { priceText } from '../../services/money';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_10, BodyText_11, BodyText_13 } from '../../theme/text';
import { Icon } from '../Icon';
import { hoursText } from './hoursText';
import { storeLogoOf } from './storeLogo';
import { useStoreAddress } from './useStoreAddress';

interface Props {
  store: CollectionPlace & Partial<CollectionStore>;
  /** In kilometres. */
  distance?: string;
  /** The fee for collecting an order, if it differs from the store's own. */
  fee?: number;
}

/** A store's logo, name and distance. */
export function StoreTitle({ store, distance }: Props) {
  const isPoint = !!store.pudo_service;
  return (
    <View style={styles.title}>
      <Image source={storeLogoOf(store)} style={styles.logo} />
      <View style={styles.texts}>
        <BodyText_13 isBold style={styles.name}>
          {isPoint ? t('aramex_collection_point') : store.store_name.trim()}
        </BodyText_13>
        {isPoint && <BodyText_11 style={styles.text}>{store.store_name.trim()}</BodyText_11>}
      </View>
      {!!Number(distance) && <BodyText_10 style={styles.text}>{`${distance} ${t('km')}`}</BodyText_10>}
    </View>
  );
}

/** When an order can be collected, and the fee; empty if the time is unknown. */
function collectionText(when?: string, fee?: number) {
  if (!when) return '';
  const price = fee === 0 ? t('for_free') : fee && `${t('for')} ${priceText(fee)}`;
  return [t('collect_in_store'), when, price].filter(Boolean).join(' ');
}

/** A store's address, collection time, fee and opening hours. */
export function StoreFacts({ store, fee = collectionFee(store) }: Pick<Props, 'store' | 'fee'>) {
  const address = useStoreAddress(store);
  const collection = collectionText(store.sts_delivery_time_label, fee);
  return (
    <View style={styles.facts}>
      {!!address && (
        <BodyText_11 testID="brsd_korgetdirection_address_view" style={styles.text}>
          {address}
        </BodyText_11>
      )}
      {!!collection && (
        <BodyText_11 isBold testID="brsd_korgetdirection_collectstore_text" style={styles.name}>
          {collection}
        </BodyText_11>
      )}
      {hoursByDays(store.store_hours).map(({ first, last, hours }) => (
        <BodyText_11 key={first} style={styles.text}>
          {first === last ? first : `${first} ${t('to')} ${last}`} ({hoursText(hours)})
        </BodyText_11>
      ))}
    </View>
  );
}

type HeadProps = Omit<Props, 'fee'> & { onClose?: () => void };

/** The title of a store's card, with a cross to close it. */
export const StoreHead = ({ onClose, ...props }: HeadProps) => (
  <View style={styles.head}>
    <StoreTitle {...props} />
    {onClose && (
      <Pressable role="button" aria-label={t('navigate_with_close')} hitSlop={16} onPress={onClose}>
        <Icon source={closeIcon} style={styles.close} />
      </Pressable>
    )}
  </View>
);

/** A store with its address, collection time, fee and opening hours. */
export const KorGetDirection = ({ fee, ...props }: Props & HeadProps) => (
  <View style={styles.block}>
    <StoreHead {...props} />
    <StoreFacts store={props.store} fee={fee} />
  </View>
);

const styles = StyleSheet.create({
  block: { gap: ofHeight(1) },
  head: { flexDirection: 'row', alignItems: 'center', gap: ofWidth(4) },
  close: { width: 20, height: 20 },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: ofWidth(3) },
  logo: { width: ofWidth(8), height: ofWidth(8), borderRadius: 4 },
  texts: { flex: 1, gap: 2 },
  name: { color: theme.primary },
  text: { color: theme.gray },
  facts: { gap: ofHeight(0.7) },
});
