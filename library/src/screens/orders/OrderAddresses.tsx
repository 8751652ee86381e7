import { StyleSheet, View } from 'react-native';
import { fullNameOf } from '../../domain/account/customer';
import { billOf } from '../../domain/orders/bill';
import { deliveryKindOf, shippingOf, storeAddress, type OrderRecord } from '../../domain/orders/order';
import { t } from '../../i18n';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER } from '../../theme/sizes';
import { KorTitleText } from '../../components/headers/KorTitleText';
import { KorGetDirection } from '../../components/stores/KorGetDirection';
import { KorDeliveryInfo } from '../../components/orders/KorDeliveryInfo';

interface Props {
  order: OrderRecord;
  /** It has just been placed: the shopper also learns when a partner's counter is open, and whom the bill names. */
  isNew?: boolean;
}

/** Where an order goes or waits, and where its bill goes unless it is paid at the door. */
export function OrderAddresses({ order, isNew }: Props) {
  const { billing_address: billing, store_info: store, payment } = order;
  const kind = deliveryKindOf(order);
  const home = kind === 'home' ? shippingOf(order)?.address : undefined;
  const showsHours = isNew && kind === 'point';
  const isBilled = billing?.city && payment?.method !== 'cashondelivery';
  return (
    <>
      {home && <KorDeliveryInfo headingTitle={t('delivery_to')} name={fullNameOf(home)} address={home} />}
      {store && showsHours && (
        <View style={styles.point}>
          <KorTitleText label={t('collection_store')} />
          <KorGetDirection store={store} fee={billOf(order).delivery?.amount} />
        </View>
      )}
      {store && !showsHours && (
        <KorDeliveryInfo
          headingTitle={t('collection_store')}
          name={store.store_name}
          address={storeAddress(order)}
        />
      )}
      {isBilled && (
        <KorDeliveryInfo
          headingTitle={t('billing_address')}
          name={isNew ? fullNameOf(billing) : undefined}
          address={billing}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  point: { gap: 8, padding: GUTTER, backgroundColor: theme.white },
});
