import { MARKET_CONFIG, type MarketCode } from 'brisalde/domain/markets';
import { productBySku, promotions, type Product, type Promotion, type Text } from '../catalogue';
import { pricesOf } from '../catalogue/prices';
import { terms } from '../markets';

export interface CartLine {
  id: number;
  sku: string;
  qty: number;
}

export interface Cart {
  /** What the back end counts by, and what a guest has to know to use the cart. */
  id: number;
  maskedId: string;
  market: MarketCode;
  customer?: number;
  lines: CartLine[];
  coupon?: string;
}

export interface PricedLine extends CartLine {
  product: Product;
  price: number;
  /** What offers and coupon take off all its units together. */
  discount: number;
  isGift?: boolean;
}

interface Coupon {
  id: string;
  code: string;
  label: Text;
  percent: number;
  /** The least the basket must be worth, in dirhams. */
  from: number;
}

export const coupons: Coupon[] = [
  { id: '601', code: 'WELCOME10', label: { en: '10% off', ar: 'خصم 10%' }, percent: 10, from: 0 },
  {
    id: '602',
    code: 'GLOW20',
    label: { en: '20% off larger orders', ar: 'خصم 20% على الطلبات الكبيرة' },
    percent: 20,
    from: 400,
  },
];

export const worth = (dirhams: number, market: MarketCode) => pricesOf(dirhams, 0)[market].price;

/** Why a cart can't hold so many of a product. */
export function refusedQuantity({ stock, saleLimit }: Product, quantity: number) {
  if (quantity > stock) return 'stock';
  if (saleLimit && quantity > saleLimit) return 'limit';
}

/** One entry a unit, the dearest first. */
const unitsOf = (lines: PricedLine[]) =>
  lines.flatMap((line) => Array<PricedLine>(line.qty).fill(line)).sort((a, b) => b.price - a.price);

/** Takes a promotion off its lines; answers whether it was worth anything. */
function applyPromotion(promotion: Promotion, lines: PricedLine[]) {
  const units = unitsOf(lines);
  if (promotion.kind === 'percent') {
    if (units.length < promotion.from) return false;
    for (const line of units) line.discount += (line.price * promotion.percent) / 100;
    return units.length > 0;
  }
  if (promotion.kind === 'buyget') {
    const group = promotion.buy + promotion.free;
    const whole = units.length - (units.length % group);
    for (let unit = 0; unit < whole; unit += 1) {
      if (unit % group >= promotion.buy) units[unit].discount += units[unit].price;
    }
    return whole > 0;
  }
  return false;
}

/** The gift of a promotion: a line of its own that costs nothing and stays as long as what it came with. */
function giftOf(promotion: Promotion, [first]: PricedLine[], market: MarketCode): PricedLine | undefined {
  const product = promotion.kind === 'gift' && first ? productBySku(promotion.gift) : undefined;
  if (!product?.stock) return undefined;
  const price = product.prices[market].final;
  return { id: first.id + 100000, sku: product.sku, qty: 1, product, price, discount: price, isGift: true };
}

/** A cart's lines with all that they cost, and its totals. */
export function priceCart({ lines: held, market, coupon: code }: Pick<Cart, 'lines' | 'market' | 'coupon'>) {
  const decimals = MARKET_CONFIG[market].currencyDecimal;
  const { vat, freeDeliveryFrom } = terms[market];
  const rounded = (amount: number) => Number(amount.toFixed(decimals));

  const lines = held.flatMap((line): PricedLine[] => {
    const product = productBySku(line.sku);
    return product ? [{ ...line, product, price: product.prices[market].final, discount: 0 }] : [];
  });
  const rules: { id: string; label: Text }[] = [];
  const gifts: PricedLine[] = [];
  for (const promotion of promotions) {
    const within = lines.filter(({ product }) => product.promotion?.id === promotion.id);
    const gift = giftOf(promotion, within, market);
    if (gift) gifts.push(gift);
    if (gift || applyPromotion(promotion, within)) rules.push(promotion);
  }

  const worthOf = (some: PricedLine[]) => some.reduce((sum, { price, qty }) => sum + price * qty, 0);
  const coupon = coupons.find((known) => known.code === code);
  if (coupon && worthOf(lines) >= worth(coupon.from, market)) {
    rules.push(coupon);
    for (const line of lines)
      line.discount += ((line.price * line.qty - line.discount) * coupon.percent) / 100;
  }

  const all = [...lines, ...gifts].map((line) => ({ ...line, discount: rounded(line.discount) }));
  const subtotal = rounded(worthOf(all));
  const discount = rounded(all.reduce((sum, line) => sum + line.discount, 0));
  const total = rounded(subtotal - discount);
  return {
    lines: all,
    rules,
    subtotal,
    discount,
    total,
    tax: rounded(total - total / (1 + vat / 100)),
    withoutTax: (amount: number) => rounded(amount / (1 + vat / 100)),
    hasFreeDelivery: total >= freeDeliveryFrom,
    quantity: all.reduce((sum, { qty }) => sum + qty, 0),
  };
}
