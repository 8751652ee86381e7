import { beforeEach, expect, test, vi } from 'vitest';

const said = vi.hoisted(() => [] as { name: string; data: unknown }[]);
vi.mock('../../platform/sdk/wire', () => ({
  sendEvent: (_service: string, name: string, data: unknown) => said.push({ name, data }),
}));

beforeEach(() => {
  said.length = 0;
  vi.resetModules();
  localStorage.setItem('cookieID', 'cookie-7');
});

/** Imports the service as a new start of the app does. */
async function start(isEventEnabled?: boolean) {
  const { store } = await import('../../state/store');
  const { addMarketConfig, setExponeaKeys } = await import('../../state/app');
  const { getSelectedStore } = await import('../../state/selection');
  const { MARKET_CONFIG } = await import('../../domain/markets');
  store.dispatch(addMarketConfig({ ...MARKET_CONFIG, isEventEnabled }));
  store.dispatch(getSelectedStore('kwt'));
  store.dispatch(setExponeaKeys({ projectToken: '1', authToken: '2', address: 'https://events.example' }));
  return { ...(await import('./customerData')), ...(await import('./screenNames')) };
}

test("events have the app's language and the market's currency, and wait until the service is set up", async () => {
  const service = await start();
  service.pageVisit('Home Page');
  expect(said).toEqual([]);

  await service.setupExponea('group');
  expect(said.map(({ name }) => name)).toEqual(['configure', 'trackEvent', 'trackEvent']);
  expect(said[0].data).toMatchObject({ projectToken: '1', baseUrl: 'https://events.example' });
  expect(said[1].data).toEqual({
    cookie: 'cookie-7',
    event: 'page_visit',
    properties: {
      market: 'UAE', // The default: this configuration has no `market_name`.
      language: 'en',
      pageName: 'Home Page',
      currency: 'KWD',
      brand: '',
      os: 'android',
    },
  });
});

test('when the remote configuration switches events off, nothing is sent', async () => {
  const service = await start(false);
  await service.setupExponea('group');
  service.pageVisit('Home Page');
  service.setupUserIdentity({ email: 'a@example.com' }, {});
  expect(said).toEqual([]);
});
