import { StyleSheet, View } from 'react-native';
import { fullNameOf } from '../../domain/account/customer';
import { billOf } from '../../domain/orders/bill';
import { deliveryKindOf, shippingOf, type OrderRecord } from '../../domain/orders/order';
import { methodOfCode } from '../../domain/payments/methods';
import { formatMobNumber } from '../../domain/phoneNumbers';
import { t } from '../../i18n';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER } from '../../theme/sizes';
import { KorTitleText } from '../../components/headers/KorTitleText';
import { KorGetDirection } from '../../components/stores/KorGetDirection';
import { useStoreAddress } from '../../components/stores/useStoreAddress';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { DetailsPanel, KorDeliveryInfo } from '../../components/orders/KorDeliveryInfo';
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
  const storeAddress = useStoreAddress(store);
  const code = useAppSelector(getMarketConfig)?.countryCode ?? '';
  const isBilled = !!billing?.city?.trim() && !methodOfCode(payment?.method)?.isPaidAtDoor;
  return (
    <>
      {home && (
        <KorDeliveryInfo
          testID="brsd_orderconf_delivery_to"
          headingTitle={t('delivery_to')}
          name={fullNameOf(home)}
          address={home}
        />
      )}
      {store && showsHours && (
        <View testID="brsd_orderconf_confimation_collection_store" style={styles.point}>
          <KorTitleText label={t('collection_store')} />
          <KorGetDirection store={store} fee={billOf(order).delivery?.amount} />
        </View>
      )}
      {store && !showsHours && (
        <DetailsPanel
          testID="brsd_orderconf_confimation_collection_store"
          head={<KorTitleText label={t('collection_store')} />}
          lines={[store.store_name, storeAddress, formatMobNumber(code, store.store_phone)]}
        />
      )}
      {billing && isBilled && (
        <KorDeliveryInfo
          testID={home ? 'brsd_orderconf_confimation_billing_address' : 'brsd_orderconf_billing_address'}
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
