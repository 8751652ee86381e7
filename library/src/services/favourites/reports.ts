import { addedFavourite, removedFavourite } from '../../domain/favourites/reports';
import { addToWishEvent, removeFromWishEvent, surroundings } from '../analytics/customerData';
import { withEnglishProduct } from '../analytics/englishProduct';

/** `screen` is the name under which the service knows the page. */
export const reportFavouriteAdded = (sku: string, screen: string) =>
  withEnglishProduct(sku, (product) => addToWishEvent(addedFavourite(product, surroundings(), screen)));

export const reportFavouriteRemoved = (sku: string, screen: string) =>
  withEnglishProduct(sku, (product) =>
    removeFromWishEvent(removedFavourite(product, surroundings(), screen)),
  );
