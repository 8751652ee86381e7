import { brands, categories, products, promotions } from '../catalogue';
import { collections } from '../catalogue/collections';
import { categoryLink, linkOf, productLink, promotionLink } from '../records';
import { isSimplePage } from './simplePages';

const places: Record<string, string> = {
  stores: '/stores',
  appointment: '/appointment',
  brands: '/rest/v1/shop-by-brand',
  shop: '/rest/v1/shop-department',
};

/** The link inside the app for a URL of the web shop ("/en/shop-hair/treat"). */
export function linkInApp(address: string) {
  const path = address
    .replace(/^https?:\/\/[^/]+/, '')
    .replace(/^\/?(en|ar)(\/|$)/, '')
    .replace(/[?#].*$/, '')
    .replace(/^\/|\/$/g, '');
  const [kind, slug = ''] = path.split('/');

  if (isSimplePage(path)) return `/rest/v1/page/simple?url=${path}`;
  const category = categories.find((one) => one.path === path);
  if (category) return linkOf(category);
  const collection = collections.find((one) => one.slug === path);
  if (collection) return categoryLink(collection);
  const product = kind === 'product' && products.find((one) => one.slug === slug || one.sku === slug);
  if (product) return productLink(product);
  const promotion = kind === 'promotion' && promotions.find((one) => one.slug === slug);
  if (promotion) return promotionLink(promotion);
  if (kind === 'brand' && brands.some((brand) => brand.slug === slug)) return `/en/brand/${slug}`;
  return places[path];
}
