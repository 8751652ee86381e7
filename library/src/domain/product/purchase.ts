import type { ProductVariant } from './detail';
import type { SoldLine } from './products';

/** The maximum quantity that can be selected at once. */
const MOST_AT_ONCE = 10;

export interface Purchase {
  state: 'open' | 'limitReached' | 'soldOut' | 'notOrderable';
  /** The maximum quantity that can be selected now. */
  most: number;
  /** The quantity that may still be added, also in several steps. */
  remaining: number;
}

/** The quantity of a product in the basket. */
export const heldOf = (sku: string, lines: SoldLine[]) =>
  lines.filter((line) => line.sku === sku && line.itemData.sku).reduce((sum, { qty }) => sum + qty, 0);

/** Whether a product can be bought, and how many units, with `held` units in the basket. */
export function purchaseOf(
  {
    attributes,
    isInStock,
    stock,
    max_sale_qty,
  }: Pick<ProductVariant, 'attributes' | 'isInStock' | 'stock' | 'max_sale_qty'>,
  held: number,
): Purchase {
  const limit = max_sale_qty ? Math.min(max_sale_qty, stock) : stock;
  const closed = (state: Purchase['state']) => ({ state, most: 1, remaining: 0 });
  if (attributes.some(({ key, value }) => key === 'is_buyable' && value === '0'))
    return closed('notOrderable');
  if (!isInStock) return closed('soldOut');
  // What the basket holds counts only against the product's own limit.
  const remaining = max_sale_qty ? limit - held : limit;
  return remaining > 0
    ? { state: 'open', most: Math.min(remaining, MOST_AT_ONCE), remaining }
    : closed('limitReached');
}

/** Whether a delivery option is offered. Sold-out products have none. */
export const isOffered = (
  deliveryOption: 'home_delivery' | 'click_and_collect',
  { isInStock, delivery_options }: Pick<ProductVariant, 'isInStock' | 'delivery_options'>,
) => isInStock && !!delivery_options[deliveryOption]?.status;
