import { beforeEach, expect, test } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { getCustomer } from '../../state/account';
import { getUserToken, isGuestUser } from '../../state/login';
import { restored, store } from '../../state/store';
import { completeRestoredSession } from './restoredSession';

let sandbox: ReturnType<typeof connectSandbox>;
beforeEach(() => {
  sandbox = connectSandbox();
});

test('a restored session without a customer is completed, and kept while the back end fails', async () => {
  const userToken = await sandbox.signIn();
  store.dispatch(restored({ LoginReducer: { userToken } }));
  await sandbox.order({ path: 'customers/me', status: 500, times: 1 });
  await completeRestoredSession();
  expect([isGuestUser(), getUserToken()]).toEqual([true, userToken]);
  await completeRestoredSession();
  expect([isGuestUser(), getCustomer().firstname]).toEqual([false, 'Layla']);
});

test('a restored session that has ended is deleted', async () => {
  store.dispatch(restored({ LoginReducer: { userToken: 'old' } }));
  await completeRestoredSession();
  expect(getUserToken()).toBe('');
});
