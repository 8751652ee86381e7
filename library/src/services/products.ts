import type { Moves } from '../navigation';

/**
 * Opens the page of a product above the present one. It shows at once what is known of the product here: its
 * picture, its name and its price.
 */
export const openProduct = (product: { sku?: string }, navigation: Pick<Moves, 'push'>) =>
  navigation.push('ProductDetailsPage', { sku: product.sku, item: product });
