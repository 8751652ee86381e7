import { beforeEach, expect, test } from 'vitest';
import { products } from '../../../sandbox/catalogue';
import { connectSandbox } from '../../../sandbox/connect';
import { toggleOption, type Selection } from '../domain/listing/facets';
import { brandConditionOf } from '../domain/listing/searchIndex';
import type { MarketCode } from '../domain/markets';
import { MARKET_CONFIG } from '../domain/markets';
import { addMarketConfig } from '../state/app';
import { startWorkflows } from '../state/engine';
import { clearPLPData, errorPLP, fetchPLP, getListing, type ListingSource } from '../state/listing';
import { getSelectedStore } from '../state/selection';
import { store } from '../state/store';
import { listingWatchers } from './listing';

startWorkflows([listingWatchers]);

let sandbox: ReturnType<typeof connectSandbox>;
const enter = (market: MarketCode) => {
  store.dispatch(addMarketConfig(MARKET_CONFIG));
  store.dispatch(getSelectedStore(market));
};
beforeEach(() => {
  sandbox = connectSandbox();
  enter('are');
  store.dispatch(clearPLPData({ id: 'a' }));
});

const category = (id: number) => ({ url: `/rest/v1/category/${id}/product-list` });

/** Requests a list, and waits until it has loaded or failed. */
async function load(source: ListingSource, more: { selection?: Selection; isLoadingMore?: boolean } = {}) {
  store.dispatch(fetchPLP({ id: 'a', source, ...more }));
  const list = await new Promise<NonNullable<ReturnType<ReturnType<typeof getListing>>>>((resolve) => {
    const stop = store.subscribe(() => {
      const now = getListing('a')();
      if (!now || now.isLoading || now.isLoadingMore) return;
      stop();
      resolve(now);
    });
  });
  return list;
}

test('a list of more than 500 products can be loaded to its end, and has each product once', async () => {
  let list = await load(category(1201));
  expect(list).toMatchObject({ about: { title: expect.any(String) }, products: { length: 24 } });
  while (list.products.length < list.total) list = await load(category(1201), { isLoadingMore: true });
  expect(list.total).toBeGreaterThan(500);
  expect(new Set(list.products.map(({ sku }) => sku)).size).toBe(list.total);
});

test.each<[string, number, MarketCode]>([
  ['the listing service', 1028, 'are'],
  ['the search index', 1041, 'are'],
  ['a search index with both languages', 1041, 'kwt'],
])('%s narrows a list by brand and price, and sorts it', async (_, id, market) => {
  enter(market);
  const first = await load(category(id));
  const facet = (kind: string) => first.facets.find((one) => one.kind === kind || one.key.includes(kind))!;
  const brand = facet('brand');
  const price = facet('price');
  const named = brand.options[0];
  const branded = await load(category(id), { selection: toggleOption(first.selection, brand, named.key) });
  expect(branded.total).toBe(named.count);
  expect(
    branded.products.every(({ gtm_attributes, gtm }) =>
      [gtm_attributes?.brand, gtm?.['gtm-brand']].includes(named.key),
    ),
  ).toBe(true);

  const range = branded.facets.find(({ key }) => key === price.key)!.options.find(({ count }) => count)!;
  const narrow = await load(category(id), { selection: toggleOption(branded.selection, price, range.key) });
  const [start, end] = range.key.split(':').map(Number);
  expect(narrow.total).toBe(range.count);
  expect(narrow.products.every(({ final_price }) => final_price > start && final_price <= end)).toBe(true);

  const cheapest = first.sorts.find(({ key }) => key.endsWith('price_asc'))!.key;
  const sorted = await load(category(id), { selection: { options: {}, sort: cheapest } });
  const prices = sorted.products.map(({ final_price }) => final_price);
  expect(prices).toEqual(prices.toSorted((one, other) => one - other));
});

test.each<[string, ListingSource, (products: object[]) => object]>([
  ['product-list', category(1203), (products) => ({ total: 60, products })],
  ['queries', { purpose: 'search', filters: '' }, (hits) => ({ results: [{ nbHits: 60, hits }] })],
])(
  'the next products can still be loaded after a response to "%s" in which no product is usable',
  async (path, source, answer) => {
    const whole = await load(source);
    const { products } = await load(source, { isLoadingMore: true });
    store.dispatch(clearPLPData({ id: 'a' }));
    await sandbox.overrideResponse({ path, body: answer(whole.products.map(() => ({}))), times: 1 });
    expect((await load(source)).products).toEqual([]);
    expect((await load(source, { isLoadingMore: true })).products).toEqual(products.slice(24));
  },
);

test('once a list has come from an index with both languages, lists of offers in that market use that index, too', async () => {
  enter('kwt');
  await load(category(1041));
  store.dispatch(clearPLPData({ id: 'a' }));
  const { promotion } = products.find((product) => product.promotion && product.stock)!;
  await load({ url: `/rest/v1/promotion/${promotion!.id}/product-list` });
  const [{ body }] = (await sandbox.received('queries')).slice(-1);
  expect(body).toMatchObject({ requests: [{ indexName: 'mirel_kwt' }] });
});

test('the list of an offer has exactly the products of that offer that are in stock', async () => {
  const { promotion } = products.find((product) => product.promotion && product.stock)!;
  const source = { url: `/rest/v1/promotion/${promotion!.id}/product-list` };
  const { products: offered, total } = await load(source);
  expect(total).toBe(products.filter((one) => one.promotion === promotion && one.stock).length);
  expect(offered.every(({ offers }) => offers.some(({ id }) => id === promotion!.id))).toBe(true);
});

test('a brand is found by the spelling in its link, and its list has no filter for brands', async () => {
  const { total, facets } = await load({ purpose: 'search', filters: brandConditionOf('WAJD-ALSAHRA') });
  expect(total).toBe(products.filter(({ brand, stock }) => brand.name.en === 'Wajd Alsahra' && stock).length);
  expect(total).toBeGreaterThan(0);
  expect(facets.map(({ key }) => key)).toContain('final_price');
  expect(facets.map(({ key }) => key)).not.toContain('attr_brand');
});

test('a failed request keeps the products, the filters and the total, and can be repeated', async () => {
  let shown = await load(category(1203));
  const [brand] = shown.facets.filter(({ key }) => key === 'attr_brand');
  const selection = toggleOption(shown.selection, brand, brand.options[0].key);
  for (const more of [{ isLoadingMore: true }, { selection }]) {
    const { products, total } = shown;
    await sandbox.overrideResponse({ path: 'product-list', status: 500, times: 1 });
    const failed = await load(category(1203), more);
    expect(failed).toMatchObject({ selection: shown.selection, total, failed: { status: 500, ...more } });
    expect(failed.products).toEqual(products);
    shown = await load(category(1203), failed.failed);
    expect(shown.failed).toBeUndefined();
    expect(shown.products).not.toEqual(products);
  }
});

test('if the first request fails, a list keeps the sort order that it was opened with', async () => {
  const source = { purpose: 'search', kind: 'results', query: 'cream', filters: '' } as const;
  const selection = { options: {}, sort: 'mirel_uae_en_price_asc' };
  await sandbox.overrideResponse({ path: 'queries', status: 500, times: 1 });
  expect(await load(source, { selection })).toMatchObject({ failed: { selection }, selection });
});

test('a list whose search service is out of order fails without a status, which would open the page of a closed shop', async () => {
  await sandbox.overrideResponse({ path: 'queries', status: 503, times: 1 });
  expect((await load(category(1041))).failed).toEqual({ selection: { options: {} }, isLoadingMore: false });
});

test('an error in one open list does not change another, and a late error does not reopen a closed list', async () => {
  const first = await load(category(1203));
  store.dispatch(fetchPLP({ id: 'b', source: category(1204) }));
  store.dispatch(errorPLP({ id: 'b' }));
  expect(getListing('a')()).toBe(first);
  store.dispatch(clearPLPData({ id: 'b' }));
  store.dispatch(errorPLP({ id: 'b' }));
  expect(getListing('b')()).toBeUndefined();
});

test('a product that the shop lists twice in one answer has one tile', async () => {
  const { products: shown } = await load(category(1203));
  const twice = shown.flatMap(({ sku, title }) => Array(2).fill({ sku, title, final_price: 1 }));
  await sandbox.overrideResponse({ path: 'product-list', body: { total: 96, products: twice } });
  expect((await load(category(1203))).products).toHaveLength(shown.length);
});

test('a list from the listing service that was empty at first gets its filters with the first products', async () => {
  await sandbox.overrideResponse({ path: 'product-list', body: { total: 0 }, times: 1 });
  expect(await load(category(1203))).toMatchObject({ products: [], facets: [] });
  const { facets, sorts } = await load(category(1203));
  expect([facets.length, sorts.length]).not.toContain(0);
});

test('a list from the search index that was empty at first gets its filter options with the first products', async () => {
  const source = { purpose: 'search', filters: brandConditionOf('WAJD-ALSAHRA') } as const;
  await sandbox.overrideResponse({ path: 'queries', body: { results: [{ hits: [], nbHits: 0 }] }, times: 1 });
  const optionsOf = async () => (await load(source)).facets.flatMap(({ options }) => options);
  expect(await optionsOf()).toEqual([]);
  expect(await optionsOf()).not.toEqual([]);
});

test('a late personalised banner appears when the list is loaded anew, not when more products are loaded', async () => {
  await sandbox.overrideResponse({ path: 'loadBanner', delay: 1200, times: 1 });
  const late = await load(category(1024));
  expect(late.products).not.toHaveLength(0);
  expect(late.about.personalised).toBeUndefined();
  const more = await load(category(1024), { isLoadingMore: true });
  expect(more.about.personalised).toBeUndefined();
  const { about, facets, selection } = await load(category(1024));
  expect(about.personalised).toBeDefined();
  const narrowed = await load(category(1024), {
    selection: toggleOption(selection, facets[0], facets[0].options[0].key),
  });
  expect(narrowed.about.personalised).toBe(about.personalised);
});
