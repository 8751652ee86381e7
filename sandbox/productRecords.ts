import { MARKET_CONFIG } from 'brisalde/domain/markets';
import { optionOf, productBySku, type Product, type Text, type Variant } from './catalogue';
import { isDiscontinued, isFinalSale, isFlammable, isSupplement, staysInCity } from './catalogue/saleRules';
import { firstCity } from './delivery/areas';
import { canDeliver, methods } from './delivery/methods';
import { productCard, tagsOf } from './records';
import type { Shopfront } from './visit';

const texts = {
  collect: { en: 'Click & collect', ar: 'اطلب واستلم من المتجر' },
  collectTime: { en: 'Ready in 2 hours', ar: 'جاهز خلال ساعتين' },
  saving: { en: 'Save %1%', ar: 'وفر %1%' },
  finalSale: { en: 'This product cannot be returned', ar: 'لا يمكن إرجاع هذا المنتج' },
  finalSaleReason: {
    en: 'For reasons of hygiene we cannot take this product back once it has left our store.',
    ar: 'لأسباب صحية لا يمكننا استعادة هذا المنتج بعد خروجه من متجرنا.',
  },
  oneCity: { en: 'Delivered in %1 only', ar: 'التوصيل داخل %1 فقط' },
  storage: {
    en: 'Keep it closed, dry and out of the sun. Best within 12 months of opening – the date stands on the pack.',
    ar: 'يحفظ مغلقاً في مكان جاف بعيداً عن الشمس. يفضل استخدامه خلال 12 شهراً من فتحه – التاريخ على العبوة.',
  },
  notice: { en: 'By law on the pack', ar: 'تنبيه قانوني على العبوة' },
} satisfies Record<string, Text>;

const suitableFor: Record<string, Text> = {
  'shop-baby': { en: 'Babies and small children', ar: 'الرضع والأطفال الصغار' },
  'shop-men': { en: 'Men of every age', ar: 'الرجال من كل الأعمار' },
  'shop-wellness': { en: 'Adults', ar: 'البالغون' },
};
const everyone: Text = { en: 'Women and men of every age', ar: 'النساء والرجال من كل الأعمار' };

const supplement: Text[] = [
  { en: 'Take no more than 2&nbsp;a day.', ar: 'لا تتناول أكثر من 2&nbsp;في اليوم.' },
  { en: 'No substitute for a varied diet.', ar: 'لا يغني عن نظام غذائي متنوع.' },
];
const flammable: Text[] = [
  { en: 'Highly flammable.', ar: 'سريع الاشتعال.' },
  { en: 'Keep below 50&nbsp;°C and away from flames.', ar: 'يحفظ تحت 50&nbsp;درجة مئوية وبعيداً عن اللهب.' },
];

/** The content service sends some characters as HTML entities. */
const encoded = (text: string) =>
  text.replace(/&/g, '&amp;').replace(/[’–%]/g, (character) => `&#${character.charCodeAt(0)};`);

const parentOf = ({ sku, variants }: Product) => variants[0]?.sku ?? sku;

/** A palette has many colours: its swatch is a picture. */
const colourOf = (
  { label, swatch, images }: Variant,
  { look }: Product,
  { language, origin }: Shopfront,
) => ({
  key: 'color',
  value: label[language],
  ...(look.shape === 'palette' ? { swatch: origin + images.at(-1), type: 2 } : { swatch, type: 1 }),
});

function flagsOf(product: Product, { market, language }: Shopfront) {
  const [, sameDay] = methods;
  const notices = isSupplement(product) ? supplement : isFlammable(product) ? flammable : undefined;
  return {
    same_day_delivery: {
      status: canDeliver(product, market, sameDay) ? 1 : 0,
      text: sameDay.title[language],
      sub_text: sameDay.time[language],
    },
    non_refundable: {
      status: isFinalSale(product) ? 1 : 0,
      text: texts.finalSale[language],
      tooltip: texts.finalSaleReason[language],
    },
    ...(notices && {
      legal_notice: {
        enabled: 1,
        label: texts.notice[language],
        summary: `<ul>\r\n${notices.map((notice) => `<li>${notice[language]}</li>\r\n`).join('')}</ul>`,
      },
    }),
    ...(staysInCity(product) && {
      delivery_in_only_city: {
        text: texts.oneCity[language].replace('%1', firstCity(market).name[language]),
      },
    }),
  };
}

function attributesOf(product: Product, front: Shopfront) {
  const { market, language } = front;
  const { brand, categories, variants, sku } = product;
  const variant = variants.find((one) => one.sku === sku);
  const [, sameDay, express] = methods;
  return [
    { key: 'brand', value: brand.name[language] },
    {
      key: 'description',
      value: encoded(`${product.description[language]}\r\n\r\n${brand.about[language]}`),
    },
    { key: 'how_to_use', value: encoded(product.howToUse[language]) },
    { key: 'ingredients', value: encoded(product.ingredients) },
    { key: 'hazards_and_cautions', value: encoded(product.cautions[language]) },
    { key: 'important_info', value: encoded(texts.storage[language]) },
    { key: 'suitable_for', value: (suitableFor[categories[0].slug] ?? everyone)[language] },
    { key: 'size', value: product.size[language] },
    ...(variant?.attribute === 'color' ? [colourOf(variant, product, front)] : []),
    { key: 'is_buyable', value: isDiscontinued(product) ? '0' : '1' },
    { key: 'same_day_delivery', value: canDeliver(product, market, sameDay) ? '1' : '0' },
    { key: 'express_delivery', value: canDeliver(product, market, express) ? '1' : '0' },
  ];
}

/** The free gift of a product; an empty list for products without one. */
function giftOf({ promotion }: Product, { language, origin }: Shopfront) {
  const gift = promotion?.kind === 'gift' ? productBySku(promotion.gift) : undefined;
  if (promotion?.kind !== 'gift' || !gift?.stock) return [];
  return {
    free_sku_code: gift.sku,
    free_sku_title: gift.title[language],
    sku_image: origin + gift.images[0],
    promo_title: promotion.label[language],
    promo_code: promotion.slug,
    coupon: promotion.coupon ?? '',
  };
}

/** The whole record, as the product page and the lines of a cart need it. */
export function productRecord(product: Product, front: Shopfront) {
  const { language, origin } = front;
  const { labels, promotions, ...card } = productCard(product, front);
  const [home] = methods;
  const [title, subtitle] = [home.title[language], home.time[language]];
  const variant = product.variants.find(({ sku }) => sku === product.sku);
  const isInStock = product.stock > 0;
  const saving = Math.round((1 - card.final_price / card.original_price) * 100);
  return {
    ...card,
    promotions: [
      ...promotions,
      ...(saving >= 30 ? [{ text: texts.saving[language].replace('%1', `${saving}`) }] : []),
    ],
    parent_sku: parentOf(product),
    labels: [{ context: 'listing', labels }],
    brand_logo: `${origin}/pictures/files/brands/${product.brand.slug}/name.svg`,
    link: `${origin}/${language}/product/${product.slug}`,
    attributes: attributesOf(product, front),
    configurable_values: variant
      ? [
          { attribute_code: `attr_${variant.attribute}`, value: `${optionOf(variant)}` },
          { attribute_code: `attr_${variant.attribute}_label`, value: variant.label[language] },
        ]
      : [],
    media: ['detail', 'teaser'].map((context) => ({ context, media: { images: card.images } })),
    flags: flagsOf(product, front),
    delivery_options: {
      home_delivery: {
        status: isInStock,
        title,
        subtitle,
        standard_title: title,
        standard_subtitle: subtitle,
      },
      click_and_collect: {
        status: isInStock && !staysInCity(product),
        title: texts.collect[language],
        subtitle: texts.collectTime[language],
      },
    },
    gtm_attributes: tagsOf(product, front),
    categorisations: [product.categories.map(({ id, name }) => ({ id, label: name[language] }))],
    free_gift_promotion: giftOf(product, front),
  };
}

/** The product with each of its variants as whole records. */
export function productDetail(product: Product, front: Shopfront) {
  const { original_price, final_price, ...record } = productRecord(product, front);
  const { currencyDecimal } = MARKET_CONFIG[front.market];
  // In these records, amounts are strings with thousands separators.
  const written = (amount: number) =>
    amount.toLocaleString('en', {
      minimumFractionDigits: currencyDecimal,
      maximumFractionDigits: currencyDecimal,
    });
  return {
    ...record,
    original_price: written(original_price),
    final_price: written(final_price),
    variants: product.variants.map(({ sku }) => ({ sku })),
    grouping_attribute_with_swatch: product.variants.some(({ swatch }) => swatch) ? 1 : 0,
    grouped_variants: product.variants.flatMap(({ sku }) => {
      const sold = productBySku(sku);
      return sold ? [productRecord(sold, front)] : [];
    }),
  };
}
