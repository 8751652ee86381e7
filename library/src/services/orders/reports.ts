import { GET_COLLECT_CART } from '../../api/product';
import { request } from '../../api/request';
import { attributeOf } from '../../domain/account/customer';
import type { CartLineItem } from '../../domain/basket/cart';
import { shippingOf, type OrderRecord } from '../../domain/orders/order';
import { purchaseEvent, purchaseItemEvents, purchaseRecord, type Sale } from '../../domain/orders/reports';
import { productFields } from '../../domain/product/products';
import { list, record } from '../../domain/read';
import { i18n } from '../../i18n';
import { orElse } from '../../platform/failures';
import { analytics } from '../../platform/sdk/analytics';
import { personalisation } from '../../platform/sdk/personalisation';
import { reviewAnalytics } from '../../platform/sdk/reviewAnalytics';
import { getPlaces } from '../../state/addresses';
import { getBazaarVoiceConfigs, getBazaarVoiceDrupalConfigs } from '../../state/app';
import { getCustomerId } from '../../state/login';
import { getMarketConfig } from '../../state/market';
import { AnalyticsTracker } from '../analytics/tracker';
import { codeForReports } from '../basket/staffCard';
import { exponeaTrackEvent, marketProperties } from '../analytics/customerData';
import { paymentLabel } from '../paymentLabel';
import { reportOrderHistory } from './purchases';

const products = list(record(productFields));

/** All reports carry the English product data. */
async function inEnglish(lines: CartLineItem[]) {
  if (i18n.locale === 'en' || !lines.length) return lines;
  const skus = lines.map(({ sku }) => sku).join();
  const known = await request(GET_COLLECT_CART('en', skus), products, { quiet: true }).catch(orElse([]));
  return lines.map((line) => ({
    ...line,
    itemData: { ...line.itemData, ...known.find(({ sku }) => sku === line.sku) },
  }));
}

function areaOf(order: OrderRecord) {
  const address = shippingOf(order)?.address;
  const segment = getMarketConfig()?.code.alpha2 === 'BH' ? 'address_city_segment' : 'area';
  return getPlaces()?.byId[address ? attributeOf(address, segment) : '']?.label ?? '';
}

function reportToReviewService(purchase: object, { billing_address, customer_email }: OrderRecord) {
  const { is_bazaarvoice_enabled, is_bv_analytics_enabled } = getBazaarVoiceConfigs();
  if (is_bazaarvoice_enabled !== 1 || !is_bv_analytics_enabled) return;
  void reviewAnalytics.transaction({
    purchase,
    city: billing_address?.city ?? '',
    market: getMarketConfig()?.code.alpha2,
    email: customer_email,
    locale: getBazaarVoiceDrupalConfigs().basic?.locale ?? '',
  });
}

/** How an order was placed. */
export type Placing = Partial<Pick<Sale, 'isFirst' | 'isAboveTabs'>>;

/** For orders whose confirmation covers the tabs: their event has the parameters of basket events. */
function trackPurchase({ order, lines, coupon }: Sale, purchase: ReturnType<typeof purchaseRecord>) {
  const currency = getMarketConfig()?.currency[i18n.locale] ?? '';
  const { delivery_type, delivery_area, first_time_transaction, screen_name } = purchase;
  const placed = { ...order, coupon_code: coupon };
  const how = [delivery_type, delivery_area, first_time_transaction, screen_name] as const;
  AnalyticsTracker.trackPurchase(lines, placed, currency, ...how);
}

/** Reports a new order to analytics, personalisation, customer data and the review service. */
export async function reportOrder(
  order: OrderRecord,
  ordered: CartLineItem[],
  { isFirst = false, isAboveTabs = false }: Placing = {},
) {
  if (order.customer_is_guest === 1) void analytics.setUserProperty('customer_type', 'new');
  const sale: Sale = {
    order,
    lines: await inEnglish(ordered),
    coupon: codeForReports(order.coupon_code ?? ''),
    paymentMethod: paymentLabel(order.payment?.method, 'en'),
    area: areaOf(order),
    isFirst,
    isAboveTabs,
    market: marketProperties(),
  };
  const purchase = purchaseRecord(sale);
  if (isAboveTabs) trackPurchase(sale, purchase);
  else void analytics.logEvent('purchase', purchase);
  reportToReviewService(purchase, order);
  void personalisation.trackEvent('Purchase', purchase);
  exponeaTrackEvent('purchase', purchaseEvent(sale));
  for (const item of purchaseItemEvents(sale)) exponeaTrackEvent('purchase_item', item);
  const customer = getCustomerId();
  if (customer) await reportOrderHistory(customer);
}
