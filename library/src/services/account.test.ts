import { beforeEach, describe, expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../sandbox/connect';
import type { CustomerRecord } from '../domain/account/customer';
import { changedCustomer } from '../domain/account/details';
import { events } from '../events';
import { getCustomer, getSavedAddresses } from '../state/account';
import { doLogout } from '../state/session';
import { restored, store } from '../state/store';
import { fetchUserInfo, updateUserInfo } from './account';

const customer = { id: 7, email: 'noura@example.com', firstname: 'Noura', lastname: 'Ali', group_id: 3 };
const home = { id: 1, city: 'Doha', telephone: '+974 33123456', prefix: null, custom_attributes: [] };

let sandbox: ReturnType<typeof connectSandbox>;
beforeEach(() => {
  sandbox = connectSandbox();
  store.dispatch(restored({ LoginReducer: { userToken: 'token', logedInUserData: { id: 7 } } }));
});

test('a change applies to the newest record, keeps its unknown fields, and waits for the previous change', async () => {
  const answers = [[home], [home, { id: 2 }]].map((addresses) => ({ ...customer, addresses }));
  await sandbox.overrideResponse({ path: 'customers/me', method: 'PUT', body: answers[1], delay: 50 });
  for (const body of answers)
    await sandbox.overrideResponse({ path: 'customers/me', method: 'GET', body, times: 1 });
  const moveTo = (city: string) =>
    updateUserInfo(({ addresses, ...others }: CustomerRecord) => ({
      ...others,
      addresses: [...addresses, { id: 3, city }],
    }));
  await Promise.all([moveTo('Lusail'), moveTo('Wakrah')]);

  const sent = await sandbox.received('customers/me');
  expect(sent.map(({ method }) => method)).toEqual(['GET', 'PUT', 'GET', 'PUT']);
  expect(sent[1].body).toEqual({
    customer: { ...customer, custom_attributes: [], addresses: [home, { id: 3, city: 'Lusail' }] },
  });
  expect(sent[3].body).toMatchObject({
    customer: { addresses: [home, { id: 2 }, { id: 3, city: 'Wakrah' }] },
  });
  expect(getSavedAddresses()).toHaveLength(2);
});

test('after a gateway time-out a change fails if the reloaded record lacks it, even if another field has changed', async () => {
  await sandbox.overrideResponse({ path: 'customers/me', method: 'PUT', status: 504 });
  await sandbox.overrideResponse({ path: 'customers/me', body: customer, times: 1 });
  await sandbox.overrideResponse({ path: 'customers/me', body: { ...customer, addresses: [home] } });
  await expect(updateUserInfo((known) => ({ ...known, firstname: 'Nour' }))).rejects.toThrow();
});

describe('a changed name', () => {
  const rename = (name: string) => updateUserInfo((known) => changedCustomer(known, { name }, '+971'));
  beforeEach(async () => {
    const userToken = await sandbox.signIn();
    store.dispatch(restored({ LoginReducer: { userToken, logedInUserData: { id: 1 } } }));
    await rename('Layla Saleh');
  });

  test('counts as saved after a gateway time-out, although the attributes are the same as before', async () => {
    await sandbox.overrideResponse({ path: 'customers/me', method: 'PUT', status: 504, isLate: true });
    await rename('Layla Nasser');
    expect(getCustomer()).toMatchObject({ lastname: 'Nasser' });
  });

  test('is not replaced by a record that was requested before it was saved', async () => {
    await sandbox.overrideResponse({ path: 'customers/me', method: 'PUT', delay: 100 });
    const change = rename('Layla Nasser');
    await vi.waitFor(async () => expect(await sandbox.received('customers/me')).toHaveLength(4));
    await fetchUserInfo();
    await change;
    expect(getCustomer()).toMatchObject({ lastname: 'Nasser' });
  });
});

test("a customer's change does not wait for a slow request of the previous customer", async () => {
  await sandbox.overrideResponse({ path: 'customers/me', body: customer, delay: 500, times: 1 });
  const first = updateUserInfo((known) => known);
  store.dispatch(restored({ LoginReducer: { userToken: 'another', logedInUserData: { id: 8 } } }));
  await sandbox.overrideResponse({ path: 'customers/me', body: { ...customer, id: 8 } });
  const next = updateUserInfo((known) => known);
  expect(await Promise.race([first, next])).toMatchObject({ id: 8 });
});

test("a sign-out cancels the request for the customer's record, and nothing is stored", async () => {
  await sandbox.overrideResponse({ path: 'customers/me', body: customer, delay: 50 });
  const answer = fetchUserInfo();
  store.dispatch(doLogout());
  await expect(answer).rejects.toThrow('Aborted');
  expect(getCustomer()).toEqual({});
});

test('a change in a session that the shop has ended emits "unauthorized" once', async () => {
  const listener = vi.fn();
  const stop = events.on('unauthorized', listener);
  await expect(updateUserInfo((known) => known)).rejects.toThrow();
  expect(listener).toHaveBeenCalledTimes(1);
  stop();
});
