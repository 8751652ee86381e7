import { Hono } from 'hono';
import { shopfrontOf } from '../visit';
import type { SandboxEnv } from '../world';
import { countValues, filterRecords, valuesAt, type Fields, type Narrowing } from './filters';
import { recordsIn } from './indexes';
import { access } from './settings';

interface Query extends Narrowing {
  indexName: string;
  query?: string;
  page?: number;
  hitsPerPage?: number;
  facets?: string[];
  maxValuesPerFacet?: number;
}

function answer(records: Fields[], asked: Query) {
  const { indexName, query = '', page = 0, hitsPerPage = 20, facets = [], maxValuesPerFacet = 100 } = asked;
  const found = filterRecords(records, asked);
  const counts = facets.map(
    (name) => [name, countValues(found.flatMap(valuesAt(name))).slice(0, maxValuesPerFacet)] as const,
  );
  return {
    hits: found.slice(page * hitsPerPage, (page + 1) * hitsPerPage),
    nbHits: found.length,
    page,
    nbPages: Math.ceil(found.length / hitsPerPage),
    hitsPerPage,
    facets: Object.fromEntries(
      counts
        .filter(([, values]) => values.length)
        .map(([name, values]) => [name, Object.fromEntries(values)]),
    ),
    exhaustiveNbHits: true,
    query,
    params: '',
    index: indexName,
    processingTimeMS: 1,
  };
}

/**
 * The hosted search, with the interface that its own client expects. Give the client this address as its host:
 * `{ url: 'localhost:4000/hosted-search', accept: 'readWrite', protocol: 'http' }`.
 */
export const hostedSearch = new Hono<SandboxEnv>()
  .use(async (c, next) => {
    const sent = (name: string) => c.req.header(name) ?? c.req.query(name);
    const isKnown =
      sent('x-algolia-application-id') === access.application_id &&
      sent('x-algolia-api-key') === access.api_key;
    if (!isKnown) return c.json({ message: 'Invalid Application-ID or API key', status: 403 }, 403);
    await next();
  })
  .post('/1/indexes/*/queries', async (c) => {
    const { requests } = await c.req.json<{ requests: Query[] }>();
    const { origin } = shopfrontOf(c);
    const results = [];
    for (const asked of requests) {
      const records = recordsIn(asked.indexName, asked.query ?? '', origin);
      if (!records) return c.json({ message: `Index ${asked.indexName} does not exist`, status: 404 }, 404);
      results.push(answer(records, asked));
    }
    return c.json({ results });
  })
  .onError((error, c) => {
    if (error instanceof SyntaxError) return c.json({ message: error.message, status: 400 }, 400);
    throw error;
  });
