import { categoryIdOf } from '../analytics';
import { parseInput } from '../money';
import type { Product } from './products';

// The parameters of customer-data and personalisation events of the product page.

/** The market in the events. */
export interface EventMarket {
  language: string;
  currency?: string;
  country?: string;
}

/** The levels of a product's category path. */
export function levelsOf({ gtm_attributes }: Product) {
  const path = `${gtm_attributes?.category ?? ''}`;
  const [first = '', second = '', third = ''] = path.includes('/') ? path.split('/') : [];
  return { path, first, second, third };
}

function described(product: Product, { language, currency, country }: EventMarket) {
  const { brand, name } = product.gtm_attributes ?? {};
  const { path, first, second, third } = levelsOf(product);
  return {
    brand,
    language,
    product_id: `${product.sku}`,
    title: name,
    category_1: first,
    category_2: second,
    category_3: third,
    categories_path: path.replace('/', '>'), // only the first slash
    local_currency: currency,
    country,
    location: 'Product Detail Screen',
  };
}

export const describeProductView = (
  product: Product & { original_price: number; final_price: number },
  market: EventMarket,
) => ({
  ...described(product, market),
  original_price: product.original_price,
  price: product.final_price,
  category_id: categoryIdOf(product),
});

/** The price in the events. */
export const taggedPrice = ({ gtm_attributes }: Product) => parseInput(gtm_attributes?.price ?? 0);

export const describeBasketAddition = (product: Product, quantity: number, surroundings: EventMarket) => ({
  ...described(product, surroundings),
  action: 'add',
  variant_id: product.gtm_attributes?.variant,
  price: taggedPrice(product),
  total_quantity: quantity,
  total_price: taggedPrice(product) * quantity,
  page_type: 'Product Detail',
  domain: '',
});

/** For the personalisation service. */
export const describePersonalisedAddition = (product: Product, quantity: number, currency?: string) => ({
  dyType: 'add-to-cart-v1',
  value: taggedPrice(product) * quantity,
  currency,
  productId: product.gtm_attributes?.variant,
  quantity,
  cart: [{ productId: product.sku, itemPrice: taggedPrice(product), quantity }],
});
