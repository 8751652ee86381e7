import { products } from '.';
import { goesByExpress, isDiscontinued, staysInCity } from './saleRules';
import type { Product } from './types';

/** A product without any special rule. */
const isPlain = ({ stock, saleLimit, variants, promotion, prices }: Product) =>
  stock > 20 && !saleLimit && !variants.length && !promotion && prices.are.final === prices.are.price;

const first = (matches: (product: Product) => boolean) => products.find(matches)!;
const offered = (slug: string) =>
  first(({ promotion, stock, saleLimit }) => promotion?.slug === slug && stock > 20 && !saleLimit);

/** A product for each state that a product page or a basket can show, for tests and for trying the app. */
export const showcase = {
  plain: first((product) => isPlain(product) && goesByExpress(product)),
  reduced: first(
    ({ prices: { are }, stock, promotion }) => are.final < are.price && stock > 20 && !promotion,
  ),
  /** Its amounts have a thousands separator. */
  expensive: first(({ prices, stock }) => prices.are.final > 1000 && stock > 5),
  shades: first(({ variants, stock }) => variants.length > 9 && !!variants[0].swatch && stock > 20),
  /** Each of its colours is a picture. */
  palettes: first(
    ({ variants, stock, look }) => look.shape === 'palette' && variants.length > 1 && stock > 20,
  ),
  sizes: first(({ variants, stock }) => variants[0]?.attribute === 'size' && stock > 20),
  limited: first(
    ({ saleLimit, stock, variants, promotion }) =>
      saleLimit > 1 && stock > 20 && !variants.length && !promotion,
  ),
  /** The limit applies to all its colours together. */
  limitedShades: first(
    ({ saleLimit, stock, variants }) => saleLimit > 1 && stock > 20 && variants.length > 1,
  ),
  lastFew: first(
    ({ stock, variants, saleLimit }) => stock > 1 && stock < 4 && !variants.length && !saleLimit,
  ),
  soldOut: first(({ stock, variants }) => !stock && !variants.length),
  discontinued: first((product) => isDiscontinued(product) && product.stock > 0),
  oneCity: first((product) => staysInCity(product) && product.stock > 20 && !product.saleLimit),
  withGift: offered('scented-gift'),
  /** Its gift needs a coupon. */
  withCouponGift: offered('glow-gift'),
  buyTwoGetOne: offered('buy-2-get-1-free'),
  pair: offered('hair-duo'),
  unreviewed: first(({ rating, stock, variants }) => !rating.count && stock > 20 && !variants.length),
  reviewedOnce: first(({ rating, stock, variants }) => rating.count === 1 && stock > 20 && !variants.length),
  /** Has 23 reviews: three pages. */
  reviewed: first(({ rating, stock, variants }) => rating.count === 23 && stock > 20 && !variants.length),
  /** Its SKU has a short form, too. */
  imported: first(({ sku }) => sku.includes('QZ')),
};
