import { customerAddress, type CustomerAddress } from '../account/customer';
import { placeFields } from '../stores/collection';
import { always, entries, list, needed, number, or, record, text, type Read, type Reader } from '../read';

const line = record({
  item_id: number,
  sku: needed(text),
  name: or(text, ''),
  /** The price before a discount, on the day of the order. */
  original_price: number,
  /** The price of one unit; 0 for gifts and parts of another line. */
  price_incl_tax: or(number, 0),
  qty_ordered: or(number, 0),
  qty_refunded: or(number, 0),
  /** Set if the units are counted in another line. */
  additional_data: text,
});
export type OrderLine = Read<typeof line>;

const parts = always({ extension_attributes: or(entries(text), {}) });

/** An address in the format of customer addresses. Orders have its parts as fields of `extension_attributes`. */
const orderAddress: Reader<CustomerAddress> = (input) => {
  const address = customerAddress(input);
  if (!address) return undefined;
  const { custom_attributes: known = [] } = address;
  const others = Object.entries(parts(input).extension_attributes)
    .filter(([code]) => !known.some(({ attribute_code }) => attribute_code === code))
    .map(([attribute_code, value]) => ({ attribute_code, value }));
  return { ...address, custom_attributes: [...known, ...others] };
};

const shipping = record({
  method: or(text, ''),
  address: orderAddress,
  extension_attributes: record({ store_code: text }),
});
export type Shipping = Read<typeof shipping>;

/** The delivery of an order or a cart. */
export const shippingFields = { shipping_assignments: or(list(record({ shipping })), []) };
interface Assigned {
  extension_attributes: { shipping_assignments: { shipping?: Shipping }[] };
}

/** An order, as all order endpoints return it. */
export const orderRecord = record({
  entity_id: needed(number),
  /** The order number that the shopper sees. */
  increment_id: or(text, ''),
  state: or(text, ''),
  status: or(text, ''),
  /** In UTC: "2025-03-14 21:30:00". */
  created_at: or(text, ''),
  updated_at: or(text, ''),
  status_histories: or(
    list(record({ status: needed(text), created_at: needed(text), entity_name: text })),
    [],
  ),
  items: or(list(line), []),
  total_qty_ordered: or(number, 0),
  total_refunded: number,
  subtotal_incl_tax: or(number, 0),
  /** 0 or negative. */
  discount_amount: or(number, 0),
  /** The names of the discounts, separated by commas. */
  discount_description: text,
  /** The numbers of the offers that applied, separated by commas. */
  applied_rule_ids: text,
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
  billing_address: orderAddress,
  store_info: record(placeFields),
  extension_attributes: always({
    ...shippingFields,
    payment_additional_info: or(list(record({ key: needed(text), value: text })), []),
    /** The status in the shopper's language. */
    customer_status: or(text, ''),
    is_partial_fulfilled: number,
    orvi_payment_value: or(number, 0),
    /** The loyalty points earned by the order, and those spent on it. */
    tkr_accrued_points: or(number, 0),
    tkr_redeemed_points: or(number, 0),
    base_surcharge: or(number, 0),
  }),
});
export type OrderRecord = Read<typeof orderRecord>;

export const ordersPage = record({ items: needed(list(orderRecord)), total_count: or(number, 0) });

export const shippingOf = ({ extension_attributes }: Assigned) =>
  extension_attributes.shipping_assignments[0]?.shipping;

/** Whether an order is delivered, or collected at a store or at a partner's collection point. */
export function deliveryKindOf(order: OrderRecord) {
  if (!shippingOf(order)?.method.includes('click_and_collect')) return 'home';
  return order.store_info?.pudo_service ? 'point' : 'store';
}

/** The payment details with this key, joined by commas. */
export const paymentInfoOf = ({ extension_attributes }: OrderRecord, wanted: string) =>
  extension_attributes.payment_additional_info
    .filter(({ key }) => key === wanted)
    .map(({ value = '' }) => value)
    .join();

const BENEFITPAY = 'checkout_com_upapi_benefitpay';
export const isByBenefitPay = (order: OrderRecord) =>
  order.payment?.method === BENEFITPAY || paymentInfoOf(order, 'method_title') === 'BenefitPay Payment';

/** Whether an order by BenefitPay can no longer be paid. */
export const hasExpired = ({ status }: OrderRecord) => status === 'order_expired_benefitpay';

/** The lines that were bought, without gifts and parts of other lines. */
export const boughtLines = ({ items }: OrderRecord) =>
  items.filter(({ price_incl_tax, additional_data }) => price_incl_tax && !additional_data);

export const cancelledLines = (order: OrderRecord) =>
  boughtLines(order).filter(({ qty_refunded }) => qty_refunded > 0);

/** The number of cancelled or returned units. */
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
  'partial_return',
  'complete_refund',
  'complete',
  'closed',
  'canceled',
];
/** Without "complete": an order on its way has that state already. */
const OVER_STATES = ['closed', 'canceled'];

/** The text that says when an open order will be delivered, or when a new one can be collected; otherwise empty. */
export function expectedDelivery(order: OrderRecord, isNew = false) {
  if (OVER.includes(order.status) || OVER_STATES.includes(order.state)) return '';
  if (deliveryKindOf(order) === 'home') return order.shipping_description;
  return (isNew && order.store_info?.sts_delivery_time_label) || '';
}
