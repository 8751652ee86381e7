import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../sandbox/connect';
import { handleDeeplinkScreen, openWebAddress } from './links';

const told = vi.hoisted(() => vi.fn());
vi.mock('../platform/sdk/wire', () => ({ sendEvent: told }));

const indirect = '/rest/v1/deeplink?url=/en/lips/product-list';

test.each<[string, string, number, object, string | undefined]>([
  [
    'is looked up',
    indirect,
    200,
    { deeplink: '/rest/v1/category/7/product-list' },
    '/rest/v1/category/7/product-list',
  ],
  ['is taken as it is when the look-up fails', indirect, 500, {}, indirect],
  ['leads nowhere when it stands for nothing', indirect, 200, {}, undefined],
])('an indirect link %s', async (_, link, status, body, opened) => {
  vi.stubGlobal('fetch', async () => Response.json(body, { status }));
  const navigate = vi.fn();
  await handleDeeplinkScreen(link, { navigate, push: vi.fn() });
  expect(navigate.mock.calls.map(([route, params]) => [route, params.url])).toEqual(
    opened ? [['ProductListPage', opened]] : [],
  );
  expect(told).toHaveBeenLastCalledWith(
    'performance',
    'httpMetric',
    expect.objectContaining({ method: 'GET', responseCode: status }),
  );
});

test.each(['/en/a?b=c&d=e#f', '/en/%D8%B9?b=%26'])(
  'a web address is sent whole, escaped already or not: %s',
  async (url) => {
    const sandbox = connectSandbox();
    await sandbox.addFault({ path: 'deeplink', body: { deeplink: '/rest/v1/category/7/product-list' } });
    const navigate = vi.fn();
    await openWebAddress(url, { navigate, push: vi.fn() });
    const [{ query }] = await sandbox.received('deeplink');
    expect(query).toEqual({ url: decodeURIComponent(url) });
    expect(navigate).toHaveBeenCalledWith('ProductListPage', expect.anything());
  },
);

test('of two web addresses only the newer one opens', async () => {
  const sandbox = connectSandbox();
  const answer = (id: number, delay = 0) =>
    sandbox.addFault({
      path: 'deeplink',
      body: { deeplink: `/rest/v1/category/${id}/product-list` },
      delay,
      times: 1,
    });
  await answer(1, 50);
  await answer(2);
  const navigate = vi.fn();
  await Promise.all(['/en/a', '/en/b'].map((url) => openWebAddress(url, { navigate, push: vi.fn() })));
  expect(navigate).toHaveBeenCalledTimes(1);
});
