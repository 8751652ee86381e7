import { LOYALTY_TIME_OUT, ORVI_DICTIONARY } from '../../api/loyalty';
import { request } from '../../api/request';
import { dictionary, type DictionaryName } from '../../domain/loyalty/dictionaries';
import { onRetry } from '../../platform/retry';
import { dictionaryLoaded, getDictionary } from '../../state/loyalty/programme';
import { store } from '../../state/store';

const running = new Map<DictionaryName, Promise<void>>();

/** Resolves when the dictionary is in the store. It is requested once, however many parts of the app need it. */
export async function loadDictionary(name: DictionaryName) {
  if (getDictionary(name)()?.length) return;
  const load =
    running.get(name) ??
    request(ORVI_DICTIONARY(name), dictionary, { quiet: true, timeOut: LOYALTY_TIME_OUT })
      .then(({ items }) => void store.dispatch(dictionaryLoaded({ name, items })))
      .finally(() => running.delete(name));
  running.set(name, load);
  await load;
}

/**
 * Loads a dictionary in the background. After a failure it is empty, until it is loaded again when the network is back or
 * a page is refreshed.
 */
export const fetchDictionary = (name: DictionaryName): void =>
  void loadDictionary(name).catch(() => {
    store.dispatch(dictionaryLoaded({ name, items: [] }));
    onRetry(() => fetchDictionary(name));
  });
