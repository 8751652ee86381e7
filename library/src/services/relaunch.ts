import { i18n } from '../i18n';
import { IS_ANDROID } from '../platform/device';
import { setDirection } from '../platform/direction';
import { restartApp } from '../platform/restart';
import { showSplash } from '../platform/splash';
import { ClearDiscoverData } from '../state/home';
import { flushState } from '../state/persistence';
import { store } from '../state/store';

/** Milliseconds until the new start, so that what the change set going can end. */
const WAITS = {
  market: 1000,
  environment: 2000,
  sharedCart: 500,
};

/**
 * Ends each change that holds only from a new start on. Whoever calls it has written to the storage what
 * the next start reads there; the slices are written here, last, and the direction follows the language.
 */
export async function relaunch(change: keyof typeof WAITS) {
  setDirection(i18n.locale === 'ar');
  if (IS_ANDROID) showSplash();
  await new Promise((resolve) => setTimeout(resolve, WAITS[change]));
  store.dispatch(ClearDiscoverData()); // Else the new start shows the old market's prices, or the old language.
  await flushState();
  restartApp();
}
