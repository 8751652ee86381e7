import type { ProductVariant } from './detail';
import type { SoldLine } from './products';

/** The most units that can be chosen at a time. */
const MOST_AT_ONCE = 10;

export interface Purchase {
  state: 'open' | 'limitReached' | 'soldOut' | 'notOrderable';
  /** The most units that can be chosen now. */
  most: number;
  /** The most that the shopper may hold in all. */
  limit: number;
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
  const closed = (state: Purchase['state']) => ({ state, most: 1, limit });
  if (attributes.some(({ key, value }) => key === 'is_buyable' && value === '0'))
    return closed('notOrderable');
  if (!isInStock) return closed('soldOut');
  // Without a limit of its own, the product doesn't care what the basket holds.
  const left = max_sale_qty ? limit - held : limit;
  return left > 0 ? { state: 'open', most: Math.min(left, MOST_AT_ONCE), limit } : closed('limitReached');
}

/** Ways of delivery that the page offers: none for what is sold out. */
export const isOffered = (
  way: 'home_delivery' | 'click_and_collect',
  { isInStock, delivery_options }: Pick<ProductVariant, 'isInStock' | 'delivery_options'>,
) => isInStock && !!delivery_options[way]?.status;
