import { beforeEach, expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../sandbox/connect';
import { MARKET_CONFIG } from '../domain/markets';
import { personalisation } from '../platform/sdk/personalisation';
import { addMarketConfig } from '../state/app';
import { getSelectedStore } from '../state/selection';
import { store } from '../state/store';
import { startWorkflows } from '../state/engine';
import { homeWatchers } from '../workflows/home';
import { keepHomePageFresh, loadHomePage, refreshHomePage } from './home';
import { sendCurrentPage } from './analytics/personalisation';
import { DiscoverReducer } from '../state/home';

startWorkflows([homeWatchers]);

let sandbox: ReturnType<typeof connectSandbox>;
const pass = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds);
const loads = async () => (await sandbox.received('page/advanced')).length;
/** The evaluators that the service got with the last request of this kind. */
const known = async (question: string) =>
  ((await sandbox.received(question)).at(-1)?.body as { evaluators: object } | undefined)?.evaluators;

beforeEach(async () => {
  vi.useFakeTimers();
  sandbox = connectSandbox();
  store.dispatch(addMarketConfig(MARKET_CONFIG));
});

test('a refresh does not repeat a running load, and a loaded home page counts as fresh for five minutes', async () => {
  loadHomePage();
  refreshHomePage();
  await pass(2000);
  keepHomePageFresh();
  await pass(0);
  expect(await loads()).toBe(1);
  refreshHomePage();
  await pass(2000);
  expect(await loads()).toBe(2);
  await pass(4 * 60_000);
  keepHomePageFresh();
  await pass(0);
  expect(await loads()).toBe(2);
  await pass(60_000);
  keepHomePageFresh();
  await pass(0);
  expect(await loads()).toBe(3);
});

test('banners are requested only after the personalisation service knows the page, the language and the market', async () => {
  store.dispatch(getSelectedStore('kwt'));
  await pass(1000); // The pages of earlier tests have waited for a market, and request their recommendations now.
  await sandbox.overrideResponse({ path: 'getSmartVariables', delay: 1500, times: 1 });
  sendCurrentPage('DISCOVER');
  loadHomePage();
  await pass(1400);
  expect(await sandbox.received('loadBanner')).toEqual([]);
  await pass(3000);
  expect(await known('loadBanner')).toEqual({
    1737: ['DISCOVER'],
    1729: ['en'],
    1731: ['en'],
    1733: ['kwt'],
  });
  const { discoverdata } = DiscoverReducer();
  expect(discoverdata.some(({ json }) => json)).toBe(true);
});

test('the id of the market is requested three times, then a default is used and the home page is shown', async () => {
  store.dispatch(getSelectedStore('qat'));
  await personalisation.setEvaluators({ 1737: ['ELSEWHERE'] }); // Clears the cached variables.
  await sandbox.overrideResponse({ path: 'getSmartVariables', sent: '"market"', body: {} });
  sendCurrentPage('DISCOVER');
  loadHomePage();
  await pass(2499);
  const asked = async () => {
    const questions = await sandbox.received('getSmartVariables');
    return questions.filter(({ body }) => (body as { names: string[] }).names.includes('market')).length;
  };
  expect([await asked(), await sandbox.received('loadBanner')]).toEqual([2, []]);
  await pass(501);
  expect([await asked(), DiscoverReducer().loading]).toEqual([3, false]);
  expect(await known('loadBanner')).toMatchObject({ 1733: ['qat'] });
});
