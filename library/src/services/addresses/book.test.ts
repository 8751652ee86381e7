import { beforeEach, expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { homeIn } from '../../../../sandbox/gateway/orderHistory';
import { getLogin } from '../../api/account';
import { request } from '../../api/request';
import { text } from '../../domain/read';
import { getSavedAddresses } from '../../state/account';
import { billingAnswered, getDraft } from '../../state/checkout';
import { restored, store } from '../../state/store';
import { deleteAddress, makeDefault, saveAddress } from './book';

const add = { referer: 'my-account', action: 'add' } as const;
const homeInCity = (city: string) => ({ ...homeIn('qat'), region: null, region_id: 0, city });
const book = () =>
  getSavedAddresses().map(({ city, default_shipping: orders, default_billing: bills }) =>
    [city, orders && 'orders', bills && 'bills'].filter(Boolean).join(' '),
  );

let sandbox: ReturnType<typeof connectSandbox>;
beforeEach(async () => {
  sandbox = connectSandbox();
  const body = { username: 'layla@example.com', password: 'Sandbox1!' };
  const userToken = await request(getLogin(), text, { question: body });
  store.dispatch(restored({ LoginReducer: { userToken, logedInUserData: { id: 1 } } }));
  for (const city of ['Doha', 'Lusail', 'Wakrah']) await saveAddress(homeInCity(city), add);
});

test('making an address the default keeps addresses that another device has added, and a failed change alters nothing', async () => {
  const [doha] = getSavedAddresses();
  const stale = store.getState();
  await saveAddress(homeInCity('Khor'), add);
  store.dispatch(restored(stale as Record<string, object>));
  await makeDefault(doha.id!, 'checkout-billing');
  expect(book()).toEqual(['Doha bills', 'Lusail', 'Wakrah', 'Khor orders']);
  await sandbox.overrideResponse({ path: 'customers/me', method: 'PUT', status: 500, times: 1 });
  await expect(makeDefault(doha.id!, 'checkout-shipping')).rejects.toThrow();
  expect(book()).toEqual(['Doha bills', 'Lusail', 'Wakrah', 'Khor orders']);
  store.dispatch(billingAnswered(false));
  await makeDefault(doha.id!, 'my-account');
  expect(book()).toEqual(['Doha orders bills', 'Lusail', 'Wakrah', 'Khor']);
  expect(getDraft().billing).toMatchObject({ city: 'Doha' });
});

test('when the default billing address is deleted, the default delivery address replaces it', async () => {
  const [doha, lusail] = getSavedAddresses();
  await makeDefault(doha.id!, 'checkout-billing');
  await deleteAddress(getSavedAddresses()[0]);
  expect(book()).toEqual(['Lusail', 'Wakrah orders bills']);

  await deleteAddress(doha);
  await sandbox.overrideResponse({ path: 'customers/me', status: 500 });
  await deleteAddress(lusail);
  expect(book()).toEqual(['Wakrah orders bills']);

  await sandbox.overrideResponse({ path: 'addresses', status: 500 });
  await expect(deleteAddress(getSavedAddresses()[0])).rejects.toThrow();
  expect(book()).toHaveLength(1);
});

test.each([
  ['is lost', 504, { message: 'The upstream server is timing out' }],
  ['names no customer', 200, { firstname: 'Layla' }],
])('an address is saved and deleted exactly once when the response %s', async (_, status, body) => {
  const lost = { status, body, isLate: true, times: 1 };
  await sandbox.overrideResponse({ path: 'customers/me', method: 'PUT', ...lost });
  await saveAddress(homeInCity('Khor'), add);
  expect(book()).toEqual(['Doha', 'Lusail', 'Wakrah', 'Khor orders bills']);
  await sandbox.overrideResponse({ path: 'addresses', ...lost });
  await deleteAddress(getSavedAddresses()[1]);
  expect(book()).toEqual(['Doha', 'Wakrah', 'Khor orders bills']);
});

test('an address is added once, although the connection was lost with the response and the shopper saves it again', async () => {
  const me = 'customers/me';
  const lost = { status: 504, isLate: true, delay: 200, times: 1 };
  await sandbox.overrideResponse({ path: me, method: 'PUT', ...lost });
  const first = saveAddress(homeInCity('Khor'), add);
  await vi.waitFor(async () => expect((await sandbox.received(me)).at(-1)?.method).toBe('PUT'));
  await sandbox.overrideResponse({ path: me, method: 'GET', status: 503, times: 1 });
  await expect(first).rejects.toThrow();
  await saveAddress(homeInCity('Khor'), add);
  expect(book()).toEqual(['Doha', 'Lusail', 'Wakrah', 'Khor orders bills']);
});
