import { call } from '../../api/call';
import { GET_COLLECT_CART } from '../../api/product';
import { attributeOf } from '../../domain/account/customer';
import type { CartLineItem } from '../../domain/basket/cart';
import { shippingOf, type OrderRecord } from '../../domain/orders/order';
import { purchaseEvent, purchaseItemEvents, purchaseRecord, type Sale } from '../../domain/orders/reports';
import { productFields } from '../../domain/product/products';
import { list, record } from '../../domain/read';
import { i18n } from '../../i18n';
import { analytics } from '../../platform/sdk/analytics';
import { personalisation } from '../../platform/sdk/personalisation';
import { reviewAnalytics } from '../../platform/sdk/reviewAnalytics';
import { getPlaces } from '../../state/addresses';
import { getBazaarVoiceConfigs, getBazaarVoiceDrupalConfigs } from '../../state/app';
import { isGuestUser } from '../../state/login';
import { getMarketConfig } from '../../state/market';
import { AnalyticsTracker } from '../analytics/tracker';
import { codeForReports } from '../basket/refusals';
import { knownCustomer } from '../account';
import { exponeaTrackEvent, surroundings } from '../analytics/customerData';
import { paymentLabel } from '../payments/label';
import { tellOfPurchases } from './purchases';

const products = list(record(productFields));

/** The outside services want to hear of products in English. */
async function inEnglish(lines: CartLineItem[]) {
  if (i18n.locale === 'en' || !lines.length) return lines;
  const skus = lines.map(({ sku }) => sku).join();
  const answer = await call(GET_COLLECT_CART('en', skus), { quiet: true }).catch(() => undefined);
  const known = products(answer?.data) ?? [];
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

function tellReviews(purchase: object, { billing_address, customer_email }: OrderRecord) {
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

/** How an order came to be. */
export type Placing = Partial<Pick<Sale, 'isFirst' | 'isAboveTabs'>>;

/** Analytics hears of orders that are confirmed above the tabs as of what is done with a basket. */
function trackPurchase({ order, lines, coupon }: Sale, told: ReturnType<typeof purchaseRecord>) {
  const currency = getMarketConfig()?.currency[i18n.locale] ?? '';
  const { delivery_type, delivery_area, first_time_transaction, screen_name } = told;
  const placed = { ...order, coupon_code: coupon };
  const how = [delivery_type, delivery_area, first_time_transaction, screen_name] as const;
  AnalyticsTracker.trackPurchase(lines, placed, currency, ...how);
}

/** Tells the outside services of an order that has just been placed. */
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
    surroundings: surroundings(),
  };
  const purchase = purchaseRecord(sale);
  if (isAboveTabs) trackPurchase(sale, purchase);
  else void analytics.logEvent('purchase', purchase);
  tellReviews(purchase, order);
  void personalisation.trackEvent('Purchase', purchase);
  exponeaTrackEvent('purchase', purchaseEvent(sale));
  for (const item of purchaseItemEvents(sale)) exponeaTrackEvent('purchase_item', item);
  if (!isGuestUser()) await tellOfPurchases((await knownCustomer()).id);
}
