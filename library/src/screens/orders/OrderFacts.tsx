import { View } from 'react-native';
import { fullNameOf } from '../../domain/account/customer';
import { deliveryKindOf, expectedDelivery, shippingOf, type OrderRecord } from '../../domain/orders/order';
import { formatMobNumber } from '../../domain/phoneNumbers';
import { t } from '../../i18n';
import { callNumber } from '../../services/callNumber';
import { fetchPaymentNames } from '../../services/orders/orders';
import { paymentLabel } from '../../services/paymentLabel';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { KorRowWithText } from './KorRowWithText';
import { PaymentMethodLogo } from '../../components/payments/marks';
import { useLoad } from '../../components/useLoad';
import { KorOrderCard } from './KorOrderCard';
import { KorOrviOrderPoint } from './KorOrviOrderPoint';

/** The app's name for the payment method. For earlier orders, the back end's name replaces it once that has loaded. */
function usePaymentName({ payment }: OrderRecord, isNew: boolean) {
  const names = useLoad(async () => (isNew ? [] : fetchPaymentNames())).content;
  if (payment?.method === 'orvi_payment') return t('orvi_payment');
  return names?.find(({ code }) => code === payment?.method)?.name ?? paymentLabel(payment?.method);
}

interface Props {
  order: OrderRecord;
  showsPoints: boolean;
  /** Whether the order was just placed, and is shown on its confirmation. */
  isNew?: boolean;
  /** Draws Tabby's logo in place of its name. */
  showsLogo?: boolean;
}

/** The recipient, the payment, the delivery and the loyalty points of an order. */
export function OrderFacts({ order, showsPoints, isNew = false, showsLogo }: Props) {
  const { total_qty_ordered, extension_attributes } = order;
  const code = useAppSelector(getMarketConfig)?.countryCode ?? '';
  const { billing_address: billing } = order;
  const person = shippingOf(order)?.address ?? billing;
  const isCollected = deliveryKindOf(order) !== 'home';
  const telephone = (isNew || isCollected ? person : (billing ?? person))?.telephone;
  const expected = expectedDelivery(order, isNew);
  const Row = isNew ? KorOrderCard : KorRowWithText;
  return (
    <View>
      {isCollected && (
        <Row
          testID="brsd_orderconf_confimation_collection_by"
          lefttext={t('collection_by')}
          righttext={fullNameOf(person)}
        />
      )}
      <Row
        testID="brsd_orderconf_confimation_mobile_number"
        lefttext={t('order_details_mobile_no')}
        righttext={formatMobNumber(code, telephone)}
        onPress={telephone ? () => void callNumber(telephone) : undefined}
      />
      <Row
        testID="brsd_orderconf_confimation_payment_method"
        lefttext={t('payment_method')}
        righttext={usePaymentName(order, isNew)}
        image={showsLogo && order.payment?.method === 'tabby' && <PaymentMethodLogo of="tabby" />}
      />
      <Row
        testID="brsd_orderconf_confimation_order_delivery_type"
        lefttext={t('order_details_delivery_type')}
        righttext={t(isCollected ? 'click_and_collect' : 'home_delivery')}
      />
      {!!expected && (
        <Row
          testID={`brsd_orderconf_confimation_${isCollected ? 'order_details_availablity' : 'expected_delivery_within'}`}
          lefttext={t(isCollected ? 'order_details_availablity' : 'expected_delivery_within')}
          righttext={expected}
        />
      )}
      <Row
        testID="brsd_orderconf_confimation_number_of_items"
        lefttext={t('number_of_items')}
        righttext={total_qty_ordered}
      />
      {showsPoints && (
        <>
          <KorOrviOrderPoint value={extension_attributes.tkr_accrued_points} />
          <KorOrviOrderPoint isUsedPoints value={extension_attributes.tkr_redeemed_points} />
        </>
      )}
    </View>
  );
}
