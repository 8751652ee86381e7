import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { marketRecord } from '../../../../sandbox/markets';
import { events } from '../../events';
import type { Navigation } from '../../navigation';
import { switches } from '../../platform/phoneSettings.web';
import { analytics } from '../../platform/sdk/analytics';
import { customerData } from '../../platform/sdk/customerData';
import { protectedStorage } from '../../platform/protectedStorage';
import { storage } from '../../platform/storage';
import { getCustomer } from '../../state/account';
import { addMarketConfig } from '../../state/app';
import { getGuestUserCartId, loadGuestCartId } from '../../state/basket/cart';
import { getFavouriteList, favouriteAdded } from '../../state/favourites';
import { fromCheckout, hasBiometricSignIn, isGuestUser, LoginReducer } from '../../state/login';
import { doLogout } from '../../state/session';
import { getSelectedStore } from '../../state/selection';
import { store } from '../../state/store';
import { switchOnBiometrics } from './biometricSignIn';
import { isAccountActive } from './emailAddresses';
import { changePassword, resetPassword, sendResetLink } from './passwords';
import { confirmAccount, createAccount } from './registration';
import { beginSignIn, completeSignIn, leaveSignIn, type Origin } from './signIn';
import { signOut } from './signOut';

const sentEvents = vi.hoisted(() => [] as { ids?: { email: string }; event?: string }[]);
vi.mock(import('../../platform/sdk/wire'), async (original) => ({
  ...(await original()),
  sendEvent: (service, _name, data) => {
    if (service === 'customerData') sentEvents.push(data as (typeof sentEvents)[number]);
  },
}));

const kept = new Map<string, string>();
const navigate = vi.fn();
const navigation = { navigate, popToTop: vi.fn() } as unknown as Navigation;

let sandbox: ReturnType<typeof connectSandbox>;
beforeEach(() => {
  sandbox = connectSandbox();
  store.dispatch(addMarketConfig({ are: marketRecord('are', '') }));
  store.dispatch(getSelectedStore('are'));
  store.dispatch(doLogout());
  switches.set({ fingerprint: false });
  kept.clear();
  navigate.mockClear();
  vi.spyOn(protectedStorage, 'get').mockImplementation(async (key) => kept.get(key) ?? null);
  vi.spyOn(protectedStorage, 'set').mockImplementation(async (key, value) => void kept.set(key, value));
  vi.spyOn(protectedStorage, 'remove').mockImplementation(async (key) => void kept.delete(key));
});

const signIn = async (origin: Origin = {}) => {
  const userToken = await sandbox.signIn();
  await completeSignIn({ userToken, way: 'Email' }, origin.from, beginSignIn().signal);
  leaveSignIn(origin, navigation);
  return userToken;
};

test.each([
  ['the account', {}, ['Myaccount']],
  ['the checkout', { from: 'Checkout' }, ['SinglePageCheckout']],
  [
    'a product that waits for a review',
    { from: 'ProductDetailsPage', redirectData: { from: 'ProductDetailsPage', sku: '7' } },
    ['ProductDetailsPage', { sku: '7' }],
  ],
])(
  'after the sign-in the app opens %s, and the new session is stored on the device',
  async (_, origin, place) => {
    kept.set('userToken', 'of somebody before');
    await storage.set('expiryDate', '01/01/2020');
    const userToken = await signIn(origin);
    expect(navigate.mock.calls).toEqual([place]);
    expect([LoginReducer().userToken, kept.get('userToken')]).toEqual([userToken, userToken]);
    expect(await storage.get('expiryDate')).not.toBe('01/01/2020');
    expect(getCustomer()).toMatchObject({ firstname: 'Layla' });
  },
);

test('the customer-data service gets the identity of the customer before the sign-in or registration event', async () => {
  await customerData.configure({ defaultProperties: {} });
  const identitiesAndEvents = () =>
    sentEvents.flatMap(({ ids, event }) =>
      ids ? [ids.email] : event === 'login' || event === 'register' ? [event] : [],
    );
  sentEvents.length = 0;
  await signIn();
  const mona = {
    email: 'mona@example.com',
    name: 'Mona El Sayed',
    password: 'Sandbox1!',
    wantsOffers: false,
  };
  await expect.poll(identitiesAndEvents).toEqual(['layla@example.com', 'login']);
  await createAccount(mona);
  await expect.poll(identitiesAndEvents).toEqual(['layla@example.com', 'login', mona.email, 'register']);
});

test('the sign-in gives analytics the id of the customer, which replaces that of an earlier one', async () => {
  const setProperties = vi.spyOn(analytics, 'setUserProperties');
  await signIn();
  const { id } = getCustomer()!;
  expect(setProperties).toHaveBeenCalledWith(expect.objectContaining({ user_id: `${id}` }));
});

test("when the customer's record can't be loaded, the sign-in fails and nothing is stored", async () => {
  await sandbox.overrideResponse({ path: 'customers/me', status: 500 });
  await expect(signIn()).rejects.toThrow();
  expect([LoginReducer().userToken, isGuestUser(), kept.size, navigate.mock.calls.length]).toEqual([
    '',
    true,
    0,
    0,
  ]);
});

test("a new password ends the session and deletes the stored one, but keeps a guest's cart and favourites", async () => {
  await signIn();
  expect(await changePassword('Sandbox1!', 'Another1!')).toBeUndefined();
  expect([isGuestUser(), kept.has('userToken')]).toEqual([true, false]);

  kept.set('userToken', 'old');
  store.dispatch(loadGuestCartId({ data: 'masked' }));
  store.dispatch(favouriteAdded({ sku: '7' }));
  await sandbox.overrideResponse({ path: 'reset-password', body: { success: true } });
  expect(await resetPassword('reset/1/2/3', 'Another2!')).toBeUndefined();
  expect([kept.has('userToken'), getGuestUserCartId(), getFavouriteList()]).toEqual([
    false,
    'masked',
    [{ sku: '7' }],
  ]);
});

test("a password change that is completed after the sign-out does not end the next customer's session", async () => {
  await signIn();
  await sandbox.overrideResponse({ path: 'me/password', delay: 200, times: 1 });
  const change = changePassword('Sandbox1!', 'Another1!');
  await vi.waitFor(async () => expect(await sandbox.received('me/password')).toHaveLength(1));
  signOut();
  const userToken = await sandbox.signIn('nadia@example.com');
  await completeSignIn({ userToken }, undefined, beginSignIn().signal);
  expect(await change).toBeUndefined();
  expect([LoginReducer().userToken, kept.get('userToken')]).toEqual([userToken, userToken]);
});

test('a mistyped current password is a refusal with a message, and no end of the session', async () => {
  await signIn();
  const message = expect.stringContaining("doesn't match");
  const change = () => changePassword('Wrong123!', 'Another1!');
  await expect(change()).rejects.toMatchObject({ response: { status: 400, data: { message } } });
  await sandbox.overrideResponse({ path: 'customers/me', status: 401 });
  await expect(change()).rejects.toMatchObject({ response: { status: 401 } });
});

describe('a new password whose answer was lost is accepted when the shopper sends it again', () => {
  async function loseConnection(path: string) {
    await sandbox.overrideResponse({ path, status: 504, isLate: true, times: 1 });
    await sandbox.overrideResponse({ path: 'customer/token', status: 500, times: 1 });
  }

  test('in the account', async () => {
    await signIn();
    const listener = vi.fn();
    onTestFinished(events.on('unauthorized', listener));
    await loseConnection('me/password');
    await expect(changePassword('Sandbox1!', 'Another1!')).rejects.toThrow();
    expect(await changePassword('Sandbox1!', 'Another1!')).toBeUndefined();
    expect([isGuestUser(), listener.mock.calls]).toEqual([true, []]);
  });

  test('with the link of an e-mail', async () => {
    await sendResetLink('layla@example.com');
    const outbox = await (await fetch('/_sandbox/outbox')).text();
    const [link] = /reset\/[^"]+/.exec(decodeURIComponent(outbox))!;
    await loseConnection('reset-password');
    await expect(resetPassword(link, 'Another1!')).rejects.toThrow();
    expect(await resetPassword(link, 'Another1!')).toBeUndefined();
  });
});

test.each([
  ['lost', 504, { message: 'The upstream server is timing out' }],
  ['without an e-mail address', 200, { firstname: 'Noura' }],
])(
  'registering an account and changing a password succeed though the response is %s',
  async (_, status, body) => {
    const lost = { status, body, isLate: true, times: 1 };
    await sandbox.overrideResponse({ path: 'customers$', ...lost });
    const noura = {
      email: 'noura@example.com',
      name: 'Noura Ali',
      password: 'Sandbox1!',
      wantsOffers: false,
    };
    await createAccount(noura);
    await expect(createAccount({ ...noura })).rejects.toThrow();

    await signIn();
    await sandbox.overrideResponse({ path: 'me/password', ...lost });
    expect(await changePassword('Sandbox1!', 'Another1!')).toBeUndefined();
    expect(isGuestUser()).toBe(true);
  },
);

test('a confirmation link that the mail program has opened before counts as opened, but not an invalid one', async () => {
  const noura = { email: 'noura@example.com', name: 'Noura Ali', password: 'Sandbox1!', wantsOffers: false };
  await createAccount(noura);
  const outbox = decodeURIComponent(await (await fetch('/_sandbox/outbox')).text());
  const [link] = /http[^"]+registrationpassword[^"]+/.exec(outbox)!;
  await expect(confirmAccount(`${link}0`)).rejects.toThrow();
  await fetch(link);
  await confirmAccount(link);
});

test('a registration that the shop has not received is not taken for one that waits for its confirmation', async () => {
  await sandbox.overrideResponse({ path: 'customers$', status: 504 });
  await sandbox.overrideResponse({ path: 'get-status', body: { status: false } });
  const noura = { email: 'noura@example.com', name: 'Noura Ali', password: 'Sandbox1!', wantsOffers: false };
  await expect(createAccount(noura)).rejects.toThrow();
});

test('after a registration in the account, the confirmation link no longer leads to the checkout of an earlier order', async () => {
  store.dispatch(fromCheckout(true));
  const noura = { email: 'noura@example.com', name: 'Noura Ali', password: 'Sandbox1!', wantsOffers: false };
  await createAccount(noura);
  expect(LoginReducer().isFromCheckout).toBe(false);
});

test('biometric sign-in stays on only for the customer who switched it on', async () => {
  await signIn();
  await switchOnBiometrics('Biometrics');
  signOut({ byShopper: true });
  await signIn();
  expect(hasBiometricSignIn()).toBe(true);

  signOut({ byShopper: true });
  await sandbox.overrideResponse({ path: 'customers/me', body: { id: 2, email: 'noura@example.com' } });
  await signIn();
  expect(LoginReducer().logedInUserData.id).toBe(2);
  expect(hasBiometricSignIn()).toBe(false);
});

test('the sign-in succeeds even if the device cannot store the session', async () => {
  vi.stubGlobal('__DEV__', false);
  vi.spyOn(protectedStorage, 'set').mockRejectedValue(new Error('The storage is full'));
  await signIn();
  expect([isGuestUser(), navigate.mock.calls]).toEqual([false, [['Myaccount']]]);
});

test('an account status that cannot be read is a failure, not a blocked account', async () => {
  await sandbox.overrideResponse({ path: 'get-status', body: '<html>' });
  await expect(isAccountActive('layla@example.com')).rejects.toThrow();
});
