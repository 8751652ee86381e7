import { i18n } from '../../i18n';
import { setDirection } from '../../platform/direction';
import { restartApp } from '../../platform/restart';
import { showSplash } from '../../platform/splash';
import { ClearDiscoverData } from '../../state/home';
import { flushState } from '../../state/persistence';
import { store } from '../../state/store';

/** Milliseconds until the new start, so that what the change set going can end. */
const WAITS = {
  market: 1000,
  environment: 2000,
};

/**
 * Ends each change that holds only from a new start on. Whoever calls it has written to the storage what
 * the next start reads there; the slices are written here, last, and the direction follows the language.
 */
export function relaunch(change: keyof typeof WAITS) {
  setDirection(i18n.locale === 'ar');
  showSplash();
  // Else the new start shows the old market's prices, or the old language. A load that still runs would bring them back.
  const clearHome = () => store.dispatch(ClearDiscoverData());
  clearHome();
  setTimeout(() => {
    clearHome();
    void flushState().then(restartApp);
  }, WAITS[change]);
}
