import { i18n, type Dictionary, type Language } from '../../i18n';
import { replaceable } from '../../replaceable';
import { AppReducer, type RemoteTranslations } from '../../state/app';
import { store } from '../../state/store';

/** The brand's dictionaries. Each is loaded when its language is needed. */
export const dictionaries = replaceable<Record<Language, () => Promise<Dictionary>>>({
  en: async () => ({}),
  ar: async () => ({}),
});

/** Used until a dictionary is loaded. Missing English texts are made from their keys. */
const tables: Record<Language, Dictionary> = {
  en: {},
  ar: { something_went_wrong: 'هناك شئ خاطئ، يرجى المحاولة فى وقت لاحق.', try_again: 'حاول مجددا' },
};
let corrections: Partial<RemoteTranslations> = {};

function merge() {
  i18n.translations = {
    en: { ...tables.en, ...corrections.english },
    ar: { ...tables.ar, ...corrections.arabic },
  };
}

export async function loadTexts(language: Language) {
  tables[language] = await dictionaries[language]();
  merge();
}

/** Corrects the dictionaries with the texts of the remote configuration. */
export function followRemoteTexts() {
  function follow() {
    const { translations } = AppReducer();
    if (translations === corrections) return;
    corrections = translations;
    merge();
  }
  follow();
  store.subscribe(follow);
}
