import { useListing } from '../../components/listing/useListing';
import type { TileReports } from '../../components/listing/useTileActions';
import { searchReports } from '../../components/search/searchReports';
import { useNavigation } from '../../navigation';
import { usePageTrace } from '../../services/analytics/pageTrace';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { useAppSelector } from '../../state/hooks';
import { getListing, type IndexSource } from '../../state/listing';
import { getMarketConfig } from '../../state/market';
import { useEffect, type Dispatch } from 'react';
import { useListActions } from './useListActions';

/** The sort order that one search hands to the next, with its setter. */
export type Sorting = [sort: string | undefined, keep: Dispatch<string | undefined>];

const currency = () => getMarketConfig()?.currency.en ?? '';

const REPORTS: TileReports = {
  ...searchReports,
  reportOpened: (product, index) =>
    AnalyticsTracker.trackSelectItem(product, currency(), index, ScreenNames.SearchListPage),
};

/** Reports the results once they have loaded. `SearchListPageV1` passes no `kind`: then the search is reported, too. */
function useReports(id: string, text: string, kind?: IndexSource['kind']) {
  useScreenReport(ScreenNames.SearchListPage);
  useEffect(() => {
    if (text) AnalyticsTracker.trackScreenView(`Search - ${text}`);
  }, [text]);

  const hasLoaded = useAppSelector((root) => getListing(id)(root)?.isNew === false);
  usePageTrace('SearchListPage', hasLoaded);
  useEffect(() => {
    const listing = hasLoaded && getListing(id)();
    if (!listing) return;
    const { products } = listing;
    const screen = ScreenNames.SearchListPage;
    if (!products.length) return AnalyticsTracker.trackNullSearchResults(text, screen);
    if (!kind) AnalyticsTracker.trackViewSearchResults(text, screen);
    AnalyticsTracker.trackViewItemList(products, 'Product List', currency(), screen, 'Search Results');
  }, [hasLoaded, id, text, kind]);
}

export function useSearchResults(text: string, [sort, keepSort]: Sorting, kind?: IndexSource['kind']) {
  const navigation = useNavigation();
  const list = useListing({ purpose: 'search', kind, query: text, filters: '' }, { sort });
  const { id, listing } = list;
  useReports(id, text, kind);
  const { sort: present } = listing?.wanted ?? listing?.selection ?? {};
  useEffect(() => {
    if (listing) keepSort(present);
  }, [listing, present, keepSort]);
  return {
    list,
    goBack: navigation.goBack,
    searchText: text,
    openDepartments: () => navigation.navigate('SLPDepartmentPage', { id }),
    ...useListActions(id, REPORTS),
  };
}
