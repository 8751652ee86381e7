import { beforeEach, expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../sandbox/connect';
import { MARKET_CONFIG } from '../domain/markets';
import { personalisation } from '../platform/sdk/personalisation';
import { addMarketConfig } from '../state/app';
import { getSelectedStore } from '../state/selection';
import { store } from '../state/store';
import { startWorkflows } from '../workflows/engine';
import { homeWatchers } from '../workflows/home';
import { loadHomePage, visitHomePage } from './homePage';

startWorkflows(homeWatchers);

let sandbox: ReturnType<typeof connectSandbox>;
const pass = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds);
const loads = async () => (await sandbox.received('page/advanced')).length;
/** What the service knew when it was last asked for something. */
const known = async (question: string) =>
  ((await sandbox.received(question)).at(-1)?.body as { evaluators: object } | undefined)?.evaluators;

beforeEach(async () => {
  vi.useFakeTimers();
  sandbox = connectSandbox();
  store.dispatch(addMarketConfig(MARKET_CONFIG));
});

test('a load that runs will do, unless it began before the service knew where the shopper is', async () => {
  store.dispatch(getSelectedStore('kwt'));
  loadHomePage();
  void visitHomePage();
  await pass(0);
  expect(await loads()).toBe(2);
  await pass(500);
  expect(await known('loadBanner')).toEqual({
    1737: ['DISCOVER'],
    1729: ['en'],
    1731: ['en'],
    1733: ['kwt'],
  });

  void visitHomePage();
  await pass(2000);
  expect(await loads()).toBe(2);
  void visitHomePage();
  await pass(2000);
  expect(await loads()).toBe(3);
});

test('a service that does not know the market yet is asked three times, and holds nothing up', async () => {
  store.dispatch(getSelectedStore('qat'));
  await personalisation.setEvaluators({ 1737: ['ELSEWHERE'] }); // after which it is asked anew
  await sandbox.order({ path: 'getSmartVariable', sent: '"market"', status: 500 });
  const asked = async () => {
    const questions = await sandbox.received('getSmartVariable');
    return questions.filter(({ body }) => (body as { name: string }).name === 'market').length;
  };
  loadHomePage();
  void visitHomePage();
  await pass(2499);
  expect([await asked(), store.getState().DiscoverReducer.loading]).toEqual([2, false]);
  await pass(2000);
  expect([await asked(), await loads()]).toEqual([3, 2]);
  expect(await known('loadBanner')).toMatchObject({ 1733: ['qat'] });
});

test('the service is asked nothing before it has accepted the key, however late that is', async () => {
  await sandbox.order({ path: 'setSecretKey', delay: 1500, body: {} });
  personalisation.setSecretKey('key');
  loadHomePage();
  await pass(1400);
  expect(await sandbox.received('loadBanner')).toEqual([]);
  await pass(3000);
  const { discoverdata } = store.getState().DiscoverReducer;
  expect(discoverdata.some(({ json }) => json)).toBe(true);
});
