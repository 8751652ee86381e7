import { beforeEach, expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { marketRecord } from '../../../../sandbox/markets';
import { identityServices } from '../../api/environments';
import { answerDialog, openDialogs } from '../../platform/dialogs.web';
import { protectedStorage } from '../../platform/protectedStorage';
import { addMarketConfig } from '../../state/app';
import { getSelectedStore } from '../../state/selection';
import { store } from '../../state/store';
import { AnalyticsTracker } from '../analytics/tracker';
import { signInWith } from './socialSignIn';

const client = 'mirel';
const back = 'mirelzove://signed-in';
const google = '/identity/google';
const facebook = '/identity/facebook';
Object.assign(identityServices, {
  facebook: { client, back, page: facebook, profile: `${facebook}/me` },
  google: { client, back, page: google, tokens: `${google}/tokens`, profile: `${google}/me` },
  apple: { page: '/identity/apple' },
});

let sandbox: ReturnType<typeof connectSandbox>;
beforeEach(() => {
  sandbox = connectSandbox();
  store.dispatch(addMarketConfig({ are: marketRecord('are', '') }));
  store.dispatch(getSelectedStore('are'));
  openDialogs.set([]);
});

/** Presses the button with this text in the next dialog. */
async function choose(text: string) {
  await vi.waitFor(() => expect(openDialogs.get()).toHaveLength(1));
  const [dialog] = openDialogs.get();
  answerDialog(
    dialog,
    dialog.buttons.find((button) => button.text === text),
  );
}

test.each([
  ['facebook', 'Layla Haddad', { way: 'Facebook' }],
  ['google', 'Sara Al Amri', { way: 'Google' }],
  ['apple', 'Sara Al Amri', { way: 'Apple', userIdentifier: 'sara' }],
  ['apple', 'Sara Al Amri (private)', { way: 'Apple', userIdentifier: 'private' }],
  ['google', 'Cancel', undefined],
] as const)(
  'signing in with %s and choosing "%s" returns a session, or nothing after a cancellation',
  async (service, account, entrance) => {
    const opened = signInWith(service, 'Sign In');
    await choose(account);
    if (entrance) expect(await opened).toMatchObject({ ...entrance, userToken: expect.any(String) });
    else expect(await opened).toBeUndefined();
  },
);

test('an Apple account is created at the second try: only the first one gets its e-mail address from Apple', async () => {
  await sandbox.overrideResponse({ path: 'bySocialDetail', status: 500, times: 1 });
  const failed = expect(signInWith('apple', 'Sign In')).rejects.toThrow('500');
  await choose('Sara Al Amri (private)');
  await failed;
  const opened = signInWith('apple', 'Sign In');
  await choose('Sara Al Amri (private)');
  expect(await opened).toMatchObject({ userIdentifier: 'private' });
});

test('an Apple account is created although the device can’t keep its details', async () => {
  vi.spyOn(protectedStorage, 'set').mockRejectedValueOnce(new Error('The storage is full'));
  const opened = signInWith('apple', 'Sign In');
  await choose('Sara Al Amri (private)');
  expect(await opened).toMatchObject({ userIdentifier: 'private' });
});

test('cancelling the sign-in with Google is reported', async () => {
  const tell = vi.spyOn(AnalyticsTracker, 'trackErrorOccured');
  const opened = signInWith('google', 'Sign In');
  await choose('Cancel');
  await opened;
  const event = ['User Cancelled the Login Flow', 'loginfail', 'Login', 'loginfail_google'];
  expect(tell.mock.calls).toEqual([event]);
});

test.each(['facebook', 'google'] as const)(
  'signing in with %s returns nothing when access is denied, and throws after other errors of the service',
  async (service) => {
    const state = '0-0-0-0-0';
    vi.spyOn(crypto, 'randomUUID').mockReturnValue(state);
    const answer = (error: string) => ({ name: error, back: `${back}?error=${error}&state=${state}` });
    const accounts = [answer('access_denied'), answer('server_error')];
    await sandbox.overrideResponse({ path: `identity/${service}`, body: { accounts } });
    const cancelled = signInWith(service, 'Sign In');
    await choose('access_denied');
    expect(await cancelled).toBeUndefined();
    const failed = expect(signInWith(service, 'Sign In')).rejects.toThrow('server_error');
    await choose('server_error');
    await failed;
  },
);

test("the app's permission at Facebook is revoked once the shop has checked the sign-in", async () => {
  await sandbox.overrideResponse({ path: 'bySocialDetail', delay: 50 });
  const opened = signInWith('facebook', 'Sign In');
  await choose('Layla Haddad');
  expect(await opened).toBeDefined();
  await vi.waitFor(async () => expect(await sandbox.received('permissions')).toHaveLength(1));
});

test('a Google account without an e-mail address is reported and signs nobody in', async () => {
  const tell = vi.spyOn(AnalyticsTracker, 'trackErrorOccured');
  const opened = signInWith('google', 'Sign In');
  await choose('Sara Al Amri (private)');
  expect(await opened).toBeUndefined();
  const event = ["Unable to fetch user's email", 'loginfail', 'Login', 'loginfail_google'];
  expect(tell.mock.calls).toEqual([event]);
});

test('an account that has no e-mail address or is refused by the shop signs nobody in, and an alert appears', async () => {
  const opened = signInWith('facebook', 'Sign In');
  await choose('Sara Al Amri (private)');
  expect(await opened).toBeUndefined();
  await choose('OK');

  await sandbox.overrideResponse({ path: 'bySocialDetail', status: 401, body: {} });
  const refused = signInWith('google', 'Sign In');
  await choose('Sara Al Amri');
  expect(await refused).toBeUndefined();
  expect(openDialogs.get()).toHaveLength(1);
});
