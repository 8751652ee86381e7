import { events } from '../events';
import { appNavigation, type Moves } from '../navigation';

/** Shows that a page is missing or the shop is closed. Other failures are the caller's own. */
export function errorNavigation(status: string, navigation: Moves) {
  if (status === '404' || status === '400') navigation.navigate('ErrorPage', { type: 'pagenotfound' });
  if (status === '502' || status === '503') navigation.navigate('MaintenancePage');
}

/**
 * From now on the shopper learns of both where they are, whichever call found out. One service that fails doesn't close the
 * shop: `isShopClosed` asks the shop itself.
 */
export function followStatusPages(isShopClosed: () => Promise<boolean>) {
  const stops = [
    events.on(
      'MaintanenceError',
      () => void isShopClosed().then((isClosed) => isClosed && errorNavigation('503', appNavigation)),
    ),
    events.on('PagenotFound', () => errorNavigation('404', appNavigation)),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
