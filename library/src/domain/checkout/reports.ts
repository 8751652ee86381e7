import { tagsOf } from '../analytics';
import type { CartLineItem, CartTotals } from '../basket/cart';
import { segmentOf } from '../basket/totals';
import type { Surroundings } from '../product/reports';

const TITLES = { 2: 'shipping info', 3: 'Payment Info' } as const;

const idOf = ({ sku, itemData }: CartLineItem) => `${tagsOf(itemData).id ?? sku}`;

/** For the customer-data service: how far the shopper has come with this cart. Codes come as it may know them. */
export const checkoutProgress = (
  step: keyof typeof TITLES,
  lines: CartLineItem[],
  totals: CartTotals,
  coupon: string,
  { language, currency, country }: Surroundings,
) => ({
  step_number: step,
  step_title: TITLES[step],
  voucher_code: coupon,
  product_list: lines.map((line) => ({ product_id: idOf(line), quantity: line.qty })),
  product_ids: lines.filter(({ price }) => price > 0).map(idOf),
  variant_ids: lines.map(({ sku }) => sku),
  total_quantity: totals.items_qty,
  total_price: Number((segmentOf(totals, 'grand_total') ?? 0).toFixed(2)),
  local_currency: currency,
  country,
  language,
  location: 'Secure Checkout Screen',
  cod_fee: segmentOf(totals, 'surcharge') ?? 0,
  subtotal: totals.subtotal_incl_tax,
  delivery_fee: totals.shipping_incl_tax,
  discount: totals.discount_amount,
});

/** For the analytics service: why the shopper was refused. */
export const CATEGORIES = {
  cart: 'Checkout Error',
  session: 'Payment Error',
  basket: 'Transaction Decline',
} as const;
