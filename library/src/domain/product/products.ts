import { numberOrText, entries, list, needed, numeric, record, text, type RecordOf } from '../read';

/** The fields of products in listings, search, product pages and carts. Each source lacks some of them. */
export const productFields = {
  sku: text,
  id: numberOrText,
  /** The path of its page in the web shop. */
  path: text,
  title: text,
  price: numeric,
  final_price: numeric,
  stock: numeric,
  max_sale_qty: numeric,
  /** The analytics tags `id`, `name`, `brand`, `category`, `variant` and `price`. */
  gtm_attributes: entries(numberOrText),
  /** The same in search results, as `gtm-main-sku`, `gtm-name` and so on. */
  gtm: entries(numberOrText),
  attributes: list(record({ key: needed(text), value: needed(text) })),
  /** Category paths, each from the top level down. */
  categorisations: list(list(record({ label: needed(text), id: needed(numberOrText) }))),
};
export type Product = RecordOf<typeof productFields>;
export type ProductTags = NonNullable<Product['gtm_attributes']>;

/** The values that distinguish a variant from the others, such as its colour. Products in lists lack them. */
export const configurableValues = list(record({ attribute_code: needed(text), value: numberOrText }));

/** Sorts promotions without a link before those with one. */
export const sortPromotions = <Promotion extends { deeplink?: string }>(promotions: Promotion[]) =>
  [...promotions].sort((one, other) => Number(!!one.deeplink) - Number(!!other.deeplink));

/** Units of a product in a basket or an order. */
export interface SoldLine {
  sku: string;
  qty: number;
  price: number;
  itemData: Product;
}
