import { i18n } from '../i18n';
import { DiscoverReducer, GetDiscoverData, hasHomeFailed } from '../state/home';
import { store } from '../state/store';
import { RELOAD_AFTER } from './contentPages';

let requestedAt = 0;

/** Loads the home page. If it is loading already, the new load replaces the running one. */
export function loadHomePage() {
  requestedAt = Date.now();
  store.dispatch(GetDiscoverData({ locale: i18n.locale }));
}

/** Loads the home page, unless it is loading already. */
export function refreshHomePage() {
  if (!DiscoverReducer().loading) loadHomePage();
}

/** Loads the home page again if the last load has failed or began more than five minutes ago. */
export function keepHomePageFresh() {
  if (hasHomeFailed() || Date.now() >= requestedAt + RELOAD_AFTER) refreshHomePage();
}
