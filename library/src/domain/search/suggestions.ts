import { indexNameOf, type SearchSettings } from '../listing/searchIndex';
import { list, needed, or, record, text } from '../read';
import { captilaizeString } from '../texts';

const SHOWN = 4;

/** The queries for the text of the search box: suggested searches, and the first matching products. */
export function suggestionQueries(settings: SearchSettings, query: string) {
  const indexName = indexNameOf(settings);
  const suggestions = { indexName: `${indexName}_query`, query, hitsPerPage: SHOWN };
  const products = { indexName, query, hitsPerPage: SHOWN, filters: 'stock>0' };
  return query ? [suggestions, products] : [suggestions];
}

const answer = record({ hits: or(list(record({ query: needed(text) })), []) });
/** The suggested searches in a response of the index. */
export const suggestionsIn = (input: unknown) => answer(input)?.hits.map(({ query }) => query);

/** Capitalises each word and keeps the blanks between them. */
export const suggestionLabel = (query: string) => query.trim().split(' ').map(captilaizeString).join(' ');

/** Whether the suggestions for one text can be shown for another until its own have loaded. */
export const canShareSuggestions = (one: string, other: string) =>
  !!one && !!other && (one.startsWith(other) || other.startsWith(one));

const REFUSED = /[^A-Za-z0-9 \-\u0600-\u06FF]/g;

/**
 * Whether the search box accepts a change. Most punctuation and accented letters can't be added. Those of the previous
 * text, such as a suggestion's, may stay.
 */
export function isAccepted(text: string, before: string) {
  const countIn = (whole: string, character: string) => whole.split(character).length;
  return (text.match(REFUSED) ?? []).every(
    (character) => countIn(text, character) <= countIn(before, character),
  );
}
