import { tagWithOwnSku, tagsOf } from '../../domain/analytics';
import type { ListedProduct } from '../../domain/listing/products';
import { describeBasketAddition } from '../../domain/product/reports';
import { cartUpdateEvent, marketProperties } from '../../services/analytics/customerData';
import { ScreenNames } from '../../services/analytics/screenNames';
import type { TileReports } from '../listing/useTileActions';

function reportAdded(product: ListedProduct) {
  if (!product.gtm) return;
  const { id, category = '' } = tagsOf(product);
  const [first, second = '', third = ''] = `${category}`.split('/');
  cartUpdateEvent({
    ...describeBasketAddition(tagWithOwnSku(product), 1, marketProperties()),
    variant_id: id,
    category_1: first,
    category_2: second,
    category_3: third,
    categories_path: category,
    original_price: product.original_price,
    price: product.final_price,
    total_price: product.final_price,
    location: 'Search List Screen',
  });
}

/** The analytics of tiles in search results and suggestions. */
export const searchReports: TileReports = { screen: ScreenNames.SearchListPage, reportAdded };
