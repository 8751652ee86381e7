import { expect, test, vi } from 'vitest';
import { handleDeeplinkScreen } from './links';

const told = vi.hoisted(() => vi.fn());
vi.mock('../platform/sdk/wire', () => ({ tell: told }));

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
