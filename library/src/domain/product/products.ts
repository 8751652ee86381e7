import type { Amount } from '../money';

/** What the analytics services know a product by. */
export type ProductTags = Partial<Record<'id' | 'name' | 'brand' | 'category' | 'variant' | 'price', Amount>>;

/** A product as listings, search, product pages and carts give it: each of them leaves something out. */
export interface Product {
  sku?: string;
  id?: number | string;
  /** The address of its page in the shop. */
  path?: string;
  title?: string;
  price?: Amount;
  final_price?: Amount;
  stock?: Amount;
  max_sale_qty?: Amount;
  gtm_attributes?: ProductTags;
  /** The same in search results, under names of their own. */
  gtm?: Partial<Record<`gtm-${'main-sku' | 'name' | 'brand' | 'category' | 'variant' | 'price'}`, Amount>>;
  attributes?: { key: string; value: string }[];
  /** Category paths, each from the top level down. */
  categorisations?: { label: string; id: number | string }[][];
}

/** Units of a product in a basket or an order. */
export interface SoldLine {
  sku: string;
  qty: number;
  price: number;
  itemData: Product;
}
