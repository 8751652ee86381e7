import {
  addToWishlistEvent,
  brandOf,
  removeFromCartEvent,
  tagsOf,
  unitPrice,
  viewCartEvent,
} from '../analytics';
import { parseInput, type Amount } from '../money';
import type { Product } from '../product/products';
import { levelsOf, taggedPrice, type EventMarket } from '../product/reports';
import type { CartLineItem, CartTotals } from './cart';

// The properties of events about the basket. Staff card numbers are replaced before they get here.

const SCREEN = 'Basket';

type Described = Product & { original_price?: Amount };

const idOf = (product: Product) => `${tagsOf(product).id ?? ''}`;
const finalPrice = ({ final_price = 0 }: Product) => parseInput(final_price);

/** For the customer-data service: units were added or removed. */
export function describeCartUpdate(
  action: 'add' | 'remove',
  product: Described,
  quantity: number,
  { language, currency, country }: EventMarket,
) {
  const { path, first, second, third } = levelsOf(product);
  const { sku = '', title, original_price = '' } = product;
  return {
    action,
    brand: brandOf(product),
    language,
    product_id: idOf(product),
    variant_id: sku,
    title,
    category_1: first,
    category_2: second,
    category_3: third,
    categories_path: path,
    price: finalPrice(product),
    original_price: original_price && parseInput(original_price),
    total_quantity: quantity,
    total_price: finalPrice(product) * quantity,
    page_type: 'My Bag',
    local_currency: currency,
    country,
    location: 'Bag screen',
  };
}

/** For the analytics service, with the value of one unit. `index` is the position of the line. */
export function describeCartRemoval(product: Product, quantity: number, index: number, currency: string) {
  const { value, items } = removeFromCartEvent(product, 1, currency, index, SCREEN);
  return { quantity, currency, value, items: items.map((item) => ({ ...item, price: value, quantity })) };
}

/** For the personalisation service, with the other lines of the cart. */
export const describePersonalisedRemoval = (
  product: Product,
  quantity: number,
  rest: CartLineItem[],
  currency?: string,
) => ({
  dyType: 'remove-from-cart-v1',
  value: taggedPrice(product),
  currency,
  productId: idOf(product),
  quantity,
  cart: rest.flatMap(({ qty, itemData }) =>
    idOf(itemData) ? [{ productId: idOf(itemData), quantity: qty, itemPrice: taggedPrice(itemData) }] : [],
  ),
});

/** Replaces the variants and prices from the analytics tags by the products' own SKUs and prices. */
export const withOwnPrices = <Item extends object>(items: Item[], lines: CartLineItem[]) =>
  items.map((item, place) => {
    const { sku, itemData } = lines[place];
    return { ...item, item_variant: itemData.sku ?? sku, price: unitPrice(itemData) };
  });

/** For the analytics service. Undefined when a line is a free gift: the event is not sent then. */
export function describeCartView(
  lines: CartLineItem[],
  totals: CartTotals,
  coupon: string,
  currency: string,
) {
  const view = viewCartEvent(lines, currency, coupon, totals, SCREEN);
  return view && { ...view, items: withOwnPrices(view.items, lines) };
}

/** For the personalisation service: all lines. */
export const describeCartContents = (
  lines: CartLineItem[],
  amountText: (amount: Amount) => string,
  currency?: string,
) => ({
  dyType: 'sync-cart-v1',
  currency,
  cart: lines.map(({ sku, qty, size, itemData }) => ({
    productId: sku,
    quantity: qty,
    itemPrice: amountText(itemData.final_price ?? 0),
    size,
  })),
});

/** For the personalisation service: a line was moved to the favourites. */
export function describePersonalisedWish(product: Product, currency: string) {
  const { items, value } = addToWishlistEvent(product, currency, SCREEN);
  return { dyType: 'add-to-wishlist-v1', items, currency, value };
}

interface Checkout {
  lines: CartLineItem[];
  totals: CartTotals;
  /** Before delivery. */
  total: number;
  coupon: string;
  /** The delivery fee in the totals, if they have one. */
  deliveryFee?: number;
}

/** For the customer-data service: the checkout was opened. */
export function describeCheckoutStart(
  { lines, totals, total, coupon, deliveryFee }: Checkout,
  { language, currency, country }: EventMarket,
) {
  const products = lines.map(({ sku, qty, itemData }) => ({
    product_id: idOf(itemData) || sku,
    quantity: qty,
  }));
  return {
    step_number: 1,
    step_title: coupon ? 'Voucher Applied' : 'My Bag',
    product_list: products,
    product_ids: products.map(({ product_id }) => product_id),
    variant_ids: lines.map(({ sku }) => sku),
    voucher_code: coupon,
    total_quantity: totals.items_qty,
    total_price: total,
    language,
    local_currency: currency,
    country,
    location: 'Bag screen',
    cod_fee: '',
    subtotal: totals.subtotal_incl_tax,
    delivery_fee: deliveryFee,
    discount: totals.discount_amount,
  };
}
