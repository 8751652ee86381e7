import { checkoutStep, tagsOf } from '../analytics';
import type { CartLineItem, CartTotals } from '../basket/cart';
import { withOwnPrices } from '../basket/reports';
import { basketTotal, segmentOf } from '../basket/totals';
import type { EventMarket } from '../product/reports';

// The checkout's records for the analytics services. Staff card numbers are replaced before they get here.

const TITLES = { 2: 'shipping info', 3: 'Payment Info' } as const;

interface Checkout {
  lines: CartLineItem[];
  totals: CartTotals;
  coupon: string;
  isCollected: boolean;
}

const idOf = ({ sku, itemData }: CartLineItem) => `${tagsOf(itemData).id ?? sku}`;

/** The lines without free gifts. */
export const paidLinesOf = (lines: CartLineItem[]) => lines.filter(({ price }) => price > 0);

/** For the customer-data service: a step of the checkout. */
export const checkoutProgress = (
  step: keyof typeof TITLES,
  { lines, totals, coupon, isCollected }: Checkout,
  { language, currency, country }: EventMarket,
) => ({
  step_number: step,
  step_title: TITLES[step],
  voucher_code: coupon,
  product_list: lines.map((line) => ({ product_id: idOf(line), quantity: line.qty })),
  product_ids: paidLinesOf(lines).map(idOf),
  variant_ids: lines.map(({ sku }) => sku),
  total_quantity: totals.items_qty,
  // An order that is collected is reported without delivery and payment fees.
  total_price: Number(
    (isCollected ? basketTotal(totals) : (segmentOf(totals, 'grand_total') ?? 0)).toFixed(2),
  ),
  local_currency: currency,
  country,
  language,
  location: 'Secure Checkout Screen',
  cod_fee: segmentOf(totals, 'surcharge') ?? 0,
  subtotal: totals.subtotal_incl_tax,
  delivery_fee: totals.shipping_incl_tax,
  discount: totals.discount_amount,
});

export const deliveryKind = ({ isCollected }: Pick<Checkout, 'isCollected'>) =>
  isCollected ? 'Click and Collect' : 'Home Delivery';

/** For the analytics service: the shop has accepted the address. */
export function shippingInfo(checkout: Checkout, currency: string) {
  const lines = paidLinesOf(checkout.lines);
  const kind = deliveryKind(checkout);
  const step = checkoutStep(lines, currency, checkout.coupon, checkout.totals, {
    shipping_tier: kind,
    delivery_type: kind,
    screen_name: 'Single Page Checkout',
  });
  return step && { ...step, items: withOwnPrices(step.items, lines) };
}

/** For the analytics service: the category of each refusal, and its reason. Without a reason, the message is reported. */
export const REFUSALS = {
  cart: { category: 'Checkout Error', reason: 'Current customer does not have an active cart' },
  session: { category: 'Payment Error', reason: '401 Unauthorized' },
  basket: { category: 'Transaction Decline', reason: undefined },
} as const;
