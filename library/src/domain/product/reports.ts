import { categoryIdOf } from '../analytics';
import { parseInput } from '../money';
import type { Product } from './products';

// What the customer-data and the personalisation service are told of the product page.

/** The market as these services know it. */
export interface Surroundings {
  language: string;
  currency?: string;
  country?: string;
}

function described(product: Product, { language, currency, country }: Surroundings) {
  const { brand, name, category = '' } = product.gtm_attributes ?? {};
  const path = `${category}`;
  const levels = path.includes('/') ? path.split('/') : [];
  return {
    brand,
    language,
    product_id: `${product.sku}`,
    title: name,
    category_1: levels[0] ?? '',
    category_2: levels[1] ?? '',
    category_3: levels[2] ?? '',
    categories_path: path.replace('/', '>'),
    local_currency: currency,
    country,
    location: 'Product Detail Screen',
  };
}

export const viewedProduct = (
  product: Product & { original_price: number; final_price: number },
  surroundings: Surroundings,
) => ({
  ...described(product, surroundings),
  original_price: product.original_price,
  price: product.final_price,
  category_id: categoryIdOf(product),
});

const unitPrice = ({ gtm_attributes }: Product) => parseInput(gtm_attributes?.price ?? 0);

export const addedToBasket = (product: Product, quantity: number, surroundings: Surroundings) => ({
  ...described(product, surroundings),
  action: 'add',
  variant_id: product.gtm_attributes?.variant,
  price: unitPrice(product),
  total_quantity: quantity,
  total_price: unitPrice(product) * quantity,
  page_type: 'Product Detail',
  domain: '',
});

/** The same for the personalisation service. */
export const personalisedAdd = (product: Product, quantity: number, currency?: string) => ({
  dyType: 'add-to-cart-v1',
  value: unitPrice(product) * quantity,
  currency,
  productId: product.gtm_attributes?.variant,
  quantity,
  cart: [{ productId: product.sku, itemPrice: unitPrice(product), quantity }],
});
