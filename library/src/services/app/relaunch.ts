import { i18n } from '../../i18n';
import { setDirection } from '../../platform/direction';
import { restartApp } from '../../platform/restart';
import { showSplash } from '../../platform/splash';
import { ClearDiscoverData } from '../../state/home';
import { flushState } from '../../state/persistence';
import { store } from '../../state/store';

/** Milliseconds until the restart, so that requests triggered by the change can finish. */
const WAITS = {
  market: 1000,
  environment: 2000,
};

/**
 * Restarts the app after a change of market, language or environment. The caller has written to the storage
 * what the next start reads there; the slices are written here, last.
 */
export function relaunch(change: keyof typeof WAITS) {
  setDirection(i18n.locale === 'ar');
  showSplash();
  // Otherwise the next start shows the old market's prices or language. A running load could bring them back.
  const clearHome = () => store.dispatch(ClearDiscoverData());
  clearHome();
  setTimeout(() => {
    clearHome();
    void flushState().then(restartApp);
  }, WAITS[change]);
}
