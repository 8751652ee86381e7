import type { Language, Product, Text } from '../catalogue';
import { shades } from '../catalogue/shades';
import { canDeliver } from '../delivery/methods';
import { productCard, tagsOf } from '../records';
import type { Shopfront } from '../visit';
import { deliveryMethods, facets } from './facets';
import type { Fields } from './filters';

/** The path of a category in the index: "Make-up > Face". */
export const pathOf = (names: string[]) => names.join(' > ');

const all: Text = { en: 'All', ar: 'جميع' };
const hairCare: Text = { en: 'Hair Care', ar: 'العناية بالشعر' };

/**
 * The departments of a product (lvl0) and the paths of its categories. Hair tools and colours are in the department "Hair",
 * which has no categories. Other hair products are in "Hair Care".
 */
function categoriesOf({ categories }: Product, language: Language) {
  const [department, group] = categories;
  const isHair = department.slug === 'shop-hair';
  const isCare = isHair && !['brushes', 'colour'].includes(group.slug);
  const names = categories.map(({ name }) => name[language]);
  if (isCare) names[0] = hairCare[language];
  const paths = isHair && !isCare ? [] : names.slice(1).map((_, level) => pathOf(names.slice(0, level + 2)));
  return {
    lvl0: [all[language], names[0]],
    ...Object.fromEntries(paths.map((path, level) => [`lvl${level + 1}`, path])),
  };
}

/** The colour code of each colour family. The index has it after the name: "Pink,#c72a6b". */
const codes = new Map(
  Object.values(shades)
    .flat()
    .map(({ family, swatch }) => [family.en, swatch]),
);

/** A product as a record of a single-language index. */
export function hitOf(product: Product, front: Shopfront): Fields {
  const { market, language } = front;
  const { sku, stock, saleLimit, labels, promotion, variants, rating } = product;
  const {
    id,
    path,
    title,
    original_price,
    final_price,
    images,
    promotions,
    labels: seals,
  } = productCard(product, front);
  const tags = tagsOf(product, front);
  return {
    objectID: sku,
    sku,
    id,
    path,
    title,
    original_price,
    final_price,
    stock,
    max_sale_qty: saleLimit,
    is_new: Number(labels.includes('new')),
    media: images,
    product_labels: seals,
    promotions,
    promotion_nid: promotion ? [promotion.id] : [],
    variant: variants.filter(({ attribute }) => attribute === 'color').map((variant) => variant.sku),
    field_category: categoriesOf(product, language),
    ...Object.fromEntries(
      facets.flatMap(({ attribute, valuesOf }) => {
        const values = valuesOf?.(product, market);
        if (!values) return [];
        const said = values.map((value) => value[language]);
        const painted = values.map((value) => `${value[language]},${codes.get(value.en)}`);
        return [[attribute, attribute === 'attr_color_family' ? { label: painted, value: said } : said]];
      }),
    ),
    attr_bv_average_overall_rating: rating.average,
    attr_bv_total_review_count: rating.count,
    attr_express_delivery: [
      canDeliver(product, market, deliveryMethods.express_day_delivery_available) ? '1' : '0',
    ],
    gtm: {
      'gtm-main-sku': tags.id,
      'gtm-name': tags.name,
      'gtm-brand': tags.brand,
      'gtm-category': tags.category,
      'gtm-variant': tags.variant,
      'gtm-price': tags.price,
    },
  };
}

/** The fields that an index of both languages holds once. */
const shared = [
  'objectID',
  'sku',
  'id',
  'stock',
  'max_sale_qty',
  'media',
  'promotion_nid',
  'variant',
  'attr_bv_total_review_count',
  'attr_express_delivery',
  'gtm',
];

/** The product as a record of an index of both languages: most fields in each language. */
export function bilingualHitOf(product: Product, front: Omit<Shopfront, 'language'>): Fields {
  const arabic = hitOf(product, { ...front, language: 'ar' });
  return Object.fromEntries(
    Object.entries(hitOf(product, { ...front, language: 'en' })).map(([field, value]) => [
      field,
      shared.includes(field) ? value : { en: value, ar: arabic[field] },
    ]),
  );
}
