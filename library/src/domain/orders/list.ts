import { isFoundIn } from '../texts';
import type { OrderRecord } from './order';
import { isUnder, type OrderLabel } from './status';

/** The known and the received orders, from new to old. A received order replaces its known record. */
export const withOrders = (known: OrderRecord[], received: OrderRecord[]) =>
  [...new Map([...known, ...received].map((order) => [order.entity_id, order])).values()].sort(
    (one, other) => other.entity_id - one.entity_id,
  );

/** The titles of products by their SKUs. */
export type ProductTitles = Partial<Record<string, string>>;

/** The title of an order in the list: that of its first product. */
export const titleOf = ({ items: [first] }: OrderRecord, titles: ProductTitles) =>
  titles[first?.sku] ?? first?.name ?? '';

/** The orders with this label whose number, title or SKUs contain the text. */
export const findOrders = (
  orders: OrderRecord[],
  titles: ProductTitles,
  search: string,
  label?: OrderLabel,
) =>
  orders.filter(
    (order) =>
      (!label || isUnder(label, order)) &&
      [order.increment_id, titleOf(order, titles), ...order.items.map(({ sku }) => sku)].some((text) =>
        isFoundIn(text, search),
      ),
  );
