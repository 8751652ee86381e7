import { useAddToBag } from 'brisalde/components/products/useAddToBag';
import type { ListedProduct, Offer } from 'brisalde/domain/listing/products';
import { useNavigation } from 'brisalde/navigation';
import { AnalyticsTracker } from 'brisalde/services/analytics/tracker';
import { openProduct } from 'brisalde/services/product';
import { useMemo } from 'react';

interface Reports {
  opened: (product: ListedProduct, index: number) => void;
  added?: (product: ListedProduct) => void;
}

/** Where a list leads, whatever it lists. `url` is its own address, if it has one. */
export function useListActions(id: string, reports: Reports, url?: string) {
  const navigation = useNavigation();
  const { add, flight } = useAddToBag();
  const actions = useMemo(() => {
    return {
      openProduct(product: ListedProduct, index: number) {
        reports.opened(product, index);
        openProduct(product, navigation);
      },
      openOffer({ deeplink }: Offer) {
        if (deeplink && deeplink !== url) navigation.push('ProductListPage', { url: deeplink });
      },
      addToBag(product: ListedProduct) {
        AnalyticsTracker.trackButtonClicked('Product List', 'Add', 'button', '07', 'a');
        void add(product).then((isAdded) => isAdded && reports.added?.(product));
      },
      openFilters: () => navigation.navigate('PLPFilter', { id }),
    };
  }, [add, navigation, reports, id, url]);
  return { flight, ...actions };
}
