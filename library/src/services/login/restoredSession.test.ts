import { beforeEach, expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { retryFailed } from '../../platform/retry';
import { getCustomer } from '../../state/account';
import { getUserToken, isGuestUser } from '../../state/login';
import { restored, store } from '../../state/store';
import { completeRestoredSession } from './restoredSession';

vi.mock('../../platform/network', () => ({ onNetwork: () => undefined }));

let sandbox: ReturnType<typeof connectSandbox>;
beforeEach(() => {
  sandbox = connectSandbox();
});

test("a restored session stays when the customer's record can't be loaded, and is completed at the next try", async () => {
  const userToken = await sandbox.signIn();
  store.dispatch(restored({ LoginReducer: { userToken } }));
  await sandbox.overrideResponse({ path: 'customers/me', status: 500, times: 1 });
  await completeRestoredSession();
  expect([isGuestUser(), getUserToken()]).toEqual([true, userToken]);
  retryFailed();
  await vi.waitFor(() => expect(isGuestUser()).toBe(false));
  expect(getCustomer().firstname).toBe('Layla');
});

test('a restored session that the shop has ended is deleted', async () => {
  store.dispatch(restored({ LoginReducer: { userToken: 'old' } }));
  await completeRestoredSession();
  expect(getUserToken()).toBe('');
});
