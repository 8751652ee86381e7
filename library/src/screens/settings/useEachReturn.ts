import { useEffect } from 'react';
import { onAppState } from '../../platform/appState';

/** Asks at once, and again whenever the shopper comes back to the app, perhaps from the phone's settings. */
export function useEachReturn(ask: () => void) {
  useEffect(() => {
    ask();
    return onAppState((state) => state === 'active' && ask());
  }, [ask]);
}
