import { products } from '.';
import type { Product, Text } from './types';

/** A collection from several departments; it is listed like a category. */
export interface Collection {
  id: string;
  slug: string;
  name: Text;
  products: Product[];
}

const best = (count: number, meritOf: (product: Product) => number) =>
  [...products].sort((a, b) => meritOf(b) - meritOf(a)).slice(0, count);

export const collections: Collection[] = [
  {
    id: '1201',
    slug: 'shop-all',
    name: { en: 'Everything we sell', ar: 'كل منتجاتنا' },
    products,
  },
  {
    id: '1202',
    slug: 'offers',
    name: { en: 'Up to 50% off', ar: 'خصم حتى 50%' },
    products: products.filter(({ prices: { are } }) => are.final < are.price),
  },
  {
    id: '1203',
    slug: 'most-loved',
    name: { en: 'The 60 most loved', ar: 'أكثر 60 منتجاً محبوباً' },
    products: best(60, ({ rating }) => rating.count),
  },
  {
    id: '1204',
    slug: 'little-treats',
    name: { en: '30 little treats', ar: '30 هدية صغيرة' },
    products: best(30, ({ prices }) => -prices.are.final),
  },
  {
    id: '1205',
    slug: 'eid-gifts',
    name: { en: 'Eid gift boxes', ar: 'صناديق هدايا العيد' },
    products: [],
  },
];
