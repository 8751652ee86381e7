import { deliveryKindOf, type OrderRecord } from './order';

/** The sums of an order or a cart. */
export interface Bill {
  subtotal: number;
  discount: number;
  /** The offers behind the discount of a cart. */
  offers?: string[];
  /** The offers behind the discount of an order. */
  discountText?: string;
  /** Part of the discount comes from a staff card. */
  hasStaffDiscount?: boolean;
  /** Undefined for orders that are collected at a store. */
  delivery?: { label: 'delivery_fee' | 'collection_Charge'; amount: number };
  /** The fee for cash on delivery. */
  surcharge: number;
  total: number;
  /** The part of the total that was paid with loyalty points. */
  paidWithPoints: number;
}

/** The label of the delivery fee. Orders collected at a store have none. */
export const DELIVERY = { home: 'delivery_fee', point: 'collection_Charge', store: undefined } as const;

export function billOf(order: OrderRecord): Bill {
  const { shipping_amount, shipping_incl_tax, extension_attributes } = order;
  const label = DELIVERY[deliveryKindOf(order)];
  return {
    subtotal: order.subtotal_incl_tax,
    discount: Math.abs(order.discount_amount),
    discountText: order.discount_description,
    delivery: label && { label, amount: shipping_amount && shipping_incl_tax },
    surcharge: extension_attributes.base_surcharge,
    total: order.base_grand_total,
    paidWithPoints: Math.abs(extension_attributes.orvi_payment_value),
  };
}

/** What remains to pay after loyalty points. */
export const balanceOf = ({ total, paidWithPoints }: Bill) => Number((total - paidWithPoints).toFixed(3));

/** Whether prices in the market include a value-added tax. */
export const hasVat = (alpha2 = '') => !['KW', 'QA'].includes(alpha2);
