import { statusOf } from '../api/call';
import { HttpFailure, withoutStatus } from '../api/http';
import { request } from '../api/request';
import { ALGOLIA_SETTINGS, searchHosted, TIME_OUT } from '../api/search';
import { listedProducts, type ListedProduct } from '../domain/listing/products';
import { searchAnswer, searchSettings, sortsOf, type SearchSettings } from '../domain/listing/searchIndex';
import { suggestionQueries, suggestionsIn } from '../domain/search/suggestions';
import { i18n } from '../i18n';
import { initTrendingSearch } from '../state/home';
import {
  clearAlgoliaSettings,
  getSearchSettings,
  setAlgoliaSettings,
  type SearchPurpose,
} from '../state/search';
import { store } from '../state/store';

const requested = new Map<SearchPurpose, Promise<SearchSettings>>();

async function requestSettings(purpose: SearchPurpose) {
  const type = purpose === 'search' ? undefined : purpose;
  const answer = await request(ALGOLIA_SETTINGS(i18n.locale, type), searchSettings, {
    timeOut: TIME_OUT.last,
  });
  // The settings for categories and offers have the `indexName` of the search. Their own index is in the first sort order.
  const [first] = type ? sortsOf(answer) : [];
  const settings = first ? { ...answer, indexName: first.key } : answer;
  store.dispatch(setAlgoliaSettings({ purpose, settings }));
  return settings;
}

/** The search settings, which are requested once. */
export async function settingsFor(purpose: SearchPurpose) {
  const known = getSearchSettings(purpose)();
  if (known) return known;
  const pending = requested.get(purpose) ?? requestSettings(purpose);
  requested.set(purpose, pending);
  return pending.finally(() => requested.delete(purpose));
}

/** Queries the hosted search. After a refused key or an unknown index, the next search requests new settings. */
export async function search(...query: Parameters<typeof searchHosted>) {
  try {
    return await searchHosted(...query);
  } catch (failure) {
    const status = statusOf(failure);
    if (status === 401 || status === 403 || status === 404) store.dispatch(clearAlgoliaSettings());
    throw withoutStatus(failure);
  }
}

export interface Findings {
  /** Suggested searches. */
  suggestions: string[];
  /** The first matching products. */
  products: ListedProduct[];
}

async function lookUp(text: string, signal: AbortSignal): Promise<Findings> {
  const settings = await settingsFor('search');
  const [first, second] = await search(settings, suggestionQueries(settings, text), signal);
  const suggestions = suggestionsIn(first);
  const found = searchAnswer(second);
  if (!suggestions || (text && !found)) throw new HttpFailure('The search answered in an unexpected shape');
  if (!text && suggestions.length)
    store.dispatch(initTrendingSearch({ language: i18n.locale, queries: suggestions }));
  return { suggestions, products: listedProducts(i18n.locale, 'index')(found?.hits) };
}

/**
 * Loads the suggestions for the text of a search box. A newer text cancels the request for the one before. Answers are
 * cached, so that a deleted letter needs no request.
 */
export function createLookup() {
  const answers = new Map<string, Findings>();
  let request = new AbortController();
  return {
    /** Returns undefined when it was called again before the response. */
    async find(text: string) {
      request.abort();
      request = new AbortController();
      const { signal } = request;
      try {
        const findings = answers.get(text) ?? (await lookUp(text, signal));
        answers.set(text, findings);
        return signal.aborted ? undefined : findings;
      } catch (failure) {
        if (signal.aborted) return undefined;
        throw failure;
      }
    },
    forget: () => answers.clear(),
  };
}
