import { MARKET_CONFIG, type MarketCode } from 'brisalde/domain/markets';
import { productBySku, promotions, type Product, type Promotion, type Text } from '../catalogue';
import { isDiscontinued } from '../catalogue/saleRules';
import { marketSettings } from '../markets';
import { couponFor, couponRefusal } from './coupons';
import { feesOf, type DeliveryAndPayment } from './fees';
import { payWithPoints } from './loyaltyRules';

interface CartLine {
  id: number;
  sku: string;
  qty: number;
}

export interface Cart {
  /** The internal id. A guest needs the masked id to use the cart. */
  id: number;
  maskedId: string;
  market: MarketCode;
  customer?: number;
  lines: CartLine[];
  coupon?: string;
  /** Set by the checkout. When the delivery changes, the payment method has to be chosen again. */
  delivery?: Omit<DeliveryAndPayment, 'payment'> & {
    address: CartAddress;
    billing: CartAddress;
    /** The store that was chosen before home delivery. The cart keeps its code. */
    lastStore?: string;
  };
  payment?: string;
  /** Identifies the card or the payment. */
  proof?: string;
  /** The loyalty card that gets the points of the order. */
  card?: string;
  /** The loyalty points that pay the order, or a part of it. */
  points?: number;
}

export interface CartAddress {
  email?: string;
  country_id?: string;
  custom_attributes?: { attribute_code: string; value: unknown }[];
  [field: string]: unknown;
}

export interface PricedLine extends CartLine {
  product: Product;
  price: number;
  /** The discount of offers and coupon on all its units together. */
  discount: number;
  isGift?: boolean;
}

/** Why this quantity can't be added to the other lines; undefined when it can. */
export function quantityRefusal(product: Product, quantity: number, others: CartLine[]) {
  if (isDiscontinued(product)) return 'discontinued';
  if (quantity > product.stock) return 'stock';
  // The limit applies to all colours and sizes together.
  const family = others.filter(({ sku }) => productBySku(sku)?.slug === product.slug);
  const units = family.reduce((sum, { qty }) => sum + qty, quantity);
  if (product.saleLimit && units > product.saleLimit) return 'limit';
}

/** One entry for each unit, the most expensive first. */
const unitsOf = (lines: PricedLine[]) =>
  lines.flatMap((line) => Array<PricedLine>(line.qty).fill(line)).sort((a, b) => b.price - a.price);

/** The number of units missing until a promotion applies. */
export function unitsToGo(promotion: Promotion, held: number) {
  if (promotion.kind === 'percent') return Math.max(0, promotion.from - held);
  if (promotion.kind === 'buyget') return Math.max(0, promotion.buy + promotion.free - held);
  return 0;
}

/** Applies a promotion to its lines. Returns whether it gave a discount. */
function applyPromotion(promotion: Promotion, lines: PricedLine[]) {
  const units = unitsOf(lines);
  if (!units.length || promotion.kind === 'gift' || unitsToGo(promotion, units.length)) return false;
  if (promotion.kind === 'percent') {
    for (const line of units) line.discount += (line.price * promotion.percent) / 100;
    return true;
  }
  const group = promotion.buy + promotion.free;
  const whole = units.length - (units.length % group);
  for (let unit = 0; unit < whole; unit += 1) {
    if (unit % group >= promotion.buy) units[unit].discount += units[unit].price;
  }
  return true;
}

/** The free gift of a promotion: a separate line that exists as long as the product it came with. */
function giftOf(
  promotion: Promotion,
  [first]: PricedLine[],
  market: MarketCode,
  code?: string,
): PricedLine | undefined {
  if (!first || promotion.kind !== 'gift' || (promotion.coupon && promotion.coupon !== code)) return;
  const product = productBySku(promotion.gift);
  if (!product?.stock) return;
  const price = product.prices[market].final;
  return { id: first.id + 100000, sku: product.sku, qty: 1, product, price, discount: price, isGift: true };
}

/** The priced lines of a cart, and its totals. */
export function priceCart({
  lines: held,
  market,
  coupon: code,
  delivery: chosenDelivery,
  payment,
  points,
}: Pick<Cart, 'lines' | 'market' | 'coupon' | 'delivery' | 'payment' | 'points'>) {
  const decimals = MARKET_CONFIG[market].currencyDecimal;
  const { vat, freeDeliveryFrom } = marketSettings[market];
  const rounded = (amount: number) => Number(amount.toFixed(decimals));

  const lines = held.flatMap((line): PricedLine[] => {
    const product = productBySku(line.sku);
    return product ? [{ ...line, product, price: product.prices[market].final, discount: 0 }] : [];
  });
  const rules: { id: string; label: Text }[] = [];
  const gifts: PricedLine[] = [];
  for (const promotion of promotions) {
    const within = lines.filter(({ product }) => product.promotion?.id === promotion.id);
    const gift = giftOf(promotion, within, market, code);
    if (gift) gifts.push(gift);
    if (gift || applyPromotion(promotion, within)) rules.push(promotion);
  }

  const known = couponFor(code);
  // Lines that qualified for the discount may have been removed since.
  const coupon = couponRefusal(known, market, lines, true) ? undefined : known;
  if (coupon?.percent) {
    rules.push(coupon);
    for (const line of lines) {
      if (coupon.covers?.(line.product) ?? true) {
        line.discount += ((line.price * line.qty - line.discount) * coupon.percent) / 100;
      }
    }
  }

  const all = [...lines, ...gifts].map((line) => ({ ...line, discount: rounded(line.discount) }));
  const subtotal = rounded(all.reduce((sum, { price, qty }) => sum + price * qty, 0));
  const discount = rounded(all.reduce((sum, line) => sum + line.discount, 0));
  const total = rounded(subtotal - discount);
  const hasFreeDelivery = total >= freeDeliveryFrom;
  // Fees are added only when the delivery address is known.
  const { delivery, surcharge } = chosenDelivery
    ? feesOf(market, hasFreeDelivery, { ...chosenDelivery, payment })
    : { delivery: 0, surcharge: 0 };
  const toPay = rounded(total + delivery + surcharge);
  return {
    lines: all,
    rules,
    coupon,
    subtotal,
    discount,
    total,
    tax: rounded(total - total / (1 + vat / 100)),
    withoutTax: (amount: number) => rounded(amount / (1 + vat / 100)),
    hasFreeDelivery,
    delivery,
    surcharge,
    toPay,
    ...payWithPoints(market, toPay, points),
    quantity: all.reduce((sum, { qty }) => sum + qty, 0),
  };
}
