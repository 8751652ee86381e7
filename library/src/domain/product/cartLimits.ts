import type { Product, SoldLine } from './products';

/** The maximum quantity of a product without its own limit. */
const SHOP_LIMIT = 10;

const whole = (value: unknown) => parseInt(String(value), 10);

/** The maximum quantity of a product in a basket. */
export function mostUnits({ stock, max_sale_qty }: Product) {
  const left = whole(stock);
  const most = whole(max_sale_qty);
  return left > 0 && most >= 0 ? Math.min(left, most || SHOP_LIMIT) : 0;
}

/** Whether the basket contains the maximum quantity of a product. */
export function checkIfPurchaseLimitReached({ sku }: Product, lines: SoldLine[]) {
  const line = lines.find((candidate) => candidate.sku === sku);
  return !!line?.qty && line.qty >= mostUnits(line.itemData);
}
