import { appNavigation } from '../../navigation';
import { hasNewVersion, restartWith } from '../../platform/newVersion';
import { showSplash } from '../../platform/splash';
import { isAnyUnconfirmed } from '../../platform/unconfirmed';
import { flushState } from '../../state/persistence';

/**
 * Call this when a script can't be loaded. If the reason is a new release, the app restarts with the new version on the same
 * page, and this resolves with true. While an order or a booking is unconfirmed, the app doesn't restart.
 */
export async function restartIfReplaced() {
  try {
    if (!(await hasNewVersion())) return false;
    await flushState();
    if (isAnyUnconfirmed()) return false;
    restartWith(appNavigation.openPages());
    showSplash();
    return true;
  } catch {
    return false; // There is no network, or the browser blocks storage: a restart would lose the shopper's bag.
  }
}
