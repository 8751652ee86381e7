import { detailsBy, sold, type ProductDetail, type ProductVariant } from '../product/detail';
import { amount, flag, list, record, type Reader } from '../read';
import { isSameSku } from './skus';

const availability = record({ id: amount, available: flag });

/** A product of the favourites service. Several shades of one have the same `id`. */
interface FavouriteProduct extends ProductDetail {
  id: number | string;
  /** The shop still sells it, though it may be out of stock. */
  isAvailable: boolean;
}

/** The favourites service need not count the stock, and its first picture is the one to show. */
const detail = detailsBy((fields) => {
  const [first] = fields.media;
  const { images = first?.url ? [{ url: first.url }] : [] } = first?.media ?? {};
  return { ...sold(fields), isInStock: fields.in_stock === true, teaserImages: images };
});

const favouriteProduct: Reader<FavouriteProduct> = (input) => {
  const product = detail(input);
  const { id, available } = availability(input) ?? {};
  return product && { ...product, id: id ?? product.sku, isAvailable: available === true };
};
export const favouriteProducts = list(favouriteProduct);

/** The products by the SKUs of their favourites; null for those that the service does not know. */
export const bySku = (skus: string[], products: FavouriteProduct[]) =>
  Object.fromEntries(
    skus.map((sku) => [sku, products.find((product) => isSameSku(product.sku, sku)) ?? null]),
  );

export type KnownProducts = Partial<Record<string, FavouriteProduct | null>>;

export interface FavouriteRow {
  /** The SKU by which the favourite is stored; of several shades, that of the last one. */
  sku: string;
  /** The SKUs of all shades that it stands for. */
  skus: string[];
  product: FavouriteProduct;
}

/** What the shopper sees: products that are still sold, one row for all shades of a product. */
export function rowsOf(skus: string[], known: KnownProducts): FavouriteRow[] {
  const rows = new Map<FavouriteProduct['id'], FavouriteRow>();
  for (const sku of skus) {
    const product = known[sku];
    if (!product?.isAvailable) continue;
    const others = rows.get(product.id)?.skus ?? [];
    rows.set(product.id, { sku, skus: [...others, sku], product });
  }
  return [...rows.values()];
}

/** The number of rows. Each favourite whose product is not known yet counts as one. */
export const rowCount = (skus: string[], known: KnownProducts) =>
  rowsOf(skus, known).length + skus.filter((sku) => known[sku] === undefined).length;

/** The first favourites, so many that `count` of them can be shown, as far as is known. */
export function firstSkus(skus: string[], known: KnownProducts, count: number) {
  let shown = 0;
  const end = skus.findIndex((sku) => {
    if (known[sku] === undefined || known[sku]?.isAvailable) shown += 1;
    return shown > count;
  });
  return end < 0 ? skus : skus.slice(0, end);
}

export type Choice = 'color' | 'size';
const CHOICES: Choice[] = ['color', 'size'];

export const valueOf = ({ attributes }: Pick<ProductVariant, 'attributes'>, choice: Choice) =>
  attributes.find(({ key }) => key === choice)?.value;

/** What the shopper has to choose before a product can go into the bag: that by which its variants differ. */
export const choicesOf = ({ grouped_variants: variants }: Pick<ProductDetail, 'grouped_variants'>) =>
  CHOICES.filter((choice) => new Set(variants.map((variant) => valueOf(variant, choice))).size > 1);
