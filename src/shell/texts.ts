import { i18n, type Dictionary, type Language } from 'brisalde/i18n';
import { store } from 'brisalde/state/store';
import { replaceable } from 'brisalde/replaceable';
import { AppReducer } from 'brisalde/state/app';
import { hasBrand } from '../brand/hasBrand';

/** Each dictionary is loaded when its language is needed. */
export const dictionaries = replaceable<Record<Language, () => Promise<Dictionary>>>({
  en: async () => (await import('../dictionaries/en')).brandTranslationsEn,
  ar: async () => (await import('../dictionaries/ar')).brandTranslationsAr,
});

/** Used until a dictionary is loaded. Missing English texts are made from their keys. */
const tables: Record<Language, Dictionary> = {
  en: {},
  ar: { something_went_wrong: 'هناك شئ خاطئ، يرجى المحاولة فى وقت لاحق.', try_again: 'حاول مجددا' },
};

/** The dictionaries, with the corrections of the remote configuration, which are this brand's. */
function merge() {
  const { english, arabic } = hasBrand ? AppReducer().translations : {};
  i18n.translations = { en: { ...tables.en, ...english }, ar: { ...tables.ar, ...arabic } };
}

export async function loadTexts(language: Language) {
  tables[language] = await dictionaries[language]();
  merge();
}

export function followRemoteTexts() {
  let merged = AppReducer().translations;
  merge();
  store.subscribe(() => {
    const { translations } = AppReducer();
    if (translations === merged) return;
    merged = translations;
    merge();
  });
}
