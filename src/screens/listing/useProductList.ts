/*
 * Gathers what the product list page needs from one address. `useListing` yields the list and its
 * id, and that id then ties together the reports, the actions and the handling of a failed first
 * load. The route params, set by whoever opened the page, decide where back leads.
 */
import { useListing } from 'brisalde/components/listing/useListing';
import type { TileReports } from 'brisalde/components/listing/useTileActions';
import { useNavigation, useParams, type Navigation } from 'brisalde/navigation';
import { AnalyticsTracker } from 'brisalde/services/analytics/tracker';
import { ScreenNames } from 'brisalde/services/analytics/screenNames';
import { errorNavigation } from 'brisalde/services/errorNavigation';
import { getMarketConfig } from 'brisalde/state/market';
import { useEffect } from 'react';
import { useListActions } from './useListActions';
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
  // Counts a failure only while the listing is new. One that comes later, as when loading more,
  // leaves the shopper on the list.
  const status = listing?.isNew ? listing.failed?.status : undefined;
  // Depends on the status, so further renders with the same failure don't navigate again.
  useEffect(() => {
    if (status) errorNavigation(`${status}`, navigation);
  }, [status, navigation]);
}

/**
 * Defined outside the hook, so it is the same object on each render.
 */
const REPORTS: TileReports = {
  screen: ScreenNames.ProductListPage,
  opened: (product, index) =>
    AnalyticsTracker.trackSelectItem(product, getMarketConfig()?.currency.en ?? '', index, 'Product List'),
  added: reportAdd,
};

export function useProductList(url: string) {
  const navigation = useNavigation();
  const { isFromSecureCheckout, isFromOrderConfirmation, analyticData } = useParams<'ProductListPage'>();
  const list = useListing({ url });
  const { id } = list;
  useFailure(list, navigation);
  const { mainCategoryName } = analyticData ?? {};
  // Without a main category the array is empty, and the personalisation path holds just the title.
  useListReports(url, id, mainCategoryName ? [mainCategoryName] : []);
  const actions = useListActions(id, REPORTS, url);

  function goBack() {
    if (isFromOrderConfirmation) return navigation.navigate('Discover');
    // Goes back before opening the checkout. In the other order, going back would leave the
    // checkout that had just opened.
    navigation.goBack();
    if (isFromSecureCheckout) navigation.navigate('SinglePageCheckout');
  }

  return {
    list,
    goBack,
    // Pushes, because the target is the same route: the present list stays beneath and back
    // returns to it.
    openCategory: ({ deeplink }: { deeplink: string }) =>
      navigation.push('ProductListPage', { url: deeplink }),
    ...actions,
  };
}
