import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../sandbox/connect';
import { handleDeeplinkScreen, openWebAddress } from './links';

const sendEvent = vi.hoisted(() => vi.fn());
vi.mock('../platform/sdk/wire', () => ({ sendEvent }));

const indirect = '/rest/v1/deeplink?url=/en/lips/product-list';

test.each<[string, string, number, object, string | undefined]>([
  [
    'opens the link that the shop returns for it',
    indirect,
    200,
    { deeplink: '/rest/v1/category/7/product-list' },
    '/rest/v1/category/7/product-list',
  ],
  ['is opened as it is when the request fails', indirect, 500, {}, indirect],
  ['opens nothing when the response has no link', indirect, 200, {}, undefined],
])('an indirect link %s', async (_, link, status, body, opened) => {
  vi.stubGlobal('fetch', async () => Response.json(body, { status }));
  const navigate = vi.fn();
  await handleDeeplinkScreen(link, { navigate, push: vi.fn() });
  expect(navigate.mock.calls.map(([route, params]) => [route, params.url])).toEqual(
    opened ? [['ProductListPage', opened]] : [],
  );
  expect(sendEvent).toHaveBeenLastCalledWith(
    'performance',
    'httpMetric',
    expect.objectContaining({ method: 'GET', responseCode: status }),
  );
});

test.each(['/en/a?b=c&d=e#f', '/en/%D8%B9?b=%26'])(
  'the whole web address is sent to the shop, whether it is escaped or not: %s',
  async (url) => {
    const sandbox = connectSandbox();
    await sandbox.overrideResponse({
      path: 'deeplink',
      body: { deeplink: '/rest/v1/category/7/product-list' },
    });
    const navigate = vi.fn();
    await openWebAddress(url, { navigate, push: vi.fn() });
    const [{ query }] = await sandbox.received('deeplink');
    expect(query).toEqual({ url: decodeURIComponent(url) });
    expect(navigate).toHaveBeenCalledWith('ProductListPage', expect.anything());
  },
);

test.each([
  ['web address', openWebAddress, '/en/a'],
  ['indirect link', handleDeeplinkScreen, indirect],
])('a second %s that is opened while the first one is looked up takes its place', async (_, open, link) => {
  const sandbox = connectSandbox();
  const navigate = vi.fn();
  const openings = [];
  for (const id of [1, 2]) {
    const body = { deeplink: `/rest/v1/category/${id}/product-list` };
    await sandbox.overrideResponse({ path: 'deeplink', body, delay: 100, times: 1 });
    openings.push(open(link, { navigate, push: vi.fn() }));
    await vi.waitFor(async () => expect(await sandbox.received('deeplink')).toHaveLength(id));
  }
  await Promise.all(openings);
  expect(navigate.mock.calls).toEqual([['ProductListPage', { url: '/rest/v1/category/2/product-list' }]]);
});
