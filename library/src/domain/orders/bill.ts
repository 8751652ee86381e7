import type { PromotionSummary } from '../basket/cart';
import { appliedOffers } from '../basket/offers';
import { deliveryKindOf, type OrderRecord } from './order';

/** The sums of an order or a cart. */
export interface Bill {
  subtotal: number;
  discount: number;
  /** The names of the offers behind the discount. */
  offers?: string[];
  /** Part of the discount comes from a staff card. */
  hasStaffDiscount?: boolean;
  /** Undefined for orders that are collected at a store. */
  delivery?: { label: 'delivery_fee' | 'collection_Charge'; amount: number };
  /** The fee for cash on delivery. */
  surcharge: number;
  total: number;
  /** The part of the total that was paid with loyalty points. */
  paidWithPoints: number;
  /** The code of the order's currency. Without it, the amounts have the currency of the shopper's market. */
  currency?: string;
}

/** The label of the delivery fee. Orders collected at a store have none. */
export const DELIVERY_FEE_LABELS = {
  home: 'delivery_fee',
  point: 'collection_Charge',
  store: undefined,
} as const;

export function billOf(order: OrderRecord): Bill {
  const { shipping_amount, shipping_incl_tax, extension_attributes } = order;
  const label = DELIVERY_FEE_LABELS[deliveryKindOf(order)];
  return {
    subtotal: order.subtotal_incl_tax,
    discount: Math.abs(order.discount_amount),
    delivery: label && { label, amount: shipping_amount && shipping_incl_tax },
    surcharge: extension_attributes.base_surcharge,
    total: order.base_grand_total,
    paidWithPoints: Math.abs(extension_attributes.orvi_payment_value),
  };
}

/**
 * The names of the offers behind an order's discount. If `known` has none of them, they are read from the description of
 * the discount. A name with a comma is then taken for two offers.
 */
export function offersOf(
  { applied_rule_ids, discount_description = '' }: OrderRecord,
  known: PromotionSummary[],
) {
  const names = appliedOffers(known, applied_rule_ids);
  return names.length ? names : discount_description.split(',');
}

/** What remains to pay after loyalty points. */
export const balanceOf = ({ total, paidWithPoints }: Bill) => Number((total - paidWithPoints).toFixed(3));

/** Whether prices in the market include a value-added tax. */
export const hasVat = (alpha2 = '') => !['KW', 'QA'].includes(alpha2);
