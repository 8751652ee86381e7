import { deliveryKindOf, type OrderRecord } from './order';

/** What an order or a cart costs, and why. */
export interface Bill {
  subtotal: number;
  discount: number;
  /** The offers of a cart that make it. */
  offers?: string[];
  /** Those of an order. */
  discountText?: string;
  /** Some of it for a staff card. */
  hasStaffDiscount?: boolean;
  /** Nothing where there is nothing to deliver; 0 where it is free. */
  delivery?: { label: 'delivery_fee' | 'collection_Charge'; amount: number };
  /** What the shop takes for being paid at the door. */
  surcharge: number;
  total: number;
  /** The part of the total that was paid with loyalty points. */
  paidWithPoints: number;
}

/** What the bill calls the delivery. At a store there is none. */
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
    paidWithPoints: extension_attributes.orvi_payment_value,
  };
}

/** Markets where prices hold no tax have nothing to say of it. */
export const hasVat = (alpha2 = '') => !['KW', 'QA'].includes(alpha2);
