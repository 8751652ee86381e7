import type { MarketConfig } from '../markets';
import { parseInput } from '../money';
import { methodsIn, type ProductDelivery } from '../product/delivery';
import type { CartLineItem, CartPromotionLabels, CartTotals } from './cart';

type LineWithQuantity = Pick<CartLineItem, 'qty' | 'itemData'>;
type LineWithId = Pick<CartLineItem, 'item_id'>;

/** The highest quantity in a menu, unless the line already has more. */
const MAX_MENU_QUANTITY = 10;

/** The limits of a product. Unknown stock is no limit. */
const limitsOf = ({ stock = Infinity, max_sale_qty = 0, parentInfo }: CartLineItem['itemData']) => ({
  stock: parseInput(stock),
  own: parseInput(max_sale_qty),
  ofParent: parseInput(parentInfo?.max_sale_qty ?? 0),
});

/** The purchase limit of a line. */
export function lineLimit({ itemData }: Pick<LineWithQuantity, 'itemData'>) {
  const { stock, own, ofParent } = limitsOf(itemData);
  if (ofParent > 0 && ofParent <= stock) return ofParent;
  return own > 0 ? own : stock;
}

/** The highest quantity that the shop can deliver. */
function stockCap({ itemData }: LineWithQuantity) {
  const { stock, own } = limitsOf(itemData);
  return own > 0 ? Math.min(own, stock) : stock;
}

export const isSoldOut = ({ itemData }: LineWithQuantity) => limitsOf(itemData).stock === 0;

/**
 * Whether a line exceeds its limits, which disables the checkout. A free gift never does: the shop adds it, and the shopper
 * can't remove it.
 */
export const isTooMuch = (line: LineWithQuantity & Pick<CartLineItem, 'price'>) =>
  line.price !== 0 && (line.qty > lineLimit(line) || line.qty > stockCap(line));

/** Whether to show that the purchase limit is reached. */
export function isLimitReached(line: LineWithQuantity) {
  const { stock, own } = limitsOf(line.itemData);
  const limit = lineLimit(line);
  return line.qty === limit || line.qty === stock || (line.qty > limit && own > 0);
}

const upTo = (most: number) => Array.from({ length: most }, (_, index) => index + 1);

/** The quantities in a line's menu. */
export function quantitiesOf(line: LineWithQuantity) {
  if (line.qty > MAX_MENU_QUANTITY) return upTo(line.qty);
  return upTo(
    [lineLimit(line), stockCap(line)].find((most) => most < MAX_MENU_QUANTITY) ?? MAX_MENU_QUANTITY,
  );
}

/** The quantities on an iPhone's wheel, which goes up to the product's own limit. */
export function wheelQuantitiesOf({ qty, itemData }: LineWithQuantity) {
  const { stock, own } = limitsOf(itemData);
  return upTo(own > 0 && own < stock ? own : Math.min(stock, Math.max(qty, MAX_MENU_QUANTITY)));
}

/** The name of the chosen colour. */
export function colourNameOf({
  configurable_values = [],
  attributes = [],
}: Pick<CartLineItem['itemData'], 'configurable_values' | 'attributes'>) {
  const chosen = configurable_values.find(({ attribute_code }) => attribute_code === 'attr_color_label');
  return configurable_values.length ? chosen?.value : attributes.find(({ key }) => key === 'color')?.value;
}

const totalOf = ({ item_id }: LineWithId, totals?: CartTotals) =>
  totals?.items.find((entry) => entry.item_id === item_id);

/** A free gift is a line with a discount of its whole price. */
export function isFreeGift(line: LineWithId, totals?: CartTotals) {
  const { discount_amount = 0, price_incl_tax = 0, qty = 0 } = totalOf(line, totals) ?? {};
  return discount_amount > 0 && Math.abs(discount_amount - price_incl_tax * qty) < 0.0005;
}

/** Whether the staff card in use does not apply to a line. */
export const isStaffCardRefused = (line: LineWithId, totals?: CartTotals) =>
  totalOf(line, totals)?.extension_attributes?.plr_card_applicable === false;

/** The offer shown with a line: how to get it, or that it applies. Null if there is none, undefined until it is known. */
export function promotionOf(
  { itemData }: Pick<LineWithQuantity, 'itemData'>,
  promotions?: CartPromotionLabels,
) {
  const known = promotions?.products_labels[itemData.sku ?? ''];
  if (!known) return undefined;
  const { label, link } = Object.values(known.labels ?? {}).at(-1) ?? {};
  return label ? { label, link } : null;
}

/**
 * The product's own promotion. Its text keeps space free until the offer of the line is known. Undefined if the line already has
 * a discount.
 */
export function expectedOffer(line: LineWithId & Pick<LineWithQuantity, 'itemData'>, totals?: CartTotals) {
  if (totalOf(line, totals)?.discount_amount) return undefined;
  return line.itemData.promotions?.find(({ text }) => text)?.text;
}

/** The delivery methods of a line; undefined until they are known. */
export function deliveryOf(
  { sku, itemData }: Pick<CartLineItem, 'sku' | 'itemData'>,
  answer: ProductDelivery[] | undefined,
  features: MarketConfig['features'],
) {
  const own = answer?.findLast(({ product_sku }) => [sku, itemData.parent_sku].includes(product_sku));
  return own && methodsIn(features, own.applicable_shipping_methods);
}
