import { label, offers, type ListedProduct } from '../listing/products';
import {
  always,
  numberOrText,
  entries,
  flag,
  list,
  needed,
  number,
  oneOf,
  or,
  record,
  text,
  type Read,
  type Reader,
} from '../read';
import { configurableValues } from './products';

const isOn = or(flag, false);
const count: Reader<number> = (input) => {
  const units = Math.floor(number(input) ?? 0);
  return units > 0 ? units : undefined;
};

const picture = record({ url: needed(text) });
export type ProductPicture = Read<typeof picture>;
export const pictures = list(picture);

const media = list(record({ context: text, url: text, media: record({ images: or(pictures, []) }) }));

/** Labels are grouped by context. The app shows those for listings everywhere. */
const labels: Reader<ListedProduct['labels']> = (input) =>
  list(record({ context: text, labels: or(list(label), []) }))(input)?.find(
    ({ context }) => context === 'listing',
  )?.labels;

const deliveryOption = record({ status: isOn, title: text, subtitle: text });

const variantFields = {
  sku: needed(text),
  parent_sku: text,
  title: or(text, ''),
  final_price: needed(number),
  original_price: number,
  stock: or(count, 0),
  in_stock: flag,
  /** 0 when there is no limit. */
  max_sale_qty: or(count, 0),
  attributes: or(list(record({ key: needed(text), value: needed(text), swatch: text, type: number })), []),
  media: or(media, []),
  labels: or(labels, []),
  promotions: or(offers, []),
  flags: or(
    record({
      same_day_delivery: record({ status: isOn, text, sub_text: text }),
      legal_notice: record({ enabled: oneOf(1), label: text, summary: text }),
      non_refundable: record({ status: isOn, text, tooltip: text }),
      delivery_in_only_city: record({ text }),
    }),
    {},
  ),
  delivery_options: or(record({ home_delivery: deliveryOption, click_and_collect: deliveryOption }), {}),
};

const readVariant = record(variantFields);
type VariantFields = Read<typeof readVariant>;

/** What can be bought: a shade, or a product without shades. */
export function productVariantOf(fields: VariantFields) {
  const { media: groups, in_stock, original_price, ...rest } = fields;
  const imagesOf = (wanted: string) => groups.find(({ context }) => context === wanted)?.media?.images ?? [];
  const detail = imagesOf('detail');
  const teaser = imagesOf('teaser');
  return {
    ...rest,
    /** Equals the final price when there is no reduction. */
    original_price: original_price || rest.final_price,
    isInStock: rest.stock > 0 && !!in_stock,
    /** The pictures of the page. */
    teaserImages: detail.length && teaser.length ? teaser : detail,
    /** The pictures of the full-screen viewer. */
    detailImages: detail,
  };
}

export type ProductVariant = ReturnType<typeof productVariantOf>;

/** If there is no gift, the response has an empty array instead. */
const freeGift = record({
  free_sku_code: needed(text),
  free_sku_title: or(text, ''),
  promo_title: or(text, ''),
  sku_image: or(text, ''),
  /** The coupon that the gift needs, or an empty string. */
  coupon: or(text, ''),
});
export type FreeGiftPromotion = Read<typeof freeGift>;

const rest = record({
  title: needed(text),
  brand_logo: or(text, ''),
  link: or(text, ''),
  price: number,
  variants: or(list(record({ sku: needed(text) })), []),
  grouping_attribute_with_swatch: isOn,
  free_gift_promotion: freeGift,
  configurable_values: configurableValues,
  gtm_attributes: entries(numberOrText),
  categorisations: list(list(record({ label: or(text, ''), id: needed(numberOrText) }))),
});

export type ProductDetail = ProductVariant & Read<typeof rest> & { grouped_variants: ProductVariant[] };

/** Creates a reader for the products of a service. The argument converts the fields of the product and of each shade. */
export function detailsBy(convertFields: (fields: VariantFields) => ProductVariant): Reader<ProductDetail> {
  const variant: Reader<ProductVariant> = (input) => {
    const fields = readVariant(input);
    return fields && convertFields(fields);
  };
  const shades = always({ grouped_variants: or(list(variant), []) });
  return (input) => {
    const main = variant(input);
    const more = rest(input);
    return main && more && { ...main, ...more, ...shades(input) };
  };
}

/** The response for a product page. */
export const productDetail = detailsBy(productVariantOf);

/** The shade that is selected first; undefined for a product without shades. */
export function firstShade(product: ProductDetail): ProductVariant | undefined {
  const { sku, grouped_variants: shades, grouping_attribute_with_swatch: hasSwatches } = product;
  return hasSwatches && shades.length > 1
    ? (shades.find((shade) => shade.sku === sku) ?? product)
    : undefined;
}

/** A shade without pictures is shown with those of the product or shade before it. */
export const withPictures = (shade: ProductVariant, before: ProductVariant): ProductVariant =>
  shade.detailImages.length
    ? shade
    : { ...shade, teaserImages: before.teaserImages, detailImages: before.detailImages };

/** The product with the data of its list, shown until its page has loaded. */
export const previewOf = ({ offers, image, ...product }: ListedProduct) => ({
  ...product,
  promotions: offers,
  teaserImages: image ? [{ url: image }] : [],
});

/** The data for the animation of a card that flies into the bag. */
export const addedCard = ({ title, promotions }: ProductDetail, sold: ProductVariant) => ({
  title,
  offers: promotions,
  image: sold.teaserImages[0]?.url ?? '',
  final_price: sold.final_price,
  original_price: sold.original_price,
});
