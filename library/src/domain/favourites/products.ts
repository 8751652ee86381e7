import { detailsBy, productVariantOf, type ProductDetail, type ProductVariant } from '../product/detail';
import { numberOrText, flag, list, record, type Reader } from '../read';
import { isSameSku } from './skus';

const availability = record({ id: numberOrText, available: flag, in_stock: flag });

/** A product of the favourites service. Several shades of one have the same `id`. */
interface FavouriteProduct extends ProductDetail {
  id: number | string;
  /** The shop still sells it, though it may be out of stock. */
  isAvailable: boolean;
}

/**
 * The favourites service can leave out the stock: a shade is sold out only if the service says so. The first picture is
 * the one to show.
 */
const detail = detailsBy((fields) => {
  const [first] = fields.media;
  const { images = first?.url ? [{ url: first.url }] : [] } = first?.media ?? {};
  return { ...productVariantOf(fields), isInStock: fields.in_stock !== false, teaserImages: images };
});

const favouriteProduct: Reader<FavouriteProduct> = (input) => {
  const product = detail(input);
  const { id, available: isAvailable = false, in_stock = false } = availability(input) ?? {};
  const isInStock = in_stock && isAvailable;
  return product && { ...product, id: id ?? product.sku, isAvailable, isInStock };
};
export const favouriteProducts = list(favouriteProduct);

/** Of a product that the service no longer knows, only the SKU is left. */
const unknownProduct = (sku: string): FavouriteProduct => ({
  ...favouriteProduct({ sku, title: sku, final_price: 0 })!,
  title: '',
});

/** The products by the SKUs of their favourites. */
export const productsBySku = (skus: string[], products: FavouriteProduct[]) =>
  Object.fromEntries(
    skus.map((sku) => [sku, products.find((product) => isSameSku(product.sku, sku)) ?? unknownProduct(sku)]),
  );

export type KnownProducts = Partial<Record<string, FavouriteProduct>>;

export interface FavouriteRow {
  /** The SKU by which the favourite is stored; of several shades, that of the last one. */
  sku: string;
  /** The SKUs of all shades in this row. */
  skus: string[];
  product: FavouriteProduct;
}

/** One row for all shades of a product. A shade that is no longer sold has a row of its own. */
export function rowsOf(skus: string[], known: KnownProducts): FavouriteRow[] {
  const rows = new Map<FavouriteProduct['id'], FavouriteRow>();
  for (const sku of skus) {
    const product = known[sku];
    if (!product) continue;
    const key = product.isAvailable ? product.id : `${sku} alone`;
    const others = rows.get(key)?.skus ?? [];
    rows.set(key, { sku, skus: [...others, sku], product });
  }
  return [...rows.values()];
}

export type Choice = 'color' | 'size';
const CHOICES: Choice[] = ['color', 'size'];

export const variantValueOf = ({ attributes }: Pick<ProductVariant, 'attributes'>, choice: Choice) =>
  attributes.find(({ key }) => key === choice)?.value;

/** What the shopper has to choose before a product can go into the bag: colour or size, if its variants differ in them. */
export const choicesOf = ({ grouped_variants: variants }: Pick<ProductDetail, 'grouped_variants'>) =>
  CHOICES.filter((choice) => new Set(variants.map((variant) => variantValueOf(variant, choice))).size > 1);
