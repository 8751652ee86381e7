import { useAddToBag } from 'brisalde/components/products/useAddToBag';
import { useListing } from 'brisalde/components/products/useListing';
import type { ListedProduct, Offer } from 'brisalde/domain/listing/products';
import { useNavigation, useParams, type Navigation } from 'brisalde/navigation';
import { AnalyticsTracker } from 'brisalde/services/analytics';
import { errorNavigation } from 'brisalde/services/errorNavigation';
import { getMarketConfig } from 'brisalde/state/market';
import { useEffect, useMemo } from 'react';
import { reportAdd, useListReports } from './useListReports';

/** Whoever opens a list says where it comes from. */
export interface ListParams {
  url: string;
  isFromSecureCheckout: boolean;
  isFromOrderConfirmation: boolean;
  analyticData: { mainCategoryName?: string };
}

/** A list that doesn't exist, or a shop that is closed, has a page of its own. */
function useFailure({ listing }: ReturnType<typeof useListing>, navigation: Navigation) {
  const status = listing?.isNew ? listing.failed?.status : undefined;
  useEffect(() => {
    if (status) errorNavigation(`${status}`, navigation);
  }, [status, navigation]);
}

export function useProductList(url: string) {
  const navigation = useNavigation();
  const { isFromSecureCheckout, isFromOrderConfirmation, analyticData } = useParams<ListParams>();
  const list = useListing({ url });
  const { id } = list;
  useFailure(list, navigation);
  const { add, flight } = useAddToBag();
  const { mainCategoryName } = analyticData ?? {};
  useListReports(url, id, mainCategoryName ? [mainCategoryName] : []);

  const operations = useMemo(() => {
    const openList = (address: string) => navigation.push('ProductListPage', { url: address });
    return {
      openProduct(product: ListedProduct, index: number) {
        AnalyticsTracker.trackSelectItem(
          product,
          getMarketConfig()?.currency.en ?? '',
          index,
          'Product List',
        );
        navigation.push('ProductDetailsPage', { sku: product.sku, item: product });
      },
      openOffer({ deeplink }: Offer) {
        if (deeplink && deeplink !== url) openList(deeplink);
      },
      addToBag(product: ListedProduct) {
        AnalyticsTracker.trackButtonClicked('Product List', 'Add', 'button', '07', 'a');
        add(product, 1, () => reportAdd(product));
      },
      openCategory: ({ deeplink }: { deeplink: string }) => openList(deeplink),
      openFilters: () => navigation.navigate('PLPFilter', { id }),
      openSearch: () => navigation.navigate('SearchListPage'),
    };
  }, [add, navigation, id, url]);

  function goBack() {
    if (isFromOrderConfirmation) return navigation.navigate('Discover');
    navigation.goBack();
    if (isFromSecureCheckout) navigation.navigate('SinglePageCheckout');
  }

  return { list, flight, goBack, ...operations };
}
