import { expect, onTestFinished, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { GET_AREA_LIST } from '../../api/addresses';
import { request } from '../../api/request';
import { untouched } from '../../domain/read';
import { appNavigation } from '../../navigation';
import { startErrorNavigation } from '../errorNavigation';
import { requestShopStatus } from './shopStatus';

test.each([
  ['one service is out of order', 'address-locations', []],
  ['the shop is closed', '', ['MaintenancePage']],
])('when %s, one request finds out whether the maintenance page has to open', async (_, path, opened) => {
  const sandbox = connectSandbox();
  const navigate = vi.fn();
  appNavigation.replace({ navigate });
  onTestFinished(startErrorNavigation(async () => (await requestShopStatus()) === 'closed'));
  await sandbox.overrideResponse({ path, status: 503 });
  await Promise.allSettled([
    request(GET_AREA_LIST('AE'), untouched),
    request(GET_AREA_LIST('KW'), untouched),
  ]);
  expect(await requestShopStatus()).toBe(opened.length ? 'closed' : 'open');
  expect(await sandbox.received('isEmailAvailable')).toHaveLength(1);
  expect([...new Set(navigate.mock.calls.flat())]).toEqual(opened);
});
