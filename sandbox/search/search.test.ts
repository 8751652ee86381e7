import type { MarketCode } from 'brisalde/domain/markets';
import { expect, test } from 'vitest';
import { development } from '../../src/config/development';
import { createSandbox } from '../app';
import { productsOf } from '../catalogue';

const sandbox = createSandbox();

async function gateway(path: string, market: MarketCode) {
  const headers = { dexkey: development.gatewayKeys.prod, market };
  return (await sandbox.request(`/gateway/prod/${path}`, { headers })).json();
}

interface Result {
  nbHits: number;
  hits: { sku: string; query: string; final_price: number }[];
  facets: Record<string, Record<string, number>>;
}

async function search(...requests: object[]): Promise<Result[]> {
  const access = 'x-algolia-application-id=SANDBOX&x-algolia-api-key=sandbox-search';
  const answer = await sandbox.request(`/hosted-search/1/indexes/*/queries?${access}`, {
    method: 'POST',
    body: JSON.stringify({ requests }),
  });
  return (await answer.json()).results;
}

/** For these attributes of the search settings, the app requests other facets, or none. */
const askedFor: Record<string, string[]> = {
  sort_by: [],
  field_category: ['field_category.lvl0', 'field_category.lvl1'],
  attr_color_family: ['attr_color_family.label'],
  'attr_color_family.en': ['attr_color_family.en.value'],
};

test.each<[MarketCode, string, string]>([
  ['are', 'en', ''],
  ['are', 'ar', ''],
  ['kwt', 'en', '?type=plp'],
  ['kwt', 'ar', '?type=promotion'],
])('the search index has the facets and products of lists (%s, %s, "%s")', async (market, language, type) => {
  const { filters } = await gateway(`${language}/search-settings${type}`, market);
  const indexName = filters.sort_by.widget.items[0].value;
  const facets = Object.values<{ identifier: string }>(filters).flatMap(
    ({ identifier }) => askedFor[identifier] ?? identifier,
  );
  const list = await gateway(`${language}/rest/v1/category/1042/product-list`, market);
  const { filter_field, filter_value } = list.algolia_data;
  const [all, women] = await search(
    { indexName, facets },
    { indexName, filters: `stock>0 AND (${filter_field}:"${filter_value}")` },
  );
  expect(Object.keys(all.facets)).toEqual(facets);
  expect(women.nbHits).toBe(productsOf('shop-fragrance/women').filter(({ stock }) => stock).length);
});

test('sorting search results by price changes their order, but not the products', async () => {
  const query = 'rose';
  const [best, cheapest] = await search(
    { indexName: 'mirel_uae_en', query, hitsPerPage: 99 },
    { indexName: 'mirel_uae_en_price_asc', query, hitsPerPage: 99 },
  );
  expect(best.nbHits).toBeGreaterThan(1);
  expect(cheapest.hits.map(({ sku }) => sku).sort()).toEqual(best.hits.map(({ sku }) => sku).sort());
  const prices = cheapest.hits.map(({ final_price }) => final_price);
  expect(prices).toEqual([...prices].sort((a, b) => a - b));
});

test.each(['en', 'ar'])('every suggested search has results (%s)', async (language) => {
  const indexName = `mirel_uae_${language}`;
  const [{ hits }] = await search({ indexName: `${indexName}_query`, hitsPerPage: 1000 });
  expect(hits.length).toBeGreaterThan(100);
  const answers = await search(...hits.map(({ query }) => ({ indexName, query, hitsPerPage: 1 })));
  expect(hits.filter((_, index) => !answers[index].nbHits)).toEqual([]);
});
