import { appNavigation } from '../navigation';
import { hasNewVersion, restartWith } from '../platform/newVersion';
import { showSplash } from '../platform/splash';
import { isAnyUnconfirmed } from '../platform/unconfirmed';
import { flushState } from '../state/persistence';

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

/**
 * Loads the code of an operation. If a new release has removed its script, the app restarts, and the operation ends without an
 * error: the shopper can begin it again.
 */
export async function loadOrRestart<Code>(load: () => Promise<Code>) {
  try {
    return await load();
  } catch (failure) {
    if (await restartIfReplaced()) await new Promise(() => {}); // Until the restart.
    throw failure;
  }
}
