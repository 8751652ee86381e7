import { shortSku } from 'brisalde/domain/favourites/skus';
import { makers } from './brands';
import { productsOfKind } from './make';
import { offers } from './promotions';
import { range } from './range';
import type { Brand, Category, Product, Promotion, Text, Variant } from './types';

export * from './campaigns';
export * from './stories';
export type * from './types';

export const brands = makers.map(({ brand }) => brand);
export const categories: Category[] = [];
export const products: Product[] = [];

function addCategory(slug: string, name: Text, parent?: Category) {
  const id = `${1001 + categories.length}`;
  const category: Category = {
    id,
    slug,
    name,
    parent: parent?.id,
    path: parent ? `${parent.path}/${slug}` : slug,
    picture: `/pictures/files/categories/${id}.svg`,
  };
  categories.push(category);
  return category;
}

for (const { slug, name, groups } of range) {
  const department = addCategory(slug, name);
  const made = new Map<Brand, number>();
  for (const group of groups) {
    const middle = addCategory(group.slug, group.name, department);
    for (const kind of group.kinds) {
      const itsCategories = [department, middle, addCategory(kind.slug, kind.name, middle)];
      products.push(...productsOfKind(kind, itsCategories, made));
    }
  }
}

export const departments = categories.filter(({ parent }) => !parent);

export function productsOf(categoryPath: string) {
  return products.filter(({ categories: way }) => way.some(({ path }) => path === categoryPath));
}

export const promotions = offers.map(({ within, promotion: offer }): Promotion => {
  const cheapest = (path: string) =>
    productsOf(path).reduce((best, next) => (next.prices.are.price < best.prices.are.price ? next : best));
  const promotion = offer.kind === 'gift' ? { ...offer, gift: cheapest(offer.gift).sku } : offer;
  for (const [index, product] of productsOf(within).entries()) if (index % 3) product.promotion = promotion;
  return promotion;
});

const bySku = new Map<string, Product>();

/** A product of a supplier whose SKUs begin with "01QZ". Some services know these products by a short form of the SKU. */
const imported = products.findLast(({ variants, stock }) => !variants.length && stock > 20)!;
bySku.set(imported.sku, imported); // The names of its pictures contain this SKU.
imported.sku = `01QZ${imported.sku}`;
bySku.set(shortSku(imported.sku), imported);

for (const product of products) {
  for (const { sku, title, label, attribute, swatch, prices, stock, images } of product.variants) {
    const size = attribute === 'size' ? label : product.size;
    const look = { ...product.look, tint: swatch ?? product.look.tint };
    bySku.set(sku, { ...product, sku, title, size, prices, stock, images, look });
  }
  bySku.set(product.sku, product);
}

/** The product with this SKU; for a variant's SKU, the product as that variant. */
export function productBySku(sku: string) {
  return bySku.get(sku);
}

const options = [...new Set(products.flatMap(({ variants }) => variants.map(({ label }) => label.en)))];

/** The back end's id of a variant's colour or size. */
export const optionOf = ({ label }: Variant) => 5001 + options.indexOf(label.en);

export function productsOfBrand(slug: string) {
  return products.filter(({ brand }) => brand.slug === slug);
}

export function productsOfPromotion(slug: string) {
  return products.filter(({ promotion }) => promotion?.slug === slug);
}

/**
 * Products that represent a category: those of popular brands first, and in different kinds of pack as far as
 * possible.
 */
export function featured(categoryPath: string, count: number) {
  const known = productsOf(categoryPath).sort(
    (a, b) => Number(b.brand.popular) - Number(a.brand.popular) || b.rating.count - a.rating.count,
  );
  const shapes = new Set<string>();
  const first = known.filter(({ look }) => !shapes.has(look.shape) && shapes.add(look.shape));
  return [...first, ...known.filter((product) => !first.includes(product))].slice(0, count);
}
