import type { Facet, FacetOption } from '../../domain/listing/facets';
import { analytics } from '../../platform/sdk/analytics';
import { ScreenNames } from '../../services/analytics/screenNames';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import type { AboutListing, ListingSource } from '../../state/listing';

interface FilterReports {
  chosen: (facet: Facet, option: FacetOption) => void;
  /** Called when the sort page is left. */
  sorted: (order?: string, about?: AboutListing) => void;
}

const { ProductListPage, SearchListPage } = ScreenNames;

const ofIndex: FilterReports = {
  chosen: ({ name }, { label }) => AnalyticsTracker.trackFilter(name, label, SearchListPage),
  sorted: (order = '') => AnalyticsTracker.trackSort('', order, SearchListPage),
};

/** The analytics of filters and sort orders for each kind of list. */
const REPORTS = {
  service: {
    chosen: ({ name }, { label }) => AnalyticsTracker.trackFilter(name, label, ProductListPage),
    sorted(order, about) {
      AnalyticsTracker.trackButtonClicked('Sort by', 'Apply', 'button', '15', 'a');
      analytics.logEvent('sort', {
        category: about?.title,
        category_id: `${about?.id ?? ''}`,
        condition: order,
        screen_name: ProductListPage,
      });
    },
  },
  index: ofIndex,
  results: ofIndex,
  brand: {
    chosen: (facet, { label }) =>
      analytics.logEvent('filter', { [facet.label.replace(' ', '_')]: label, screen_name: SearchListPage }),
    sorted: (order = '') =>
      analytics.logEvent('sort', {
        category: '',
        category_id: '',
        condition: order,
        screen_name: SearchListPage,
      }),
  },
} satisfies Record<string, FilterReports>;

export const filterReportsOf = (source: ListingSource): FilterReports =>
  REPORTS['url' in source ? 'service' : (source.kind ?? 'index')];
