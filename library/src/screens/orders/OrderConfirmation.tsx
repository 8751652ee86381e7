import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import chevronDownIcon from '../../../assets/images/chevronDown/chevronDown.png';
import closeIcon from '../../../assets/images/close/close.png';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { Icon } from '../../components/Icon';
import { Loaded } from '../../components/Loaded';
import { AlertText } from '../../components/notices/AlertText';
import { TryAgain } from '../../components/notices/TryAgain';
import { KorBagFlatList } from '../../components/orders/KorBagFlatList';
import { KorOrderCard, KorOrderCardID } from './KorOrderCard';
import { KorOrderSummary } from '../../components/orders/KorOrderSummary';
import { OrderAddresses } from './OrderAddresses';
import { OrderFacts } from './OrderFacts';
import { KorProductCarousel } from '../../components/products/KorProductCarousel';
import { useLoad } from '../../components/useLoad';
import { leftToRight } from '../../domain/leftToRight';
import { appliedOffers } from '../../domain/basket/offers';
import { balanceOf, billOf } from '../../domain/orders/bill';
import { knetReferences, type OrderConfirmationParams } from '../../domain/orders/confirmation';
import {
  boughtLines,
  hasExpired,
  isByBenefitPay,
  paymentInfoOf,
  type OrderRecord,
} from '../../domain/orders/order';
import { i18n, t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { Pressable } from '../../platform/Pressable';
import { personalisation } from '../../platform/sdk/personalisation';
import { isStaffCard } from '../../services/basket/staffCard';
import { priceText } from '../../services/money';
import { requestRecommendations } from '../../services/analytics/personalisation';
import { openProduct } from '../../services/product';
import { useAppSelector } from '../../state/hooks';
import { getLinkStatus } from '../../state/loyalty/status';
import { hasOrvi } from '../../state/market';
import { getOrderedCart } from '../../state/orders/confirmation';
import { getCrosssellTitle } from '../../state/staticTexts';
import { BodyText_13, BodyText_18B, Wrapper } from '../../theme/text';
import { usePlaces } from '../../components/usePlaces';
import { Legal } from '../../components/notices/Legal';
import { variants } from '../../variants';
import { confirmationStyles as styles, detailStyles } from './styles';
import { useOffers } from './useOffers';
import { useOrderConfirmation } from './useOrderConfirmation';

interface Part {
  order: OrderRecord;
}

function Thanks({ text }: { text?: string }) {
  return (
    <View style={styles.thanks}>
      <BodyText_18B testID="Thanks" role="heading" style={styles.title}>
        {t('thanks_shopping')}
      </BodyText_18B>
      {text && (
        <BodyText_13 testID="brsd_korconfirmation" style={styles.text}>
          {text}
        </BodyText_13>
      )}
    </View>
  );
}

const BENEFITPAY_ID = 'brsd_orderconf_confimation_sent_to_text';

function BenefitPay({ order }: Part) {
  if (!isByBenefitPay(order)) return null;
  const reference = paymentInfoOf(order, 'reference_number');
  const payment = paymentInfoOf(order, 'payment_id');
  return (
    <>
      <View style={[detailStyles.notice, styles.notice]}>
        <AlertText
          Size={BodyText_13}
          text={t(hasExpired(order) ? 'benefitpayCancel' : 'benefitpayStatus_Info')}
          style={detailStyles.noticeText}
        />
      </View>
      {!!reference && (
        <KorOrderCard
          testID={BENEFITPAY_ID}
          lefttext={`${t('benefitpay_ref_no')} ${leftToRight(reference)}`}
          righttext={priceText(balanceOf(billOf(order)))}
        />
      )}
      {!!payment && (
        <KorOrderCard testID={BENEFITPAY_ID} lefttext={t('benefitpay_transaction_Id')} righttext={payment} />
      )}
    </>
  );
}

interface Confirmed extends Part {
  params: Partial<OrderConfirmationParams>;
}

function References({ order, params }: Confirmed) {
  const knet = knetReferences(order, params);
  return (
    <View>
      {!variants.hasShortConfirmation && <BenefitPay order={order} />}
      <KorOrderCard
        testID="brsd_orderconf_confimation_sent_to_text"
        lefttext={t('confimation_sent_to')}
        righttext={order.customer_email}
      />
      <KorOrderCardID
        testID="brsd_orderconf_confimation_order_number_text"
        lefttext={t('order_number')}
        righttext={order.increment_id}
      />
      {knet &&
        (['transaction_id', 'payment_id', 'result_code'] as const).map((key) => (
          <KorOrderCardID
            key={key}
            testID={`brsd_orderconf_confimation_${key}`}
            lefttext={t(key)}
            righttext={knet[key]}
          />
        ))}
    </View>
  );
}

/** The addresses, the payment and the delivery of the order, folded until the shopper opens them. */
function OrderDetails({ order, showsLogo }: Part & { showsLogo: boolean }) {
  const [isOpen, setOpen] = useState(false);
  const link = useAppSelector(getLinkStatus);
  const showsPoints = useAppSelector(hasOrvi) && link !== 'declined';
  return (
    <View style={styles.details}>
      <Pressable
        testID="OrderConfirmationAccordion"
        role="button"
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={styles.accordion}
      >
        <BodyText_13 testID="brsd_orderconf_confimation_order_detail_component" style={styles.title}>
          {t('order_detail')}
        </BodyText_13>
        <Icon source={chevronDownIcon} style={[styles.chevron, isOpen && styles.upwards]} />
      </Pressable>
      {isOpen && (
        <>
          <OrderAddresses isNew order={order} />
          <OrderFacts order={order} showsPoints={showsPoints} isNew showsLogo={showsLogo} />
        </>
      )}
    </View>
  );
}

/** Shows the ordered cart, which has pictures and offers; without it the lines of the order. */
function Bag({ order }: Part) {
  const navigation = useNavigation();
  const { orderId, items } = useAppSelector(getOrderedCart);
  const isKept = orderId === `${order.entity_id}` && items.length > 0;
  const lines = isKept
    ? items
    : boughtLines(order).map(({ sku, name, qty_ordered, price_incl_tax, original_price }, index) => ({
        item_id: index,
        sku,
        qty: qty_ordered,
        itemData: { title: name, final_price: price_incl_tax, original_price },
      }));
  if (!lines.length) return null;
  return (
    <KorBagFlatList
      data={lines}
      onPressProduct={
        variants.hasShortConfirmation
          ? ({ sku, itemData }) => openProduct({ ...itemData, sku }, navigation)
          : undefined
      }
      onPressPromo={(url) => navigation.push('ProductListPage', { url, isFromOrderConfirmation: true })}
    />
  );
}

const CAMPAIGN = 'ORDER_CONFIRM_RECOMMENDATIONS';

function Recommendations({ order: { items } }: Part) {
  const navigation = useNavigation();
  const bought = items.slice(0, 1).map(({ sku }) => sku);
  const carousel = useLoad(() =>
    requestRecommendations(CAMPAIGN, getCrosssellTitle(), 'ORDERCONFIRMATION', bought),
  ).content;
  if (!carousel) return null;
  return (
    <KorProductCarousel
      data={carousel}
      onPress={(product) => {
        openProduct(product, navigation);
        personalisation.trackEvent('Product Recommendations Click Event', { productId: product.sku });
      }}
      onPressPromo={(url) => navigation.push('ProductListPage', { url, isFromOrderConfirmation: true })}
    />
  );
}

/** The content of the page once the order has loaded. */
export function ConfirmedOrder({ order, params, showsLogo }: Confirmed & { showsLogo: boolean }) {
  const { hasShortConfirmation: isShort, deliveryTime } = variants;
  const showsPoints = useAppSelector(hasOrvi);
  const offers = useOffers((known) => appliedOffers(known, order.applied_rule_ids));
  const bill = { ...billOf(order), offers };
  if (isShort) bill.delivery ??= { label: 'delivery_fee', amount: 0 };
  const shipping_description = deliveryTime?.[i18n.locale] ?? order.shipping_description;
  return (
    <>
      <Thanks text={t('confirmation_details')} />
      <References order={order} params={params} />
      <OrderDetails order={{ ...order, shipping_description }} showsLogo={showsLogo && !isShort} />
      <Bag order={order} />
      <Recommendations order={order} />
      <KorOrderSummary
        bill={{ ...bill, hasStaffDiscount: isStaffCard(order.coupon_code) }}
        showsPoints={showsPoints}
      />
      <Legal hasTerms={!isShort} />
    </>
  );
}

export default function OrderConfirmation({ isAboveTabs = false }) {
  usePlaces();
  const { load, params, continueShopping } = useOrderConfirmation(isAboveTabs);
  const unseen = params.orderId ? (
    <>
      <Thanks />
      <TryAgain message={t('order_placed_unseen')} onPress={load.load} />
    </>
  ) : undefined;
  return (
    <Wrapper>
      <KorPrimaryHeader back image={closeIcon} label={t('order_confirmation')} onPress={continueShopping} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={detailStyles.page}>
        <Loaded {...load} failed={unseen}>
          {(order) => <ConfirmedOrder order={order} params={params} showsLogo={!isAboveTabs} />}
        </Loaded>
      </ScrollView>
      <PrimaryButton
        isActive
        testID="mirel_sign_in_button"
        text={t('continue_shopping')}
        onPress={continueShopping}
        style={styles.button}
      />
    </Wrapper>
  );
}
