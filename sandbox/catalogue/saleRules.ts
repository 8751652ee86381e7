import type { Product } from './types';

/** Whether a product stands in one of these parts of the shop. */
const isIn =
  (...paths: string[]) =>
  ({ categories }: Product) =>
    categories.some(({ path }) => paths.includes(path));

/** On its way out of the range: still shown, no longer sold. */
export const isDiscontinued = ({ addedAt }: Product) => addedAt < '2024-01-04';

/** For reasons of hygiene these can't be taken back. */
export const isFinalSale = isIn(
  'shop-makeup/lips',
  'shop-makeup/tools',
  'shop-bath-body/oral',
  'shop-baby/feeding',
  'shop-men/shaving/razors',
);

/** Glass, wax and oil travel no further than the city of the warehouse. */
export const staysInCity = isIn('shop-fragrance/home');

/** What fits on a scooter. */
export const goesByExpress = isIn('shop-makeup', 'shop-skincare', 'shop-fragrance');

/** Their makers allow no discount to the staff. */
export const refusesStaffCard = isIn('shop-fragrance/women', 'shop-fragrance/men', 'shop-baby/changing');

/** What has to stand on the pack by law. */
export const isSupplement = isIn('shop-wellness/vitamins', 'shop-wellness/daily', 'shop-wellness/beauty');
export const isFlammable = isIn('shop-fragrance', 'shop-hair/style/hairsprays', 'shop-bath-body/fresh');
