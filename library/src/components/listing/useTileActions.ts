import type { ListedProduct, Offer } from '../../domain/listing/products';
import { useNavigation } from '../../navigation';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import type { FavouriteScreen } from '../../services/favourites/reports';
import { openProduct } from '../../services/product';
import { useAddToBag } from '../products/useAddToBag';

/** The analytics of the tiles on a page. */
export interface TileReports {
  screen: FavouriteScreen;
  /** A press of "ADD" is not reported, only the addition itself. */
  skipsPressReport?: boolean;
  reportOpened?: (product: ListedProduct, index: number) => void;
  reportAdded?: (product: ListedProduct) => void;
}

/** The actions of the tiles on a page. `url` is the path of the page's own list: an offer that leads there opens nothing. */
export function useTileActions(reports: TileReports, url?: string) {
  const navigation = useNavigation();
  const { add, addedAnimation } = useAddToBag();
  return {
    addedAnimation,
    screen: reports.screen,
    openProduct(product: ListedProduct, index: number) {
      reports.reportOpened?.(product, index);
      openProduct(product, navigation);
    },
    openOffer({ deeplink }: Offer) {
      if (deeplink && deeplink !== url) navigation.push('ProductListPage', { url: deeplink });
    },
    addToBag(product: ListedProduct) {
      if (!reports.skipsPressReport)
        AnalyticsTracker.trackButtonClicked(reports.screen, 'Add', 'button', '07', 'a');
      void add(product).then((isAdded) => isAdded && reports.reportAdded?.(product));
    },
  };
}
