import type { Product, SoldLine } from './products';

/** The most units of a product in one basket, where the product sets no limit of its own. */
const SHOP_LIMIT = 10;

const whole = (value: unknown) => parseInt(String(value), 10);

/** The most units of a product that one basket may hold. */
export function mostUnits({ stock, max_sale_qty }: Product) {
  const left = whole(stock);
  const most = whole(max_sale_qty);
  return left > 0 && most >= 0 ? Math.min(left, most || SHOP_LIMIT) : 0;
}

/** Whether the basket holds as much of a product as it may. */
export function checkIfPurchaseLimitReached({ sku }: Product, lines: SoldLine[]) {
  const line = lines.find((candidate) => candidate.sku === sku);
  return !!line?.qty && line.qty >= mostUnits(line.itemData);
}
