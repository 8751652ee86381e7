import { useEffect, useRef, type RefObject } from 'react';
import { ScrollView, View } from 'react-native';
import infoIcon from '../../../assets/images/info-large/Info-large.png';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { KorTitleText } from '../../components/headers/KorTitleText';
import { Icon } from '../../components/Icon';
import { Loaded, useRefreshControl } from '../../components/Loaded';
import { AlertText } from '../../components/notices/AlertText';
import { KorOrderSummary } from '../../components/orders/KorOrderSummary';
import { scrollToPart } from '../../components/scrollToPart';
import { OrderAddresses } from './OrderAddresses';
import { OrderFacts } from './OrderFacts';
import { KorRowWithText } from './KorRowWithText';
import { billOf, offersOf } from '../../domain/orders/bill';
import {
  boughtLines,
  cancelledLines,
  hasExpired,
  isByBenefitPay,
  type OrderLine,
  type OrderRecord,
} from '../../domain/orders/order';
import { i18n, t } from '../../i18n';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig, hasOrvi } from '../../state/market';
import { BodyText_13, Wrapper } from '../../theme/text';
import { usePlaces } from '../../components/usePlaces';
import { KorOrderStatus } from './KorOrderStatus';
import { OrderDetailsLineItem } from './OrderDetailsLineItem';
import { detailStyles as styles } from './styles';
import { useOffers } from './useOffers';
import {
  useInvoice,
  useOrderDetails,
  useOrderedProducts,
  useOwnReviews,
  type OwnReviews,
} from './useOrderDetails';

interface Part {
  order: OrderRecord;
}

function BenefitPayNotice({ order }: Part) {
  const hasFailed = hasExpired(order);
  if (!isByBenefitPay(order) || !(hasFailed || order.status === 'pending_payment')) return null;
  return (
    <View style={[styles.notice, hasFailed && styles.failure]}>
      <AlertText
        Size={BodyText_13}
        text={t(hasFailed ? 'benefitpayCancel' : 'benefitPayMOD_Status')}
        style={[styles.noticeText, hasFailed && styles.failureText]}
      />
    </View>
  );
}

function OrderNumber({ order }: Part) {
  const invoice = useInvoice(order);
  return (
    <KorRowWithText
      lefttext={`${t('order_id')}: ${order.increment_id}`}
      righttext={invoice && t('download_invoice')}
      {...invoice}
    />
  );
}

interface LinesProps {
  lines: OrderLine[];
  ordered: ReturnType<typeof useOrderedProducts>;
  reviews?: OwnReviews;
  areCancelled?: boolean;
  testID?: string;
}

function Lines({ lines, ordered, reviews, areCancelled, testID }: LinesProps) {
  const { products, openOrdered, openPromotion } = ordered;
  return (
    <View role="list" testID={testID} style={styles.lines}>
      {lines.map((line, index) => (
        <OrderDetailsLineItem
          key={index}
          line={line}
          product={products[line.sku]}
          reviews={reviews}
          isCancelled={areCancelled}
          onPressProduct={openOrdered}
          onPressPromo={openPromotion}
        />
      ))}
    </View>
  );
}

/** The ordered lines, and below them the cancelled ones. */
function Goods({ order, cancelledRef }: Part & { cancelledRef: RefObject<View | null> }) {
  const ordered = useOrderedProducts(order);
  const refundInfo = useAppSelector(getMarketConfig)?.refundInfo?.[i18n.locale];
  const cancelled = cancelledLines(order);
  const common = { ordered, reviews: useOwnReviews(order) };
  return (
    <>
      <Lines {...common} lines={boughtLines(order)} testID="brsd_myorderdetails_flatlist" />
      {cancelled.length > 0 && (
        <View ref={cancelledRef} style={styles.lines}>
          <KorTitleText testID="delivery_method" label={t('cancelled_items')} style={styles.heading} />
          <Lines {...common} areCancelled lines={cancelled} />
          {refundInfo && (
            <View style={styles.refund}>
              <Icon source={infoIcon} style={styles.refundIcon} />
              <BodyText_13 numberOfLines={3} style={styles.refundText}>
                {refundInfo}
              </BodyText_13>
            </View>
          )}
        </View>
      )}
    </>
  );
}

function Sums({ order }: Part) {
  const offers = useOffers((known) => offersOf(order, known));
  return <KorOrderSummary bill={{ ...billOf(order), offers, currency: order.base_currency_code }} />;
}

/** Milliseconds until the lines of an order have their final height. */
const SETTLING_TIME = 2000;

export default function MyOrdersDetails() {
  const { load, isFromCancelClick } = useOrderDetails();
  usePlaces();
  const showsPoints = useAppSelector(hasOrvi);
  const refreshControl = useRefreshControl(load);
  const page = useRef<ScrollView>(null);
  const cancelled = useRef<View>(null);
  const shouldScrollToCancelled = isFromCancelClick && !!load.content;
  useEffect(() => {
    if (!shouldScrollToCancelled) return;
    const timer = setTimeout(() => scrollToPart(page.current, cancelled.current, 100), SETTLING_TIME);
    return () => clearTimeout(timer);
  }, [shouldScrollToCancelled]);
  return (
    <Wrapper>
      <KorPrimaryHeader back label={t('order_details')} />
      <ScrollView
        ref={page}
        keyboardShouldPersistTaps="handled"
        refreshControl={refreshControl}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.page}
      >
        <Loaded {...load}>
          {(order) => (
            <>
              <BenefitPayNotice order={order} />
              {/* Asks again for the invoice when the status changes: there is one once the order is delivered. */}
              <OrderNumber key={order.status} order={order} />
              <Goods order={order} cancelledRef={cancelled} />
              <KorOrderStatus order={order} />
              <Sums order={order} />
              <OrderAddresses order={order} />
              <OrderFacts order={order} showsPoints={showsPoints} />
            </>
          )}
        </Loaded>
      </ScrollView>
    </Wrapper>
  );
}
