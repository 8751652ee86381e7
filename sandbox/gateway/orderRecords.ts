import { MARKET_CONFIG } from 'brisalde/domain/markets';
import type { Text } from '../catalogue';
import { methods } from '../delivery/methods';
import { stores } from '../delivery/stores';
import { marketSettings } from '../markets';
import type { Shopfront } from '../visit';
import type { CartAddress } from './cartRules';
import type { Order } from './orderRules';
import { storeRecord } from './stores';

/** The names of the statuses as shown to shoppers. */
const statusNames: Record<string, Text> = {
  pending_payment: { en: 'Pending Payment', ar: 'بانتظار الدفع' },
  dispatched: { en: 'Dispatched', ar: 'تم الشحن' },
  ready_to_collect: { en: 'Ready To Collect', ar: 'جاهز للاستلام' },
  collected_by_customer: { en: 'Collected', ar: 'تم الاستلام' },
  delivered: { en: 'Delivered', ar: 'تم التوصيل' },
  complete: { en: 'Delivered', ar: 'تم التوصيل' },
  failed_delivery: { en: 'Delivery Failed', ar: 'تعذر التوصيل' },
  cancelled_failed_delivery: { en: 'Refunded', ar: 'تم رد المبلغ' },
  cancelled_stock_short: { en: 'Out of Stock', ar: 'نفدت الكمية' },
  canceled: { en: 'Cancelled', ar: 'ملغى' },
  auto_canceled: { en: 'Cancelled', ar: 'ملغى' },
  customer_cancellation_complete: { en: 'Cancelled by You', ar: 'ملغى بطلبك' },
  settlement_failed: { en: 'Payment Failed', ar: 'فشل الدفع' },
  order_expired_benefitpay: { en: 'Expired', ar: 'منتهي' },
  order_expired: { en: 'Expired', ar: 'منتهي' },
  complete_refund: { en: 'Refunded', ar: 'تم رد المبلغ' },
  partial_refund: { en: 'Partly Refunded', ar: 'تم رد جزء من المبلغ' },
  partial_return: { en: 'Partly Returned', ar: 'تم إرجاع جزء منه' },
  complete_return: { en: 'Returned', ar: 'تم الإرجاع' },
};
const inProcess: Text = { en: 'Processing', ar: 'قيد التجهيز' };

/** The back end's times are in UTC. */
const timeOf = (date: Date) => date.toISOString().slice(0, 19).replace('T', ' ');

/** Customers and carts have the parts of an address as a list, orders as fields. */
const orderedAddress = ({ custom_attributes: parts = [], ...address }: CartAddress) => ({
  ...address,
  extension_attributes: Object.fromEntries(parts.map(({ attribute_code, value }) => [attribute_code, value])),
});

export function orderRecord(order: Order, visitor: Shopfront) {
  const { market, lines, address, billing, history } = order;
  const front = { ...visitor, market };
  const { language } = front;
  const { currencyDecimal, currency } = MARKET_CONFIG[market];
  const rounded = (amount: number) => Number(amount.toFixed(currencyDecimal));
  const withoutTax = (amount: number) => rounded(amount / (1 + marketSettings[market].vat / 100));
  const store = stores.find(({ code }) => code === order.store);
  const quantity = lines.reduce((sum, { qty }) => sum + qty, 0);
  const refunded = lines.reduce((sum, line) => sum + line.refundedUnits, 0);
  const [standard] = methods;
  const description = store
    ? `Click and Collect - ${store.name[language]}`
    : `${standard.title[language]} - ${standard.time[language]}`;
  return {
    entity_id: order.id,
    increment_id: order.number,
    state: order.state,
    status: order.status,
    created_at: timeOf(order.placedAt),
    updated_at: timeOf(order.changedAt),
    status_histories: history
      .map(({ status, at }) => ({ status, created_at: timeOf(at), entity_name: 'order' }))
      .reverse(),
    items: lines.map((line) => ({
      item_id: line.id,
      sku: line.sku,
      name: line.name[language],
      original_price: line.former,
      price: withoutTax(line.price),
      price_incl_tax: line.price,
      qty_ordered: line.qty,
      qty_refunded: line.refundedUnits,
    })),
    total_qty_ordered: quantity,
    ...(refunded > 0 && { total_refunded: refunded === quantity ? order.total : lines[0].price }),
    subtotal: withoutTax(order.subtotal),
    subtotal_incl_tax: order.subtotal,
    discount_amount: -order.discount,
    discount_description: order.rules.map(({ label }) => label[language]).join(','),
    applied_rule_ids: order.rules.map(({ id }) => id).join(','),
    coupon_code: order.coupon,
    tax_amount: order.tax,
    shipping_amount: withoutTax(order.delivery),
    shipping_incl_tax: order.delivery,
    shipping_description: description,
    grand_total: order.total,
    base_grand_total: order.total,
    base_currency_code: currency.en,
    customer_email: order.email,
    customer_is_guest: order.customer ? 0 : 1,
    payment: { method: order.payment },
    billing_address: orderedAddress(billing),
    ...(store && { store_info: storeRecord(store, front) }),
    extension_attributes: {
      shipping_assignments: [
        {
          shipping: {
            method: store
              ? 'click_and_collect_click_and_collect'
              : `korvanedelivery_${order.method ?? 'armx_s01'}`,
            address: orderedAddress(address),
            extension_attributes: { store_code: order.store },
          },
        },
      ],
      payment_additional_info: Object.entries(order.paid ?? {}).map(([key, value]) => ({ key, value })),
      customer_status: (statusNames[order.status] ?? inProcess)[language],
      is_partial_fulfilled: refunded > 0 && refunded < quantity ? 1 : 0,
      orvi_payment_value: order.points.paid,
      tkr_accrued_points: order.points.earned,
      tkr_redeemed_points: order.points.spent,
      base_surcharge: order.surcharge,
    },
  };
}
