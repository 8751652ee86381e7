import { useEffect, useEffectEvent } from 'react';
import { reportedAddress, type CollectionStore } from '../../domain/stores/collection';
import { AnalyticsTracker } from '../../services/analytics/tracker';

type Screen = 'Find a Store' | 'Click and Collect';

export const reportStore = (store: CollectionStore, screen: Screen, partEnd?: string) =>
  AnalyticsTracker.trackStoreSelected(store, reportedAddress(store, partEnd), screen);

/** Reports a store whose details are opened. */
export function useStoreReport(store: CollectionStore, screen: Screen, partEnd?: string) {
  const report = useEffectEvent(() => reportStore(store, screen, partEnd));
  useEffect(() => report(), [store.store_code]);
}
