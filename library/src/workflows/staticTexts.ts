import { GET_STATIC_TEXTS } from '../api/product';
import { staticTexts } from '../domain/staticTexts';
import { i18n } from '../i18n';
import { watchLatest } from '../state/engine';
import { fetchStaticTexts, loadStaticTexts } from '../state/staticTexts';
import { load } from './load';

export const staticTextWatchers = {
  fetchStaticTextsWatcher: watchLatest(
    fetchStaticTexts,
    load({
      endpoint: () => GET_STATIC_TEXTS(i18n.locale),
      options: () => ({ quiet: true }),
      read: staticTexts,
      success: loadStaticTexts,
    }),
    undefined,
    { outlivesSession: true },
  ),
};
