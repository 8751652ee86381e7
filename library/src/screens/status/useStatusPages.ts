import { useEffect } from 'react';
import { events } from '../../events';
import { appNavigation } from '../../navigation';
import { errorNavigation } from '../../services/errorNavigation';
import { checkForceUpgrade } from '../../services/updateCheck';

/**
 * As long as the calling view stands, the shopper learns where they are that the shop is closed or a page
 * is missing; and once, at first, that the app is too old.
 */
export function useStatusPages() {
  useEffect(() => {
    void checkForceUpgrade();
    const stops = [
      events.on('MaintanenceError', () => errorNavigation('503', appNavigation)),
      events.on('PagenotFound', () => errorNavigation('404', appNavigation)),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, []);
}
