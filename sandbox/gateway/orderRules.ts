import { MARKET_CODES, type MarketCode } from 'brisalde/domain/markets';
import type { Text } from '../catalogue';
import { secretId } from '../visit';
import { priceCart, type Cart, type CartAddress } from './cartRules';
import { feesOf } from './fees';
import { payWithPoints, pointsEarned } from './loyaltyRules';

interface OrderedLine {
  id: number;
  sku: string;
  name: Text;
  qty: number;
  /** The unit price before it was reduced to `price`. */
  former: number;
  price: number;
  refundedUnits: number;
}

/** What the shopper chose at checkout. */
export interface CheckoutChoices {
  email: string;
  payment: string;
  /** The payment service's response. */
  paid?: Record<string, string>;
  address: CartAddress;
  billing: CartAddress;
  /** The code of the store or collection point; undefined for home delivery. */
  store?: string;
  /** The method of home delivery. */
  method?: string;
}

/** All amounts are those of the day on which the order was placed. */
export interface Order extends CheckoutChoices {
  id: number;
  number: string;
  market: MarketCode;
  customer?: number;
  lines: OrderedLine[];
  coupon?: string;
  rules: { id: string; label: Text }[];
  subtotal: number;
  discount: number;
  delivery: number;
  surcharge: number;
  total: number;
  /** Loyalty points spent and earned, and the part of the total that they paid. */
  points: { spent: number; paid: number; earned: number };
  tax: number;
  state: string;
  status: string;
  placedAt: Date;
  changedAt: Date;
  history: { status: string; at: Date }[];
}

/** With BenefitPay, an order is placed before it is paid. The payment page finds the order by its reference number. */
function awaitBenefitPay(order: Order) {
  order.paid = {
    method_title: 'BenefitPay Payment',
    reference_number: `${order.number}&${order.id}`,
    ...order.paid,
  };
  Object.assign(order, { state: 'pending_payment', status: 'pending_payment' });
}

/** Creates an order from a cart. The caller closes the cart. */
export function placeOrder(orders: Order[], cart: Cart, how: CheckoutChoices, placedAt = new Date()) {
  const { market } = cart;
  const priced = priceCart(cart);
  const { delivery, surcharge } = feesOf(market, priced.hasFreeDelivery, how);
  const total = Number((priced.total + delivery + surcharge).toFixed(3));
  const { spent, paid } = payWithPoints(market, total, cart.points);
  const id = 50001 + orders.length;
  const order: Order = {
    ...how,
    id,
    number: `${MARKET_CODES.indexOf(market) + 1}000${id}`,
    market,
    customer: cart.customer,
    lines: priced.lines.map(({ id: line, sku, qty, price, product }) => ({
      id: line,
      sku,
      name: product.title,
      qty,
      former: product.prices[market].price,
      price,
      refundedUnits: 0,
    })),
    coupon: priced.coupon?.code,
    rules: priced.rules,
    subtotal: priced.subtotal,
    discount: priced.discount,
    delivery,
    surcharge,
    total,
    points: { spent, paid, earned: pointsEarned(market, priced.total - paid) },
    tax: priced.tax,
    state: 'processing',
    status: 'received_in_oms',
    placedAt,
    changedAt: placedAt,
    history: [{ status: 'accepted', at: placedAt }],
    paid: { payment_id: `pay_${secretId('payment', id).slice(0, 12)}`, ...how.paid },
  };
  if (how.payment === 'checkout_com_upapi_benefitpay') awaitBenefitPay(order);
  orders.push(order);
  return order;
}
