import { useEffect, useState } from 'react';
import { useFocus } from '../../navigation';
import { performance } from '../../platform/sdk/performance';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';

/** Tells the outside services that the page is looked at, and how long it took to open. */
export function useReports(isLoading: boolean) {
  useScreenReport(ScreenNames.CheckoutPage);
  useFocus(() => callDYPageViewEvent(ScreenNames.CheckoutPage, 'OTHER'));
  const [trace] = useState(() => performance.newTrace('CheckoutPage'));
  useEffect(() => trace.start(), [trace]);
  useEffect(() => {
    if (!isLoading) trace.stop();
  }, [trace, isLoading]);
}
