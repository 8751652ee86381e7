import { i18n } from '../i18n';
import { GetDiscoverData, DiscoverReducer } from '../state/home';
import { store } from '../state/store';

/** Milliseconds for which a page that has come is new: the start asks for it, and so does whoever comes to it. */
const NEW = 5000;
let cameAt = -NEW;

/** Loads the home page, in place of a load that runs. */
export const loadHomePage = () =>
  store.dispatch(GetDiscoverData({ locale: i18n.locale, onSuccess: () => (cameAt = performance.now()) }));

/** Brings the home page up to date. A load that runs will do. */
export function refreshHomePage() {
  if (!DiscoverReducer().loading) loadHomePage();
}

/** The same for whoever comes to the page and has not asked for anything. */
export function keepHomePageNew() {
  if (performance.now() >= cameAt + NEW) refreshHomePage();
}
