import { i18n } from '../i18n';
import { GetDiscoverData, DiscoverReducer } from '../state/home';
import { store } from '../state/store';

/** Loads the home page, in place of a load that runs. */
export const loadHomePage = () => store.dispatch(GetDiscoverData({ locale: i18n.locale }));

/** Brings the home page up to date. A load that runs will do. */
export function refreshHomePage() {
  if (!DiscoverReducer().loading) loadHomePage();
}
