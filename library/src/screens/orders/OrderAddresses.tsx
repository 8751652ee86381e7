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
import { variants } from '../../variants';

interface Props {
  order: OrderRecord;
  /** For a new order: also shows the opening hours of a collection point and the name on the bill. */
  isNew?: boolean;
}

/** The delivery address or store of an order, and the billing address unless it is paid on delivery. */
export function OrderAddresses({ order, isNew }: Props) {
  const { billing_address: billing, store_info: store, payment } = order;
  const kind = deliveryKindOf(order);
  const home = kind === 'home' ? shippingOf(order)?.address : undefined;
  const showsHours = isNew && kind === 'point' && !variants.hasShortConfirmation;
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
