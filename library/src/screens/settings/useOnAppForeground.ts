import { useEffect } from 'react';
import { onAppState } from '../../platform/appState';

/**
 * Calls the function at once, and each time the app comes to the front, for example from the phone's
 * settings.
 */
export function useOnAppForeground(ask: () => void) {
  useEffect(() => {
    ask();
    return onAppState((state) => state === 'active' && ask());
  }, [ask]);
}
