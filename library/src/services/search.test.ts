import { beforeEach, expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../sandbox/connect';
import { createSandbox } from '../../../sandbox/app';
import { access } from '../../../sandbox/search/settings';
import { searchHosted } from '../api/search';
import { api_environments } from '../api/environments';
import { events } from '../events';
import { getTrendingSearches } from '../state/home';
import { doLogout } from '../state/session';
import { store } from '../state/store';
import { createLookup, settingsFor } from './search';

let sandbox: ReturnType<typeof connectSandbox>;
beforeEach(() => {
  sandbox = connectSandbox();
  store.dispatch(doLogout());
});

const asked = async () =>
  (await sandbox.received('queries')).map(({ body }) =>
    (body as { requests: { query: string }[] }).requests.map(({ query }) => query),
  );

test('each typed letter sends one request and cancels the one before, and a deleted letter sends none', async () => {
  const lookup = createLookup();
  await lookup.find('li');
  const send = vi.spyOn(globalThis, 'fetch');
  await sandbox.overrideResponse({ path: 'queries', delay: 200, times: 1 });
  const first = lookup.find('lip');
  await vi.waitFor(async () => expect(await asked()).toHaveLength(2));
  const [late, latest] = await Promise.all([first, lookup.find('lips')]);
  expect(send.mock.calls.map(([, init]) => init?.signal?.aborted)).toEqual([true, false]);
  expect(late).toBeUndefined();
  expect(latest?.suggestions).toContain('lipstick');
  expect(latest?.products).toHaveLength(4);
  expect((await lookup.find('li'))?.products).toHaveLength(4);
  expect(await asked()).toEqual([
    ['li', 'li'],
    ['lip', 'lip'],
    ['lips', 'lips'],
  ]);
  lookup.forget();
  await lookup.find('li');
  expect(await asked()).toHaveLength(4);
});

test.each([
  ['search-settings', { status: 404 }],
  ['search-settings', { body: { application_id: '', api_key: '' } }],
  ['search-settings', { body: { application_id: 'SANDBOX', api_key: 'expired' } }],
  ['search-settings', { body: { ...access, indexName: 'renamed' } }],
  ['queries', { status: 500 }],
  ['queries', { body: {} }],
])(
  'a failure of %s throws instead of giving an empty result, and the next search succeeds',
  async (path, fault) => {
    const missing = vi.fn();
    const stop = events.on('PagenotFound', missing);
    const lookup = createLookup();
    await sandbox.overrideResponse({ path, ...fault, times: 1 });
    await expect(lookup.find('lip')).rejects.toThrow();
    expect((await lookup.find('lip'))?.products).toHaveLength(4);
    expect(missing).not.toHaveBeenCalled();
    stop();
  },
);

test('an empty search returns the trending searches and stores them', async () => {
  const found = await createLookup().find('');
  expect(found).toMatchObject({ suggestions: { length: 4 }, products: [] });
  expect(getTrendingSearches()).toEqual(found?.suggestions);
  expect(await asked()).toEqual([['']]);
});

test('the search settings are requested once, however often they are needed', async () => {
  await Promise.all([settingsFor('search'), settingsFor('search')]);
  await settingsFor('search');
  expect(await sandbox.received('search-settings')).toHaveLength(1);
});

test('the request for the search settings fails after 15 seconds without a response', async () => {
  vi.useFakeTimers();
  vi.stubGlobal(
    'fetch',
    (_: string, init: RequestInit) =>
      new Promise((_, fail) => init.signal!.addEventListener('abort', () => fail(new Error('Aborted')))),
  );
  const failure = expect(settingsFor('search')).rejects.toThrow('Aborted');
  await vi.advanceTimersByTimeAsync(15_000);
  vi.useRealTimers();
  await failure;
});

test('when a search host fails, the next one is used, also for later searches', async () => {
  const settings = await settingsFor('search');
  api_environments.hosted_search = '';
  const world = createSandbox();
  const hosts: string[] = [];
  vi.stubGlobal('fetch', (address: string, init: RequestInit) => {
    const { host, pathname } = new URL(address);
    hosts.push(host);
    if (hosts.length === 1) return Promise.reject(new TypeError('No route'));
    if (hosts.length === 2) return Promise.resolve(new Response('', { status: 503 }));
    return world.request(`http://localhost/hosted-search${pathname}`, init);
  });
  const search = () => searchHosted(settings, [{ indexName: 'mirel_uae_en', query: 'lip' }]);
  expect(await search()).toHaveLength(1);
  await search();
  await expect(searchHosted(settings, [{ indexName: 'unknown' }])).rejects.toThrow('404');
  expect(hosts).toEqual([
    'sandbox-dsn.algolia.net',
    'sandbox-1.algolianet.com',
    'sandbox-2.algolianet.com',
    'sandbox-2.algolianet.com',
    'sandbox-2.algolianet.com',
  ]);
});

test('on a slow connection, only the first search host gets little time', async () => {
  const settings = await settingsFor('search');
  api_environments.hosted_search = '';
  vi.useFakeTimers();
  vi.stubGlobal(
    'fetch',
    (_: string, init: RequestInit) =>
      new Promise((answer, fail) => {
        init.signal!.addEventListener('abort', () => fail(new Error('Aborted')));
        setTimeout(() => answer(Response.json({ results: [{}] })), 5000);
      }),
  );
  const found = searchHosted(settings, []);
  await vi.advanceTimersByTimeAsync(9000);
  vi.useRealTimers();
  expect(await found).toEqual([{}]);
});
