/*
 * Runs a search as a listing and reports on it. The text becomes the query of `useListing`, whose
 * id links the reports, the filters and the departments to the same results. The sort order makes
 * a round trip: it comes in from the caller, starts the listing, and each later change is handed
 * back through `keepSort` for the next search.
 */
import { useListing } from 'brisalde/components/listing/useListing';
import type { TileReports } from 'brisalde/components/listing/useTileActions';
import { searchReports } from 'brisalde/components/search/searchReports';
import { useNavigation } from 'brisalde/navigation';
import { usePageTrace } from 'brisalde/services/analytics/pageTrace';
import { ScreenNames, useScreenReport } from 'brisalde/services/analytics/screenNames';
import { AnalyticsTracker } from 'brisalde/services/analytics/tracker';
import { useAppSelector } from 'brisalde/state/hooks';
import { getListing, type IndexSource } from 'brisalde/state/listing';
import { getMarketConfig } from 'brisalde/state/market';
import { useEffect, type Dispatch } from 'react';
import { useListActions } from './useListActions';

/** The sort order that one search hands to the next, with its setter. */
export type Sorting = [sort: string | undefined, keep: Dispatch<string | undefined>];

/**
 * A function, so the market is read at the time of each report and not once at import.
 */
const currency = () => getMarketConfig()?.currency.en ?? '';

const REPORTS: TileReports = {
  ...searchReports,
  // Stands after the spread and so replaces any `opened` of `searchReports`.
  opened: (product, index) =>
    AnalyticsTracker.trackSelectItem(product, currency(), index, ScreenNames.SearchListPage),
};

/** Reports the results once they have loaded. */
function useReports(id: string, text: string) {
  useScreenReport(ScreenNames.SearchListPage);
  // Doesn't wait for the results: the screen view depends on the text alone, and an empty text
  // sends none.
  useEffect(() => {
    if (text) AnalyticsTracker.trackScreenView(`Search - ${text}`);
  }, [text]);

  const isAnswered = useAppSelector((root) => getListing(id)(root)?.isNew === false);
  usePageTrace('SearchListPage', isAnswered);
  useEffect(() => {
    const listing = isAnswered && getListing(id)();
    if (!listing) return;
    const { products } = listing;
    const screen = ScreenNames.SearchListPage;
    // An answer without products is reported as a search that found nothing, along with its text.
    if (products.length)
      AnalyticsTracker.trackViewItemList(products, 'Product List', currency(), screen, 'Search Results');
    else AnalyticsTracker.trackNullSearchResults(text, screen);
  }, [isAnswered, id, text]);
}

export function useSearchResults(text: string, [sort, keepSort]: Sorting, kind?: IndexSource['kind']) {
  const navigation = useNavigation();
  const list = useListing({ purpose: 'search', kind, query: text, filters: '' }, sort);
  const { id, listing } = list;
  useReports(id, text);
  // `wanted` comes first, so an order the shopper has just picked is kept before its results
  // arrive.
  const { sort: present } = listing?.wanted ?? listing?.selection ?? {};
  useEffect(() => {
    // Waits for the listing, as `present` is undefined until then and would overwrite the order
    // that was handed over.
    if (listing) keepSort(present);
  }, [listing, present, keepSort]);
  return {
    list,
    goBack: navigation.goBack,
    searchText: text,
    // The id lets the department page find these results in the state.
    openDepartments: () => navigation.navigate('SLPDepartmentPage', { id }),
    ...useListActions(id, REPORTS),
  };
}
