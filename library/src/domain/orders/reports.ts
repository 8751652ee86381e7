import { brandOf, categoryIdOf, tagsOf, unitPrice, updateItemCategories } from '../analytics';
import type { CartLineItem } from '../basket/cart';
import { methodOfCode } from '../payments/methods';
import { levelsOf, type EventMarket } from '../product/reports';
import { deliveryKindOf, type OrderRecord } from './order';

// The reports of a new order to the outside services. Staff card numbers are replaced before they get here.

type Line = Pick<CartLineItem, 'sku' | 'qty' | 'price' | 'itemData'>;

/** The data of a new order that the reports are made of. */
export interface Sale {
  order: OrderRecord;
  lines: Line[];
  coupon: string;
  /** In English. */
  paymentMethod?: string;
  /** The delivery area. */
  area: string;
  isFirst: boolean;
  /** The order is confirmed on a page that covers the tabs. Reports from this page have slightly different fields. */
  isAboveTabs: boolean;
  market: EventMarket;
}

const idOf = ({ sku, itemData }: Line) => `${tagsOf(itemData).id ?? sku}`;
const deliveryType = (order: OrderRecord) =>
  deliveryKindOf(order) === 'home' ? 'Home' : 'Click and Collect';
/** Empty without a coupon, also if there are other discounts. */
const couponValue = ({ order, coupon }: Sale) => (coupon && order.discount_amount) || '';

/** Payment methods that reports from a page above the tabs leave out. */
const NAMELESS = ['postpay', 'tabby'];

/** The record for analytics, personalisation and the review service. */
export function purchaseRecord(sale: Sale) {
  const { order, lines, coupon, paymentMethod, area, isFirst, isAboveTabs, market } = sale;
  const { currency } = market;
  const isNamed = !isAboveTabs || !NAMELESS.includes(order.payment?.method ?? '');
  return {
    items: lines.map((line) =>
      updateItemCategories({
        item_id: `${tagsOf(line.itemData).id ?? ''}`,
        item_name: `${tagsOf(line.itemData).name ?? line.itemData.title ?? ''}`,
        item_category: `${tagsOf(line.itemData).category ?? ''}`,
        item_brand: brandOf(line.itemData),
        item_variant: line.sku,
        price: line.price,
        quantity: line.qty,
        currency,
      }),
    ),
    currency,
    transaction_id: order.increment_id,
    value: order.base_grand_total,
    tax: order.tax_amount ?? '',
    shipping: isAboveTabs ? order.shipping_amount : order.shipping_incl_tax,
    coupon,
    item_ids: JSON.stringify(lines.map(idOf)),
    payment_method: isNamed ? (paymentMethod ?? null) : null,
    delivery_type: deliveryType(order),
    coupon_id: coupon,
    coupon_value: couponValue(sale),
    delivery_area: area,
    delivery_city: order.billing_address?.city ?? '',
    first_time_transaction: `${isFirst}`,
    screen_name: 'Order Confirmation',
    ...(!isAboveTabs && {
      item_category_ids: JSON.stringify(lines.flatMap(({ itemData }) => categoryIdOf(itemData) ?? [])),
      coupon_value_bv: Math.abs(Number(couponValue(sale))),
      dyType: 'purchase-v1',
    }),
  };
}

const placed = ({ order, market }: Sale) => ({
  purchase_id: order.increment_id,
  purchase_status: 'Success',
  country: market.country,
  language: market.language,
});

/** The order's event for the customer-data service. */
export function purchaseEvent(sale: Sale) {
  const { order, lines, coupon, isAboveTabs } = sale;
  const subtotal = order.subtotal_incl_tax;
  const type = deliveryType(order);
  const hasSurcharge = !isAboveTabs || methodOfCode(order.payment?.method)?.isPaidAtDoor;
  return {
    ...placed(sale),
    local_currency: sale.market.currency,
    purchase_source_type: 'app',
    voucher_code: coupon,
    voucher_value: couponValue(sale),
    payment_type: order.payment?.method ?? '',
    shipping_type: isAboveTabs && type === 'Home' ? 'Home delivery' : type,
    shipping_cost: order.shipping_amount,
    shipping_city: order.billing_address?.city ?? '',
    tax_value: order.tax_amount ?? '',
    product_list: lines.map((line) => ({ product_id: idOf(line), quantity: line.qty })),
    product_ids: lines.map(idOf),
    variant_ids: lines.map(({ sku }) => sku),
    total_quantity: order.total_qty_ordered,
    total_price: subtotal,
    cod_fee: hasSurcharge ? order.extension_attributes.base_surcharge : '',
    subtotal,
    delivery_fee: order.shipping_incl_tax,
  };
}

/** The events for each product of the order. Each has the total of the whole order. */
export const purchaseItemEvents = (sale: Sale) =>
  sale.lines.map((line) => {
    const { itemData, sku, qty } = line;
    const { path, first, second, third } = levelsOf(itemData);
    const price = unitPrice(itemData);
    return {
      ...placed(sale),
      ...(!sale.isAboveTabs && { local_currency: sale.market.currency }),
      purchase_source_name: 'app',
      product_id: idOf(line),
      variant_id: sku,
      title: `${tagsOf(itemData).name ?? itemData.title ?? ''}`,
      brand: brandOf(itemData),
      category_1: first,
      category_2: second,
      category_3: third,
      categories_path: path.replaceAll('/', '>'),
      price,
      original_price: Number(itemData.original_price ?? price),
      quantity: qty,
      total_price: sale.order.base_grand_total,
    };
  });
