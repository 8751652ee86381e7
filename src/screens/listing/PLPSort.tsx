/*
 * Offers the orders of a list as radio buttons. A tap changes the shared selection at once, while
 * the analytics report is handed to `FilterPage` as `onLeave` and isn't tied to single taps.
 */
import { KorCheckBox } from 'brisalde/components/forms/KorCheckBox';
import { t } from 'brisalde/i18n';
import { analytics } from 'brisalde/platform/sdk/analytics';
import { AnalyticsTracker } from 'brisalde/services/analytics/tracker';
import { View } from 'react-native';
import { FilterPage, rows } from './FilterPage';
import { useFilters } from './useFilters';

/** The orders that a list can have. */
export default function PLPSort() {
  const filters = useFilters();
  const { about, sorts, sort, select, screenName } = filters;

  // Describes the order in force, which is the first one if the shopper has chosen none. Without a
  // list the category id is sent as an empty string.
  function report() {
    AnalyticsTracker.trackButtonClicked('Sort by', 'Apply', 'button', '15', 'a');
    analytics.logEvent('sort', {
      category: about?.title,
      category_id: `${about?.id ?? ''}`,
      condition: sort?.label,
      screen_name: screenName,
    });
  }

  // Selecting an order carries the ticked options over; leaving them out would clear the filters.
  // `sort.key` is read only while mapping `sorts`, and when that has entries `useFilters` always
  // finds a sort.
  return (
    <FilterPage filters={filters} title={t('sort_by')} depth={2} onLeave={report}>
      <View role="radiogroup" aria-label={t('sort_by')} style={rows}>
        {sorts.map(({ key, label }) => (
          <KorCheckBox
            key={key}
            isRadio
            label={label}
            checked={key === sort.key}
            onPress={() => select(({ options }) => ({ options, sort: key }))}
          />
        ))}
      </View>
    </FilterPage>
  );
}
