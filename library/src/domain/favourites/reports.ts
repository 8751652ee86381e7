import { categoryIdOf, tagsOf, updateItemCategories } from '../analytics';
import type { Product } from '../product/products';
import { levelsOf, type EventMarket } from '../product/reports';

// The properties of the customer-data events for changed favourites.

function described(product: Product, { language, currency, country }: EventMarket, screen: string) {
  return {
    language,
    local_currency: currency,
    country,
    item_id: `${tagsOf(product).id ?? ''}`,
    item_name: product.title,
    item_price: `${product.final_price ?? ''}`,
    screen_name: screen,
  };
}

export function describeFavouriteAddition(product: Product, around: EventMarket, screen: string) {
  const { first, second, third } = levelsOf(product);
  return {
    ...described(product, around, screen),
    item_main_category: first,
    item_category: second,
    item_subcategory: third,
    item_category_id: categoryIdOf(product),
  };
}

/** The category comes from the first category path that has one level, or at least three. */
export function describeFavouriteRemoval(product: Product, around: EventMarket, screen: string) {
  const path = product.categorisations?.find(({ length }) => length === 1 || length > 2) ?? [];
  const category = path[2] ?? path[0];
  return updateItemCategories({
    ...described(product, around, screen),
    item_main_category: path[0]?.label ?? '',
    item_category: category?.label ?? '',
    item_subcategory: category?.label ?? '',
    item_category_id: category?.id ?? '',
  });
}
