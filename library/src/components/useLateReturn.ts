import { useEffect, useEffectEvent } from 'react';
import { useNavigation } from '../navigation';
import { onAppState } from '../platform/appState';
import { RELOAD_AFTER } from '../services/contentPages';

/**
 * Reloads the page when the shopper returns to the app after more than `RELOAD_AFTER`. If another page is in front then, this
 * one is reloaded once the shopper goes back to it.
 */
export function useLateReturn(reload: () => void) {
  const navigation = useNavigation();
  const reloadPage = useEffectEvent(reload);
  useEffect(() => {
    let leftAt = Infinity;
    let isOld = false;
    function reloadIfOld() {
      if (!isOld || !navigation.isFocused()) return;
      isOld = false;
      reloadPage();
    }
    const stops = [
      navigation.on('focus', reloadIfOld),
      onAppState((state) => {
        if (state === 'background') {
          // An iPhone reports it twice. The second report may arrive only when the app wakes.
          leftAt = Math.min(leftAt, Date.now());
          return;
        }
        isOld ||= Date.now() >= leftAt + RELOAD_AFTER;
        leftAt = Infinity;
        reloadIfOld();
      }),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [navigation]);
}
