import type { SearchSettings } from '../domain/listing/searchIndex';
import { list, needed, or, raw, record } from '../domain/read';
import type { Language } from '../i18n';
import { statusOf, type CallOptions } from './call';
import { api_environments } from './environments';
import { gateway } from './gateway';
import { TimedOut } from './http';
import { request } from './request';

export const ALGOLIA_SETTINGS = (language: Language, type?: string) =>
  type ? gateway`${language}/search-settings?type=${type}` : gateway`${language}/search-settings`;

interface SearchQuery {
  indexName: string;
  [parameter: string]: unknown;
}

/** The hosts of a search application: the nearest one, then its replacements. */
function hostsOf(application: string) {
  if (api_environments.hosted_search) return [api_environments.hosted_search];
  const id = application.toLowerCase();
  return [`${id}-dsn.algolia.net`, ...[1, 2, 3].map((number) => `${id}-${number}.algolianet.com`)].map(
    (host) => `https://${host}`,
  );
}

/** Hosts whose last request failed. They are tried last. */
const failing = new Set<string>();
/** The time-outs in milliseconds: `next` while there is another host to try, `last` for the last host and on a slow connection. */
export const TIME_OUT = { next: 4000, last: 15_000 };

const answers = record({ results: needed(list(or(raw, {}))) });

/** Sends queries to the hosted search in one request, which returns one result each, in their order. */
export async function searchHosted(
  { application_id, api_key }: SearchSettings,
  requests: SearchQuery[],
  signal?: AbortSignal,
) {
  const options: CallOptions = {
    headers: { 'x-algolia-application-id': application_id, 'x-algolia-api-key': api_key },
    question: { requests },
    signal,
  };
  const send = async ([host, ...others]: string[], isSlow = false): Promise<unknown[]> => {
    try {
      const timeOut = others.length && !isSlow ? TIME_OUT.next : TIME_OUT.last;
      const { results } = await request(`${host}/1/indexes/*/queries`, answers, { ...options, timeOut });
      failing.delete(host);
      return results;
    } catch (failure) {
      const isRefused = (statusOf(failure) ?? 500) < 500;
      if (isRefused || signal?.aborted) throw failure;
      failing.add(host);
      const isLate = failure instanceof TimedOut;
      if (!others.length || (isSlow && isLate)) throw failure;
      // After a time-out the connection is probably slow: the next host gets the long time-out, and a second one ends the search.
      return send(others, isSlow || isLate);
    }
  };
  const isFailing = (host: string) => failing.has(host);
  const hosts = hostsOf(application_id);
  return send([...hosts.filter((host) => !isFailing(host)), ...hosts.filter(isFailing)]);
}
