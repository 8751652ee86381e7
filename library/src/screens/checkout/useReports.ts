import { useFocusEffect } from '../../navigation';
import { usePageTrace } from '../../services/analytics/pageTrace';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';

/** Reports the page view, and how long the page took to load. */
export function useReports(isLoading: boolean) {
  useScreenReport(ScreenNames.CheckoutPage);
  useFocusEffect(() => callDYPageViewEvent(ScreenNames.CheckoutPage, 'OTHER'));
  usePageTrace('CheckoutPage', !isLoading);
}
