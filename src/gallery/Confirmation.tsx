import { orderRecord } from 'brisalde/domain/orders/order';
import { t } from 'brisalde/i18n';
import { ConfirmedOrder } from 'brisalde/screens/orders/OrderConfirmation';
import { detailStyles } from 'brisalde/screens/orders/styles';
import { Wrapper } from 'brisalde/theme/text';
import { ScrollView } from 'react-native';

const address = {
  firstname: t('first_name'),
  lastname: t('last_name'),
  city: t('city'),
  street: [t('street')],
  telephone: '501234567',
};

const orderOf = (isDelivered: boolean) =>
  orderRecord({
    entity_id: 1,
    customer_email: 'layla@example.com',
    increment_id: '2000000001',
    items: [{ sku: '1003002', name: t('apple_sign_in_full_note'), price_incl_tax: 79, qty_ordered: 1 }],
    total_qty_ordered: 1,
    subtotal_incl_tax: 79,
    base_grand_total: 79,
    payment: { method: 'checkout_com_upapi_benefitpay' },
    billing_address: address,
    shipping_description: t('standard_delivery'),
    store_info: isDelivered ? undefined : { store_name: t('collection_store'), pudo_service: 1 },
    extension_attributes: {
      shipping_assignments: [
        { shipping: { method: isDelivered ? 'flatrate' : 'click_and_collect', address } },
      ],
      payment_additional_info: [{ key: 'reference_number', value: '12345' }],
    },
  })!;

interface Props {
  isDelivered?: boolean;
}

/** An order collected at a partner's collection point, or delivered, and paid by BenefitPay. */
export const Confirmation = ({ isDelivered = false }: Props) => (
  <Wrapper>
    <ScrollView contentContainerStyle={detailStyles.page}>
      <ConfirmedOrder showsLogo order={orderOf(isDelivered)} params={{}} />
    </ScrollView>
  </Wrapper>
);
