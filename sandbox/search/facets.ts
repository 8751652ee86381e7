import type { MarketCode } from 'brisalde/domain/markets';
import type { Product, Text } from '../catalogue';
import { canDeliver, methods } from '../delivery/methods';

interface Facet {
  /** The attribute of the search index. */
  attribute: string;
  /** The filter's name in the listing service; undefined if that service doesn't have this filter. */
  key?: string;
  label: Text;
  valuesOf?: (product: Product, market: MarketCode) => Text[];
}

/** Some values are the same in every language. */
const same = (value: string): Text => ({ en: value, ar: value });
const list = (text?: Text) => (text ? [text] : []);

const [, sameDay, express] = methods;
export const deliveryMethods = {
  same_day_delivery_available: sameDay,
  express_day_delivery_available: express,
};

/** The filters of lists, in the order of the filter page. */
export const facets: Facet[] = [
  { attribute: 'field_category', key: 'category_facet_plp', label: { en: 'Category', ar: 'الفئة' } },
  {
    attribute: 'attr_brand',
    key: 'attr_brand',
    label: { en: 'Brand', ar: 'العلامة التجارية' },
    // Links use the brand's own spelling in every language.
    valuesOf: ({ brand }) => [same(brand.name.en)],
  },
  {
    // A shop with several brands filters by this attribute on the pages of its departments.
    attribute: 'super_category',
    label: { en: 'Brand', ar: 'العلامة التجارية' },
    valuesOf: ({ brand }) => [same(brand.name.en)],
  },
  { attribute: 'final_price', key: 'skus_sku_reference_final_price', label: { en: 'Price', ar: 'السعر' } },
  {
    attribute: 'attr_bv_rating',
    key: 'attr_bv_rating',
    label: { en: 'Rating', ar: 'التقييم' },
    valuesOf: ({ rating }) => (rating.count ? [same(`rating_${Math.floor(rating.average)}`)] : []),
  },
  {
    attribute: 'attr_color_family',
    key: 'plp_color_family',
    label: { en: 'Colour', ar: 'اللون' },
    // Several shades may share a colour.
    valuesOf: ({ variants }) =>
      [...new Set(variants.flatMap(({ family }) => family?.en ?? []))].map(
        (colour) => variants.find(({ family }) => family?.en === colour)!.family!,
      ),
  },
  {
    attribute: 'attr_size',
    key: 'attr_size',
    label: { en: 'Size', ar: 'الحجم' },
    valuesOf: ({ variants, size }) =>
      variants[0]?.attribute === 'size' ? variants.map(({ label }) => label) : [size],
  },
  {
    attribute: 'attr_benefit',
    key: 'attr_benefit',
    label: { en: 'Benefit', ar: 'الفائدة' },
    valuesOf: ({ benefit }) => list(benefit),
  },
  {
    attribute: 'attr_scent',
    key: 'attr_scent',
    label: { en: 'Scent', ar: 'الرائحة' },
    valuesOf: ({ scent }) => list(scent),
  },
  {
    attribute: 'attr_delivery_ways',
    label: { en: 'Delivery', ar: 'التوصيل' },
    valuesOf: (product, market) =>
      Object.entries(deliveryMethods)
        .filter(([, method]) => canDeliver(product, market, method))
        .map(([way]) => same(way)),
  },
];

/** The width of the price ranges, in the market's currency. */
export const priceSteps: Record<MarketCode, number> = {
  are: 50,
  sau: 50,
  qat: 50,
  egy: 500,
  kwt: 5,
  bhr: 5,
};
