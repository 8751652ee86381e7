import { indexOf, type SearchSettings } from '../listing/searchIndex';
import { filled, list, needed, or, record } from '../read';
import { captilaizeString } from '../texts';

const SHOWN = 4;

/** The queries for a text in the search box: what others search for, and the products that match it best. */
export function suggestionQueries(settings: SearchSettings, query: string) {
  const indexName = indexOf(settings);
  const suggestions = { indexName: `${indexName}_query`, query, hitsPerPage: SHOWN };
  const products = { indexName, query, hitsPerPage: SHOWN, filters: 'stock>0' };
  return query ? [suggestions, products] : [suggestions];
}

const answer = record({ hits: or(list(record({ query: needed(filled) })), []) });
/** Reads the answer of the suggestion index. */
export const suggestionsIn = (input: unknown) => answer(input)?.hits.map(({ query }) => query);

/** "lip balm" reads "Lip Balm". Blanks stay as they are. */
export const suggestionLabel = (query: string) => query.trim().split(' ').map(captilaizeString).join(' ');

const REFUSED = /[^A-Za-z0-9 \-\u0600-\u06FF]/g;

/**
 * Whether the search box takes a change. It refuses most punctuation and accented letters, unless they came with a text
 * that was searched for elsewhere.
 */
export function isAccepted(text: string, before: string) {
  const countIn = (whole: string, character: string) => whole.split(character).length;
  return (text.match(REFUSED) ?? []).every(
    (character) => countIn(text, character) <= countIn(before, character),
  );
}
