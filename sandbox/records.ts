import type { Category, Label, Product, Text } from './catalogue';
import type { Shopfront } from './visit';

// Product records in the formats of the back end's services.

const labelTexts: Record<Label, Text> = {
  new: { en: 'New Arrivals', ar: 'تشكيلات جديدة' },
  bestseller: { en: 'Bestseller', ar: 'الأكثر مبيعاً' },
  exclusive: { en: 'Only at Mirel', ar: 'حصرياً لدى ميريل' },
  online: { en: 'Online only', ar: 'على الإنترنت فقط' },
};

export const categoryLink = ({ id }: { id: string }) => `/rest/v1/category/${id}/product-list`;

/** Departments have a page of their own, and so have these categories. The others are lists of products. */
const WITH_PAGE = ['shop-makeup/eyes', 'shop-skincare/cleanse'];
export const hasPage = ({ parent, path }: Category) => !parent || WITH_PAGE.includes(path);
export const pageName = ({ path }: Category) => path.replaceAll('/', '-');
export const linkOf = (category: Category) =>
  hasPage(category) ? `/rest/v1/page/advanced?url=${pageName(category)}` : categoryLink(category);

export const promotionLink = ({ id }: { id: string }) => `/rest/v1/promotion/${id}/product-list`;
export const productLink = ({ sku }: { sku: string }) => `/rest/v1/product/${sku}`;

/** The fields of a tile in a carousel or list. */
export function productCard(product: Product, { market, language, origin }: Shopfront) {
  const { price, final } = product.prices[market];
  const images = product.images.map((path) => ({ url: origin + path }));
  const promotions = product.promotion
    ? [
        {
          id: product.promotion.id,
          text: product.promotion.label[language],
          deeplink: promotionLink(product.promotion),
        },
      ]
    : [];
  return {
    id: product.sku,
    sku: product.sku,
    path: `/${language}/${product.categories.at(-1)!.path}`,
    title: product.title[language],
    original_price: price,
    final_price: final,
    on_sale: `${final < price}`,
    in_stock: product.stock > 0,
    stock: product.stock,
    max_sale_qty: product.saleLimit,
    image_url: images[0].url,
    images,
    medias: { images },
    promotions,
    promo: promotions,
    labels: product.labels.map((label) => {
      const text = labelTexts[label][language];
      return { text, image: { url: `${origin}/pictures/files/labels/${label}.svg`, title: text } };
    }),
  };
}

/** The product's analytics tags, in English in all markets. */
export const tagsOf = (
  { sku, title, brand, categories, variants, prices }: Product,
  { market }: Pick<Shopfront, 'market'>,
) => ({
  id: sku,
  name: title.en,
  brand: brand.name.en,
  category: categories.map(({ name }) => name.en).join('/'),
  variant: variants.find((variant) => variant.sku === sku)?.label.en ?? '',
  price: prices[market].final,
});
