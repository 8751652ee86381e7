import { appNavigation } from '../../navigation';
import { hasNewVersion, restartWith } from '../../platform/newVersion';
import { showSplash } from '../../platform/splash';
import { isAnyUnconfirmed } from '../../platform/unconfirmed';
import { flushState } from '../../state/persistence';

/**
 * For when a script is missing. If a release has taken it away, the app restarts with the new version, where the shopper
 * is, and this resolves with true.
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
    return false; // without a network, or without storage, in which the shopper's bag would be lost
  }
}
