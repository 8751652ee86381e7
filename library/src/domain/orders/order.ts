import { customerAddress } from '../account/customer';
import { addressOfStore, placeFields } from '../stores/collection';
import { always, filled, list, needed, number, or, record, text, type Read } from '../read';

const line = record({
  item_id: number,
  sku: needed(filled),
  name: or(text, ''),
  /** Before a reduction, on the day of the order. */
  original_price: number,
  /** What one unit cost. Nothing for what came with another line. */
  price_incl_tax: or(number, 0),
  qty_ordered: or(number, 0),
  qty_refunded: or(number, 0),
  /** Says that another line counts these units. */
  additional_data: filled,
});
export type OrderLine = Read<typeof line>;

const shipping = record({
  method: or(text, ''),
  address: customerAddress,
  extension_attributes: record({ store_code: text }),
});
export type Shipping = Read<typeof shipping>;

/** How an order reaches its shopper; a cart, too, says so in these words. */
export const assignments = { shipping_assignments: or(list(record({ shipping })), []) };
interface Assigned {
  extension_attributes: { shipping_assignments: { shipping?: Shipping }[] };
}

/** An order as the shop knows it: in lists, on its own page and when it has just been placed. */
export const orderRecord = record({
  entity_id: needed(number),
  /** The number that the shopper knows it by. */
  increment_id: or(text, ''),
  state: or(text, ''),
  status: or(text, ''),
  /** Both in universal time: "2025-03-14 21:30:00". */
  created_at: or(text, ''),
  updated_at: or(text, ''),
  status_histories: or(
    list(record({ status: needed(text), created_at: needed(filled), entity_name: text })),
    [],
  ),
  items: or(list(line), []),
  total_qty_ordered: or(number, 0),
  total_refunded: number,
  subtotal_incl_tax: or(number, 0),
  /** Zero or less. */
  discount_amount: or(number, 0),
  /** The names of what was taken off, with commas between them. */
  discount_description: text,
  coupon_code: text,
  tax_amount: number,
  shipping_amount: or(number, 0),
  shipping_incl_tax: or(number, 0),
  shipping_description: or(text, ''),
  base_grand_total: or(number, 0),
  base_currency_code: text,
  customer_email: or(text, ''),
  customer_is_guest: number,
  payment: record({ method: text }),
  billing_address: customerAddress,
  store_info: record(placeFields),
  extension_attributes: always({
    ...assignments,
    payment_additional_info: or(list(record({ key: needed(text), value: text })), []),
    /** What the shop calls the status when it speaks to shoppers. */
    customer_status: or(text, ''),
    is_partial_fulfilled: number,
    orvi_payment_value: or(number, 0),
    /** Loyalty points: earned by the order, and spent on it. */
    tkr_accrued_points: or(number, 0),
    tkr_redeemed_points: or(number, 0),
    base_surcharge: or(number, 0),
  }),
});
export type OrderRecord = Read<typeof orderRecord>;

export const ordersPage = record({ items: needed(list(orderRecord)), total_count: or(number, 0) });

export const shippingOf = ({ extension_attributes }: Assigned) =>
  extension_attributes.shipping_assignments[0]?.shipping;

/** How an order reaches the shopper: it is brought, or waits in a store or at a partner's collection point. */
export function deliveryKindOf(order: OrderRecord) {
  if (!shippingOf(order)?.method.includes('click_and_collect')) return 'home';
  return order.store_info?.pudo_service ? 'point' : 'store';
}

/** Where an order waits for its shopper, in the form of other addresses. */
export const storeAddress = ({ store_info, billing_address }: OrderRecord) =>
  addressOfStore(store_info, billing_address?.country_id);

/** What the payment service said under this key; several values stand one after the other. */
export const paymentInfoOf = ({ extension_attributes }: OrderRecord, wanted: string) =>
  extension_attributes.payment_additional_info
    .filter(({ key }) => key === wanted)
    .map(({ value = '' }) => value)
    .join();

const BENEFITPAY = 'checkout_com_upapi_benefitpay';
export const isByBenefitPay = (order: OrderRecord) =>
  order.payment?.method === BENEFITPAY || paymentInfoOf(order, 'method_title') === 'BenefitPay Payment';

/** What was bought, without what came along with it. */
export const boughtLines = ({ items }: OrderRecord) =>
  items.filter(({ price_incl_tax, additional_data }) => price_incl_tax && !additional_data);

export const cancelledLines = (order: OrderRecord) =>
  boughtLines(order).filter(({ qty_refunded }) => qty_refunded > 0);

/** How many units the shop has taken back or never sent. */
export function cancelledUnits({
  items,
  total_refunded,
  total_qty_ordered,
  extension_attributes,
}: OrderRecord) {
  const units = items.reduce((sum, { qty_refunded }) => sum + qty_refunded, 0);
  const counts = extension_attributes.is_partial_fulfilled !== 0 || units === total_qty_ordered;
  return total_refunded !== undefined && counts ? units : 0;
}

const OVER = [
  'delivered',
  'cancelled_stock_short',
  'collected_by_customer',
  'cancelled_failed_delivery',
  'partial_refund',
  'complete_refund',
  'closed',
  'canceled',
];

/** When the shopper may expect the order, or can collect it, as long as it isn't theirs. */
export function expectedDelivery(order: OrderRecord) {
  if (OVER.includes(order.status)) return '';
  return deliveryKindOf(order) === 'home'
    ? order.shipping_description
    : (order.store_info?.sts_delivery_time_label ?? '');
}
