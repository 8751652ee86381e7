import { i18n } from '../i18n';
import { DiscoverReducer, GetDiscoverData, hasHomeFailed } from '../state/home';
import { store } from '../state/store';
import { RELOAD_AFTER } from './contentPages';

let requestedAt = 0;

/** Loads the home page, and supersedes a load that runs. */
export function loadHomePage() {
  requestedAt = Date.now();
  store.dispatch(GetDiscoverData({ locale: i18n.locale }));
}

/** Loads the home page unless a load runs. */
export function refreshHomePage() {
  if (!DiscoverReducer().loading) loadHomePage();
}

/** Loads the home page when it is no longer fresh or has failed. */
export function keepHomePageFresh() {
  if (hasHomeFailed() || Date.now() >= requestedAt + RELOAD_AFTER) refreshHomePage();
}
