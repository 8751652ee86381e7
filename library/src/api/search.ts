import type { SearchSettings } from '../domain/listing/searchIndex';
import { always, list, or, raw } from '../domain/read';
import type { Language } from '../i18n';
import { call } from './call';
import { api_environments } from './environments';
import { gateway } from './gateway';

export const ALGOLIA_SETTINGS = (language: Language, type?: string) =>
  type ? gateway`${language}/search-settings?type=${type}` : gateway`${language}/search-settings`;

interface SearchQuery {
  indexName: string;
  [parameter: string]: unknown;
}

const answers = always({ results: or(list(or(raw, {})), []) });

/** Asks the hosted search; it answers each question in its place. Each application has a host of its own there. */
export async function searchHosted(
  { application_id, api_key }: SearchSettings,
  requests: SearchQuery[],
  signal?: AbortSignal,
) {
  const host = api_environments.hosted_search || `https://${application_id.toLowerCase()}-dsn.algolia.net`;
  const { data } = await call(`${host}/1/indexes/*/queries`, {
    method: 'POST',
    headers: { 'x-algolia-application-id': application_id, 'x-algolia-api-key': api_key },
    body: { requests },
    signal,
  });
  return answers(data).results;
}
