import { beforeEach, expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { messageOf } from '../../api/call';
import { customerRecord } from '../../domain/account/customer';
import { loadUserInfo } from '../../state/account';
import { loginSuccess } from '../../state/login';
import { getMember } from '../../state/loyalty/member';
import { getLinkStatus, getLoyaltyView } from '../../state/loyalty/status';
import { doLogout } from '../../state/session';
import { startWorkflows } from '../../state/engine';
import { OrviGetUserPointsAction } from '../../state/loyalty/programme';
import { store } from '../../state/store';
import { loyaltyWatchers } from '../../workflows/loyalty';
import { fetchUserInfo } from '../account';
import { isJoinCode, sendJoinCode, sendLinkCode } from './codes';
import { declineCard, findOwnCardIfStatus, findOwnCard, joinOrvi, linkCard } from './membership';
import { findCard, findJoined } from './search';

/** The phone sleeps during each request. */
vi.mock(import('../../platform/appState'), async (original) => ({
  ...(await original()),
  followAbsence: () => async () => true,
}));
startWorkflows([loyaltyWatchers]);

const salma = '6299010000000004';
const phone = '+971507654321';
const mona = { phone, fullName: 'Mona El Sayed Fahmy', email: 'mona@example.com' };
let sandbox: ReturnType<typeof connectSandbox>;

beforeEach(() => {
  store.dispatch(doLogout());
  sandbox = connectSandbox();
});

async function signIn(email: string, id: number) {
  const userToken = await sandbox.signIn(email);
  store.dispatch(loginSuccess({ userToken, id, details: { email }, isSocialSignIn: false }));
  await fetchUserInfo();
}
const newestCode = async () => /<b>(\d{6})/.exec(await (await fetch('/_sandbox/outbox')).text())![1];
async function confirmPhone(number = phone) {
  await sendJoinCode(number);
  return isJoinCode(number, await newestCode());
}

test('a guest joins the programme with the code sent to the phone, and has a card then', async () => {
  await sendJoinCode(phone);
  expect(await isJoinCode(phone, '12')).toBe(false);
  expect(await isJoinCode(phone, await newestCode())).toBe(true);
  await joinOrvi(mona);
  expect([getLinkStatus(), getMember().tkr_identifier_number]).toEqual(['guest', expect.any(String)]);
  expect(await findCard({ phone })).toMatchObject({
    tkr_identifier_number: getMember().tkr_identifier_number,
  });
  await confirmPhone('+971507654322');
  const refusal = joinOrvi({ ...mona, phone: '+971507654322', fullName: 'Mona Aziz' }).catch(messageOf);
  expect(await refusal).toContain('email');
});

test.each([
  ['join', () => sendJoinCode(phone)],
  ['link a card', () => sendLinkCode(salma)],
])('if the phone sleeps while the code to %s is sent, no second code replaces it', async (_, sendCode) => {
  const send = fetch;
  vi.stubGlobal('fetch', async (url: string, options: RequestInit) => {
    await send(url, options);
    throw new TypeError('Network request failed');
  });
  await expect(sendCode()).rejects.toThrow('Network request failed');
  expect(await sandbox.received('sendotp')).toHaveLength(1);
});

test.each([
  ['is found at once', 1],
  ['is found by the next try', 2],
])("when the response to a guest's enrolment is lost, the new card %s", async (_, tries) => {
  await confirmPhone();
  await sandbox.overrideResponse({ path: 'quick-enrollment', status: 504, isLate: true, times: 1 });
  await sandbox.overrideResponse({ path: 'tkr-search', status: 504, times: tries - 1 });
  for (let tried = 1; tried < tries; tried++) await expect(joinOrvi(mona)).rejects.toThrow();
  await joinOrvi(mona);
  expect(getLinkStatus()).toBe('guest');
});

test("a customer who has joined becomes a member even if the record can't be loaded at once", async () => {
  await signIn('nadia@example.com', 4);
  expect(getLinkStatus()).toBe('none');
  await confirmPhone();
  await sandbox.overrideResponse({ path: 'tkrCustomerData', status: 503, times: 1 });
  await joinOrvi(mona);
  await expect.poll(() => getLinkStatus()).toBe('incomplete');
});

test('the card that the shop has found is linked without a code, any other only with the code sent for it', async () => {
  await signIn('omar@example.com', 2);
  expect(getLinkStatus()).toBe('found');
  const { tkr_identifier_number: own } = (await findOwnCard())!;
  expect(await linkCard(salma)).toBe(false);
  expect(await linkCard(own)).toBe(true);
  expect(getLinkStatus()).toBe('linked');
  expect(await sandbox.received(`tkrIdentiferId/${own}`)).toHaveLength(1);
  await sendLinkCode(salma);
  expect([await linkCard(salma, '000000'), await linkCard(salma, await newestCode())]).toEqual([false, true]);
  expect(getMember().tkr_identifier_number).toBe(salma);
});

test.each([
  ['accepts this', { times: 0 }, true, 'declined'],
  ['refuses this', { body: false }, false, 'found'],
  ['does not answer', { status: 500 }, false, 'found'],
])('a declined card is not suggested again when the shop %s', async (_, fault, isDone, status) => {
  await signIn('omar@example.com', 2);
  await sandbox.overrideResponse({ path: 'status-update', ...fault });
  const declined = declineCard(getMember().tkr_identifier_number!);
  expect(getLoyaltyView('account')()).toBe('join');
  expect(await declined).toBe(isDone);
  await fetchUserInfo();
  expect([getLinkStatus(), getLoyaltyView('account')()]).toEqual([status, 'join']);
});

test.each([
  ['linked', linkCard],
  ['declined', declineCard],
])('a card that was %s stays so when an earlier search is answered later', async (status, decide) => {
  await signIn('omar@example.com', 2);
  const card = getMember().tkr_identifier_number!;
  const body = { tkr_identifier_number: card, tkr_link: '1' };
  await sandbox.overrideResponse({ path: 'tkr-search/email', body, delay: 300, times: 1 });
  const search = findOwnCard();
  await decide(card);
  await search;
  expect(getLinkStatus()).toBe(status);
});

test('a card that is linked only after the sign-out is not shown to the next customer', async () => {
  await signIn('omar@example.com', 2);
  await sandbox.overrideResponse({ path: 'status-update', delay: 300 });
  const linking = linkCard(getMember().tkr_identifier_number!);
  await expect.poll(() => sandbox.received('status-update')).toHaveLength(1);
  store.dispatch(doLogout());
  await signIn('nadia@example.com', 4);
  expect([await linking, getLinkStatus()]).toEqual([true, 'none']);
});

test('a member stays one when the balance names another card than before', async () => {
  await signIn('layla@example.com', 1);
  expect(getLinkStatus()).toBe('linked');
  const body = { tkr_identifier_number: salma, tkr_points: 7 };
  await sandbox.overrideResponse({ path: 'tkr-points', body });
  store.dispatch(OrviGetUserPointsAction());
  await expect.poll(() => getMember().tkr_identifier_number).toBe(salma);
  expect(getLinkStatus()).toBe('linked');
});

test('a search for a card that is answered with 404 has found none', async () => {
  await sandbox.overrideResponse({ path: 'tkr-search', status: 404 });
  expect([await findCard({ email: 'mona@example.com' }), await findJoined(phone)]).toEqual([null, null]);
});

test('a card is searched for only in the given link statuses, and never without an e-mail address', async () => {
  const searches = async () => (await sandbox.received('tkr-search/email')).length;
  await signIn('omar@example.com', 2);
  findOwnCardIfStatus('none');
  findOwnCardIfStatus('none', 'found');
  await expect.poll(searches).toBe(1);
  store.dispatch(loadUserInfo({ data: customerRecord({ id: 2 })! }));
  expect([await findOwnCard(), await searches()]).toEqual([null, 1]);
});
