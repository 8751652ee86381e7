import type { ProductVariant } from './detail';
import type { SoldLine } from './products';

/** The most units that can be chosen at a time. */
const MOST_AT_ONCE = 10;

export interface Purchase {
  state: 'open' | 'limitReached' | 'soldOut' | 'notOrderable';
  /** The most units that can be chosen now. */
  most: number;
  /** The units that may still be put into the basket, at once or one after the other. */
  remaining: number;
}

/** How many units of a product lie in the basket. */
export const heldOf = (sku: string, lines: SoldLine[]) =>
  lines.filter((line) => line.sku === sku && line.itemData.sku).reduce((sum, { qty }) => sum + qty, 0);

/** Whether a product can be bought, and how much of it, with so many units in the basket already. */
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
  // Only a limit of the product's own counts what the basket holds.
  const remaining = max_sale_qty ? limit - held : limit;
  return remaining > 0
    ? { state: 'open', most: Math.min(remaining, MOST_AT_ONCE), remaining }
    : closed('limitReached');
}

/** Ways of delivery that the page offers: none for what is sold out. */
export const isOffered = (
  way: 'home_delivery' | 'click_and_collect',
  { isInStock, delivery_options }: Pick<ProductVariant, 'isInStock' | 'delivery_options'>,
) => isInStock && !!delivery_options[way]?.status;
