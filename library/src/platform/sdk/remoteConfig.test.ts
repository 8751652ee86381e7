import { beforeEach, expect, test, vi } from 'vitest';

const INTERVAL = 300_000;

const secrets = vi.hoisted(() => new Map<string, string>());
vi.mock('../protectedStorage', () => ({
  protectedStorage: {
    get: async (key: string) => secrets.get(key) ?? null,
    set: async (key: string, value: string) => void secrets.set(key, value),
  },
}));

let service: () => Response;
let requestCount: number;

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'] });
  requestCount = 0;
  vi.stubGlobal('fetch', async () => {
    requestCount += 1;
    return service();
  });
});

/** Another start of the app on the same device. */
async function start() {
  vi.resetModules();
  const { remoteConfig } = await import('./remoteConfig');
  remoteConfig.setSettings({ minimumFetchIntervalMillis: INTERVAL });
  return remoteConfig;
}

const answer = (greeting: string) => () => Response.json({ greeting, flag: 'true' });

test('the configuration is requested again only after the interval, even if the app restarts in between', async () => {
  service = answer('hello');
  await (await start()).fetchAndActivate();
  await vi.waitUntil(() => localStorage.getItem('remoteConfig'));

  service = answer('changed');
  vi.setSystemTime(Date.now() + INTERVAL * 0.9);
  const again = await start();
  await again.fetchAndActivate();
  expect(again.getValue('greeting').asString()).toBe('hello');
  expect(requestCount).toBe(1);

  localStorage.removeItem('remoteConfig');
  vi.setSystemTime(Date.now() + INTERVAL * 0.1);
  await again.fetchAndActivate();
  expect(again.getValue('greeting').asString()).toBe('changed');
  expect(requestCount).toBe(2);
  await vi.waitUntil(() => localStorage.getItem('remoteConfig')); // Else it is stored during the next test.
});

test('if the service fails, fetchAndActivate rejects and the last values stay', async () => {
  service = answer('hello');
  await (await start()).fetchAndActivate();
  await vi.waitUntil(() => localStorage.getItem('remoteConfig'));

  service = () => new Response('', { status: 503 });
  vi.setSystemTime(Date.now() + INTERVAL);
  const again = await start();
  await expect(again.fetchAndActivate()).rejects.toThrow('503');
  expect(again.getValue('greeting').asString()).toBe('hello');
  expect(again.getValue('flag').asBoolean()).toBe(true);
  expect(again.getValue('absent').asString()).toBe('');
  expect(again.getValue('absent').asBoolean()).toBe(false);
});

test('the configuration is encrypted on the device', async () => {
  service = answer('a key of another service');
  await (await start()).fetchAndActivate();
  await vi.waitUntil(() => localStorage.getItem('remoteConfig'));
  expect(localStorage.getItem('remoteConfig')).not.toContain('another service');
});
