import { tagWithOwnSku, tagsOf } from '../../domain/analytics';
import { describeCartUpdate } from '../../domain/basket/reports';
import { describeFavouriteAddition, describeFavouriteRemoval } from '../../domain/favourites/reports';
import type { ProductDetail, ProductVariant } from '../../domain/product/detail';
import { describePersonalisedAddition } from '../../domain/product/reports';
import { personalisation } from '../../platform/sdk/personalisation';
import {
  addToWishEvent,
  cartUpdateEvent,
  removeFromWishEvent,
  marketProperties,
} from '../analytics/customerData';
import { withEnglishProduct } from '../analytics/englishProduct';
import { AnalyticsTracker } from '../analytics/tracker';

/** The names of the pages with hearts, as the customer-data service knows them. */
export type FavouriteScreen = 'Product List' | 'Search List' | 'Product Detail Page' | 'Favourite Page';

/** Only products with analytics tags are reported. */
export const reportFavouriteAdded = (sku: string, screen: FavouriteScreen) =>
  withEnglishProduct(sku, (product) => {
    const { name, brand } = tagsOf(product);
    if (name && brand) addToWishEvent(describeFavouriteAddition(product, marketProperties(), screen));
  });

/** Only products with categories are reported. */
export const reportFavouriteRemoved = (sku: string, screen: FavouriteScreen) =>
  withEnglishProduct(sku, (product) => {
    if (product.categorisations)
      removeFromWishEvent(describeFavouriteRemoval(product, marketProperties(), screen));
  });

/** Reports that a favourite, or its chosen variant, was moved to the bag. */
export function reportMovedToBag(product: ProductDetail, sold: ProductVariant) {
  const market = marketProperties();
  const { currency = '' } = market;
  const added = tagWithOwnSku({ ...product, ...sold, title: sold.title || product.title });
  cartUpdateEvent(describeCartUpdate('add', added, 1, market));
  AnalyticsTracker.trackAddToCart(added, 1, currency);
  personalisation.trackEvent('Add to Cart', describePersonalisedAddition(added, 1, currency));
}
