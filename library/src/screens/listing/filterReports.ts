import type { Facet, FacetOption, SortOption } from '../../domain/listing/facets';
import { i18n } from '../../i18n';
import { analytics } from '../../platform/sdk/analytics';
import { withEnglishList } from '../../services/analytics/englishList';
import { ScreenNames } from '../../services/analytics/screenNames';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import type { AboutListing, ListingSource } from '../../state/listing';

interface FilterReports {
  chosen: (facet: Facet, option: FacetOption) => void;
  /** Called when the sort page is left. */
  sorted: (order?: SortOption, about?: AboutListing) => void;
}

const { ProductListPage, SearchListPage } = ScreenNames;

const ofService = (url: string): FilterReports => ({
  chosen: ({ name }, { label }) => AnalyticsTracker.trackFilter(name, label, ProductListPage),
  sorted(order, about) {
    AnalyticsTracker.trackButtonClicked('Sort by', 'Apply', 'button', '15', 'a');
    const report = (category?: string, condition = '') =>
      analytics.logEvent('sort', {
        category,
        category_id: `${about?.id ?? ''}`,
        condition,
        screen_name: ProductListPage,
      });
    if (i18n.locale === 'en') report(about?.title, order?.label);
    else
      withEnglishList(url, ({ title, sorts }) =>
        report(title, sorts.find(({ key }) => key === order?.key)?.label),
      );
  },
});

/** Sizes are reported with their kind: "Bands|32". */
const valueOf = ({ kind }: Facet, { key, label }: FacetOption) => (kind === 'size' ? key : label);

const ofIndex: FilterReports = {
  chosen: (facet, option) => AnalyticsTracker.trackFilter(facet.name, valueOf(facet, option), SearchListPage),
  sorted: (order) => AnalyticsTracker.trackSort('', order?.label ?? '', SearchListPage),
};

const ofBrand: FilterReports = {
  chosen: (facet, option) =>
    analytics.logEvent('filter', {
      [facet.label.replace(' ', '_')]: valueOf(facet, option),
      screen_name: SearchListPage,
    }),
  sorted: (order) =>
    analytics.logEvent('sort', {
      category: '',
      category_id: '',
      condition: order?.label ?? '',
      screen_name: SearchListPage,
    }),
};

function reportsOf(source: ListingSource): FilterReports {
  if ('url' in source) return ofService(source.url);
  return source.kind === 'brand' ? ofBrand : ofIndex;
}

/** The analytics of filters and sort orders for each kind of list. */
export function filterReportsOf(source: ListingSource): FilterReports {
  const { chosen, sorted } = reportsOf(source);
  return {
    // Labels with prices contain non-breaking spaces. The reports get plain ones.
    chosen: (facet, option) => chosen(facet, { ...option, label: option.label.replaceAll('\u00a0', ' ') }),
    sorted,
  };
}
