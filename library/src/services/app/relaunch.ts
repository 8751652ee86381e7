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

// Otherwise the next start shows the old market's prices or language.
const clearHome = () => store.dispatch(ClearDiscoverData());

/** Restarts the app without the stored home page. */
export function restartWithoutHomePage() {
  clearHome();
  void flushState().then(restartApp);
}

/**
 * Restarts the app after a change of market, language or environment. The caller has already stored what the next start
 * reads directly from the storage. The slices of the store are written here, last.
 */
export function relaunch(change: keyof typeof WAITS) {
  setDirection(i18n.locale === 'ar');
  showSplash();
  clearHome();
  // The restart clears the home page again: a load that is still running could have stored it.
  setTimeout(restartWithoutHomePage, WAITS[change]);
}
