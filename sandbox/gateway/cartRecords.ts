import { MARKET_CONFIG } from 'brisalde/domain/markets';
import { productRecord } from '../productRecords';
import type { Shopfront } from '../visit';
import { priceCart, type Cart, type PricedLine } from './cartRules';
import type { Coupon } from './coupons';
import { feesOf } from './fees';

/** The id that the cart's own shopper sends in requests. */
export const quoteId = ({ id, maskedId, customer }: Cart) => (customer ? id : maskedId);

/** Lines are marked only while a staff card is in use. */
const staffCardMark = (coupon: Coupon | undefined, { product, isGift }: PricedLine) =>
  coupon?.isStaffCard && !isGift ? `${coupon.covers?.(product)}` : '';

export function totalsOf(cart: Cart) {
  const {
    lines,
    coupon,
    subtotal,
    discount,
    tax,
    withoutTax,
    quantity,
    delivery,
    surcharge,
    toPay,
    spent,
    paid,
    balance,
  } = priceCart(cart);
  return {
    base_currency_code: MARKET_CONFIG[cart.market].currency.en,
    base_grand_total: toPay,
    grand_total: toPay,
    subtotal: withoutTax(subtotal),
    subtotal_incl_tax: subtotal,
    discount_amount: -discount,
    tax_amount: tax,
    shipping_amount: withoutTax(delivery),
    shipping_incl_tax: delivery,
    base_shipping_amount: withoutTax(delivery),
    base_shipping_incl_tax: delivery,
    items_qty: quantity,
    ...(coupon && { coupon_code: coupon.code }),
    items: lines.map((line) => ({
      item_id: line.id,
      qty: line.qty,
      name: line.product.title.en,
      price: withoutTax(line.price),
      price_incl_tax: line.price,
      row_total_incl_tax: line.price * line.qty,
      base_row_total_incl_tax: line.price * line.qty,
      discount_amount: line.discount,
      extension_attributes: { plr_card_applicable: staffCardMark(coupon, line) },
    })),
    total_segments: [
      { code: 'subtotal', title: 'Subtotal', value: subtotal },
      { code: 'discount', title: 'Discount', value: -discount },
      { code: 'shipping', title: 'Shipping & Handling', value: delivery },
      ...(surcharge ? [{ code: 'surcharge', title: 'Cash on delivery', value: surcharge }] : []),
      { code: 'grand_total', title: 'Grand Total', value: toPay },
      ...(spent
        ? [
            { code: 'orvi_payment', title: 'Paid By Orvi', value: -paid },
            { code: 'balance_payable', title: 'Balance Payable', value: balance },
          ]
        : []),
    ],
  };
}

/** The response of the cart aggregator. */
export function wholeCart(cart: Cart, visitor: Shopfront) {
  const front = { ...visitor, market: cart.market };
  const items = priceCart(cart).lines.map(({ id, sku, qty, price, isGift, product }) => {
    const { max_sale_qty: limit, ...record } = productRecord(product, front);
    return {
      item_id: id,
      quote_id: quoteId(cart),
      sku,
      qty,
      name: record.title,
      price: isGift ? 0 : price,
      product_type: 'simple',
      size: product.size[front.language],
      stockmdc: { qty: product.stock },
      itemData: {
        ...record,
        ...(isGift && { final_price: 0 }),
        // This endpoint sends its limits as strings; the parent's limit applies to all its colours together.
        max_sale_qty: `${limit}`,
        parentInfo: { sku: record.parent_sku, max_sale_qty: product.variants.length ? `${limit}` : '0' },
      },
    };
  });
  return { items, cartTotal: totalsOf(cart) };
}

const shippingOf = ({ delivery }: Cart) =>
  delivery && {
    address: delivery.address,
    method: delivery.store
      ? 'click_and_collect_click_and_collect'
      : `korvanedelivery_${delivery.method ?? ''}`,
    extension_attributes: { store_code: delivery.store ?? delivery.lastStore },
  };

export function cartRecord(cart: Cart) {
  const { rules, quantity } = priceCart(cart);
  const shipping = shippingOf(cart);
  return {
    id: cart.id,
    items_count: cart.lines.length,
    items_qty: quantity,
    is_active: true,
    extension_attributes: {
      applied_rule_ids: rules.map(({ id }) => id).join(','),
      surcharge: { amount: feesOf(cart.market, false, { payment: 'cashondelivery' }).surcharge },
      shipping_assignments: shipping ? [{ shipping }] : [],
    },
    billing_address: cart.delivery?.billing,
  };
}
