import { fullNameOf } from '../../domain/account/customer';
import { deliveryKindOf, shippingOf, storeAddress, type OrderRecord } from '../../domain/orders/order';
import { t } from '../../i18n';
import { KorDeliveryInfo } from './KorDeliveryInfo';

/** Where an order goes or waits, and where its bill goes unless it is paid at the door. */
export function OrderAddresses({ order }: { order: OrderRecord }) {
  const { billing_address: billing, store_info: store, payment } = order;
  const home = deliveryKindOf(order) === 'home' ? shippingOf(order)?.address : undefined;
  const isBilled = billing?.city && payment?.method !== 'cashondelivery';
  return (
    <>
      {home && <KorDeliveryInfo headingTitle={t('delivery_to')} name={fullNameOf(home)} address={home} />}
      {store && (
        <KorDeliveryInfo
          headingTitle={t('collection_store')}
          name={store.store_name}
          address={storeAddress(order)}
        />
      )}
      {isBilled && <KorDeliveryInfo headingTitle={t('billing_address')} address={billing} />}
    </>
  );
}
