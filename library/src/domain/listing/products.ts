import { productListPathOf } from '../links/links';
import type { Product } from '../product/products';
import {
  numberOrText,
  entries,
  flag,
  list,
  needed,
  number,
  or,
  raw,
  record,
  text,
  type Reader,
} from '../read';

export interface Offer {
  id?: string | number;
  text: string;
  /** The path of the offer's product list. */
  deeplink?: string;
}

/** A product of a list, from the listing service or the search index. */
export interface ListedProduct extends Product {
  sku: string;
  title: string;
  final_price: number;
  /** Equals the final price when there is no reduction. */
  original_price: number;
  /** In percent. Only for products of the search index. */
  saving: number;
  image: string;
  /** Shown over the picture: a text, an image or both. */
  labels: { text: string; image: string }[];
  offers: Offer[];
  isNew: boolean;
  isAvailable: boolean;
  /** Has shades or sizes: in lists its button opens the product page. */
  hasVariants: boolean;
  isExpress: boolean;
  /** Found by the search index, not listed by the listing service. */
  isFromIndex?: boolean;
  rating: number;
  reviews: number;
}

const pictures = list(record({ url: needed(text) }));
/** The URL of the first picture, from a list or from a record that contains one. */
const picture: Reader<string> = (input) =>
  (pictures(input) ?? record({ images: pictures })(input)?.images)?.[0]?.url;

export const offers = list(record({ id: numberOrText, text: needed(text), deeplink: text }));
/** The search index can return offers without a link. */
const indexOffers: Reader<Offer[]> = (input) =>
  offers(input)?.map((offer) =>
    offer.id ? { deeplink: productListPathOf('promotion', offer.id), ...offer } : offer,
  );

const labelImage = record({ url: text, title: text });
/** The listing service returns a label's picture as a URL, the search index as a record. */
export const label: Reader<ListedProduct['labels'][number]> = (input) => {
  const given = record({ text, image: raw })(input);
  const image = labelImage(given?.image);
  const read = { text: given?.text || image?.title || '', image: text(given?.image) ?? image?.url ?? '' };
  return read.text || read.image ? read : undefined;
};

/**
 * What a reduction saves, in percent; halves round up. Rounding to six decimals first removes floating-point errors:
 * otherwise 7.5 could be calculated as 7.4999… and be rounded down.
 */
const savingOf = (before: number, now: number) =>
  before > now ? Math.round(Number(((100 * (before - now)) / before).toFixed(6))) : 0;

const isOne = (input: unknown) => `${numberOrText(input)}` === '1';

/**
 * Reads products of the listing service or of a search index. Both can send the same fields with different contents, so
 * `source` decides which fields are used. Products without a title or a price are left out.
 */
export function listedProducts(language: 'en' | 'ar', source: 'service' | 'index') {
  /** The bilingual search index has a value for each language in many fields. */
  const inLanguage =
    <Value>(reader: Reader<Value>): Reader<Value> =>
    (input) =>
      reader(input) ?? reader(entries(raw)(input)?.[language]);

  const read = record({
    sku: needed(text),
    id: numberOrText,
    path: inLanguage(text),
    title: needed(inLanguage(text)),
    final_price: needed(inLanguage(number)),
    original_price: inLanguage(number),
    stock: numberOrText,
    in_stock: flag,
    max_sale_qty: numberOrText,
    is_new: inLanguage(numberOrText),
    image: text,
    images: picture,
    medias: picture,
    media: picture,
    promo: inLanguage(offers),
    promotions: inLanguage(indexOffers),
    labels: inLanguage(list(label)),
    product_labels: inLanguage(list(label)),
    variant: list(raw),
    attr_express_delivery: list(numberOrText),
    attr_bv_average_overall_rating: inLanguage(number),
    attr_bv_total_review_count: inLanguage(number),
    gtm: entries(numberOrText),
    gtm_attributes: entries(numberOrText),
  });

  return or(
    list((input): ListedProduct | undefined => {
      const product = read(input);
      if (!product) return undefined;
      const { sku, id, path, title, final_price, original_price, stock } = product;
      const { max_sale_qty, variant, gtm, gtm_attributes } = product;
      const kind = gtm_attributes?.dimentions2;
      const before = original_price || final_price;
      const { image, labels, offers, ...own } =
        source === 'index'
          ? {
              image: product.media,
              labels: product.product_labels,
              offers: product.promotions,
              isAvailable: Number(stock ?? 1) > 0,
              saving: savingOf(before, final_price),
              isFromIndex: true,
            }
          : {
              image: product.image ?? product.medias ?? product.images,
              labels: product.labels,
              offers: product.promo,
              isAvailable: !!product.in_stock,
              saving: 0,
            };
      return {
        ...own,
        sku,
        id,
        path,
        title,
        final_price,
        original_price: before,
        stock,
        max_sale_qty,
        gtm,
        gtm_attributes,
        image: image ?? '',
        labels: labels ?? [],
        offers: offers ?? [],
        isNew: isOne(product.is_new),
        hasVariants: kind ? kind === 'configurable' : !!variant?.length,
        isExpress: isOne(product.attr_express_delivery?.[0]),
        rating: product.attr_bv_average_overall_rating ?? 0,
        reviews: product.attr_bv_total_review_count ?? 0,
      };
    }),
    [],
  );
}
