import type { Product } from './types';

/** Whether a product is in one of these categories. */
const isIn =
  (...paths: string[]) =>
  ({ categories }: Product) =>
    categories.some(({ path }) => paths.includes(path));

/** Discontinued: still shown, no longer sold. */
export const isDiscontinued = ({ addedAt }: Product) => addedAt < '2024-01-04';

/** Can't be returned, for hygiene. */
export const isFinalSale = isIn(
  'shop-makeup/lips',
  'shop-makeup/tools',
  'shop-bath-body/oral',
  'shop-baby/feeding',
  'shop-men/shaving/razors',
);

/** Fragile or flammable: delivered only in the city of the warehouse. */
export const staysInCity = isIn('shop-fragrance/home');

/** Small enough for express delivery. */
export const goesByExpress = isIn('shop-makeup', 'shop-skincare', 'shop-fragrance');

/** Excluded from staff discounts by the brand. */
export const refusesStaffCard = isIn('shop-fragrance/women', 'shop-fragrance/men', 'shop-baby/changing');

/** These two kinds of products have a warning on the pack, which the law requires. */
export const isSupplement = isIn('shop-wellness/vitamins', 'shop-wellness/daily', 'shop-wellness/beauty');
export const isFlammable = isIn('shop-fragrance', 'shop-hair/style/hairsprays', 'shop-bath-body/fresh');
