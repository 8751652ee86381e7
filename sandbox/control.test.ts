import { expect, test, vi } from 'vitest';
import { development } from '../src/config/development';
import { createSandbox } from './app';

test('a fault changes only the responses to matching requests, as many times as set, and a reset removes it', async () => {
  const sandbox = createSandbox();
  const post = (path: string, body: unknown = {}) =>
    sandbox.request(path, { method: 'POST', body: JSON.stringify(body) });
  const statuses = async (path: string, times: number) => {
    const seen = [];
    for (let time = 0; time < times; time += 1) seen.push((await post(path)).status);
    return seen;
  };

  await post('/_sandbox/faults', { path: 'remoteConfig', status: 503, times: 2 });
  await post('/_sandbox/faults', { path: '/analytics/', body: 'not { json' });
  expect(await statuses('/services/remoteConfig/fetch', 3)).toEqual([503, 503, 200]);
  expect(await (await post('/services/analytics/event')).text()).toBe('not { json');
  const received = await (await sandbox.request('/_sandbox/requests')).json();
  expect(received.map(({ status }: { status: number }) => status)).toEqual([503, 503, 200, 200]);

  await post('/_sandbox/faults', { path: 'loadBanner', sent: 'HOME_SUN', status: 500 });
  const key = development.personalisationKey;
  const banner = (campaign: string) => post('/services/personalisation/loadBanner', { campaign, key });
  expect([(await banner('HOME_SUN_BANNER')).status, (await banner('DEMO_BANNER')).status]).toEqual([
    500, 200,
  ]);

  await post('/_sandbox/reset');
  expect(await (await post('/services/analytics/event', { name: 'x' })).json()).toEqual({});
  expect(await (await sandbox.request('/_sandbox/events')).json()).toEqual([
    { service: 'analytics', name: 'event', data: { name: 'x' } },
  ]);
});

test.each([
  [200, 'a tool on this machine', 'localhost:4000'],
  [200, 'the app with live reload', 'localhost:4000', 'http://localhost:8081'],
  [200, 'a page of the sandbox at its address for phones', '192.168.1.10:4000', 'http://192.168.1.10:4000'],
  [403, 'a page of another site', 'localhost:4000', 'https://example.com'],
  [403, 'a page in a sandboxed frame', 'localhost:4000', 'null'],
  [403, 'a page that uses DNS rebinding, without an Origin header', 'rebound.example.com:4000'],
  [
    403,
    'a page that uses DNS rebinding, with an Origin header',
    'rebound.example.com:4000',
    'http://rebound.example.com:4000',
  ],
])('the control endpoints return %i to %s', async (status, _, host, origin = '') => {
  const headers = origin ? { origin } : undefined;
  const answer = await createSandbox().request(`http://${host}/_sandbox/requests`, { headers });
  expect(answer.status).toBe(status);
});

test.each([
  [200, 'this machine', '192.168.1.10'],
  [403, 'another machine', '192.168.1.20'],
  [200, 'another machine while OPEN_CONTROL is set', '192.168.1.20', '1'],
])('the control endpoints return %i to requests from %s', async (status, _, remoteAddress, setting = '') => {
  vi.stubEnv('OPEN_CONTROL', setting);
  const incoming = { socket: { remoteAddress, localAddress: '192.168.1.10' } };
  const answer = await createSandbox().request('http://192.168.1.10/_sandbox/requests', {}, { incoming });
  expect(answer.status).toBe(status);
});
