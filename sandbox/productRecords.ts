import { MARKET_CONFIG } from 'brisalde/domain/markets';
import { productBySku, type Product, type Variant } from './catalogue';
import { terms } from './markets';
import { productCard } from './records';
import type { Shopfront } from './visit';

const deliveryTexts = {
  sameDay: [
    { en: 'Same-day delivery', ar: 'التوصيل في نفس اليوم' },
    { en: 'when you order before 2 pm', ar: 'عند الطلب قبل الساعة 2 ظهراً' },
  ],
  home: [
    { en: 'Home delivery', ar: 'التوصيل للمنزل' },
    { en: 'Within 1 to 3 days', ar: 'خلال يوم إلى 3 أيام' },
  ],
  collect: [
    { en: 'Click & collect', ar: 'اطلب واستلم من المتجر' },
    { en: 'Ready in 2 hours', ar: 'جاهز خلال ساعتين' },
  ],
};

const parentOf = ({ sku, variants }: Product) => variants[0]?.sku ?? sku;

const colourOf = ({ label, swatch }: Variant, language: Shopfront['language']) => ({
  key: 'color',
  value: label[language],
  swatch,
  type: 1,
});

/** The whole record, as the product page and the lines of a cart read it. */
export function productRecord(product: Product, front: Shopfront) {
  const { market, language, origin } = front;
  const { labels, ...card } = productCard(product, front);
  const { features } = terms[market];
  const [title, subtitle] = deliveryTexts.home.map((text) => text[language]);
  const [collectTitle, collectSubtitle] = deliveryTexts.collect.map((text) => text[language]);
  const [sameDay, sameDayUntil] = deliveryTexts.sameDay.map((text) => text[language]);
  const parent = parentOf(product);
  const variant = product.variants.find(({ sku }) => sku === product.sku);
  const gift = product.promotion?.kind === 'gift' ? productBySku(product.promotion.gift) : undefined;
  const here = product.stock > 0;
  return {
    ...card,
    parent_sku: parent,
    labels: [{ context: 'listing', labels }],
    brand_logo: origin + product.brand.logo,
    link: `${origin}/${language}/product/${product.slug}`,
    attributes: [
      { key: 'brand', value: product.brand.name[language] },
      { key: 'description', value: product.description[language] },
      { key: 'how_to_use', value: product.howToUse[language] },
      { key: 'ingredients', value: product.ingredients },
      { key: 'hazards_and_cautions', value: product.cautions[language] },
      { key: 'size', value: product.size[language] },
      ...(variant?.attribute === 'color' ? [colourOf(variant, language)] : []),
      { key: 'is_buyable', value: '1' },
      { key: 'same_day_delivery', value: features.sdd && here ? '1' : '0' },
      { key: 'express_delivery', value: features.ed && here ? '1' : '0' },
    ],
    configurable_values: variant
      ? [{ attribute_code: `attr_${variant.attribute}_label`, value: variant.label[language] }]
      : [],
    media: ['detail', 'teaser'].map((context) => ({ context, media: { images: card.images } })),
    flags: {
      same_day_delivery: { status: features.sdd && here ? 1 : 0, text: sameDay, sub_text: sameDayUntil },
    },
    delivery_options: {
      home_delivery: { status: here, title, subtitle, standard_title: title, standard_subtitle: subtitle },
      click_and_collect: { status: here, title: collectTitle, subtitle: collectSubtitle },
    },
    gtm_attributes: {
      id: product.sku,
      name: product.title.en,
      brand: product.brand.name.en,
      category: product.categories.map(({ name }) => name.en).join('/'),
      variant: variant?.label.en ?? '',
      price: card.final_price,
    },
    categorisations: [product.categories.map(({ id, name }) => ({ id, label: name[language] }))],
    ...(gift && {
      free_gift_promotion: {
        free_sku_code: gift.sku,
        free_sku_title: gift.title[language],
        sku_image: origin + gift.images[0],
        promo_title: product.promotion?.label[language],
        coupon: '',
      },
    }),
  };
}

/** The product with each of its colours or sizes, which are whole records of their own. */
export function productDetail(product: Product, front: Shopfront) {
  const { original_price, final_price, ...record } = productRecord(product, front);
  const { currencyDecimal } = MARKET_CONFIG[front.market];
  // This one service writes amounts as texts, with commas between thousands.
  const written = (amount: number) =>
    amount.toLocaleString('en', {
      minimumFractionDigits: currencyDecimal,
      maximumFractionDigits: currencyDecimal,
    });
  return {
    ...record,
    original_price: written(original_price),
    final_price: written(final_price),
    grouping_attribute_with_swatch: product.variants.some(({ swatch }) => swatch) ? 1 : 0,
    grouped_variants: product.variants.flatMap(({ sku }) => {
      const sold = productBySku(sku);
      return sold ? [productRecord(sold, front)] : [];
    }),
  };
}
