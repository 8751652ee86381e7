import { events } from '../events';
import { appNavigation, type Moves } from '../navigation';

/** Opens the page that says that a page is missing or the shop is closed. The caller handles all other failures. */
export function errorNavigation(status: string, navigation: Moves) {
  const isMissing = status === '404' || status === '400';
  // The failed request and the page that needs it both call this.
  if (isMissing && appNavigation.pageInFront() !== 'ErrorPage')
    navigation.push('ErrorPage', { type: 'pagenotfound' });
  if (status === '502' || status === '503') navigation.navigate('MaintenancePage');
}

/**
 * From now on, opens the not-found page or the maintenance page when a request finds that a page is missing or the shop is
 * closed. A single service may be out of order, so `isShopClosed` asks the shop itself before the maintenance page opens.
 * Returns a function that ends this.
 */
export function startErrorNavigation(isShopClosed: () => Promise<boolean>) {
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
