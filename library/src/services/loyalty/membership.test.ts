import { beforeEach, expect, test } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { messageOf } from '../../api/call';
import { loginSuccess } from '../../state/login';
import { getMember } from '../../state/loyalty/member';
import { getLinkStatus } from '../../state/loyalty/status';
import { doLogout } from '../../state/session';
import { store } from '../../state/store';
import { fetchUserInfo } from '../account';
import { isJoinCode, sendJoinCode, sendLinkCode } from './codes';
import { declineCard, findOwnCard, joinOrvi, linkCard } from './membership';
import { findCard } from './search';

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
async function confirmPhone() {
  await sendJoinCode(phone);
  return isJoinCode(phone, await newestCode());
}

test('a guest joins with the code that was sent to their phone, and keeps the card', async () => {
  await sendJoinCode(phone);
  expect(await isJoinCode(phone, '12')).toBe(false);
  expect(await isJoinCode(phone, await newestCode())).toBe(true);
  await joinOrvi(mona);
  expect([getLinkStatus(), getMember().tkr_identifier_number]).toEqual(['guest', expect.any(String)]);
  expect(await findCard({ phone })).toMatchObject({
    tkr_identifier_number: getMember().tkr_identifier_number,
  });
  const refusal = joinOrvi({ ...mona, fullName: 'Mona Aziz' }).catch(messageOf);
  expect(await refusal).toContain('email');
});

test('a customer who has joined is a member, although their record can not be read at once', async () => {
  await signIn('nadia@example.com', 4);
  expect(getLinkStatus()).toBe('none');
  await confirmPhone();
  await sandbox.order({ path: 'tkrCustomerData', status: 503, times: 1 });
  await joinOrvi(mona);
  await expect.poll(() => getLinkStatus()).toBe('incomplete');
});

test('a customer links the card that the shop names without a code, and any other with the one sent for it', async () => {
  await signIn('omar@example.com', 2);
  expect(getLinkStatus()).toBe('found');
  const { tkr_identifier_number: own } = (await findOwnCard())!;
  expect(await linkCard(salma)).toBe(false);
  expect(await linkCard(own)).toBe(true);
  expect(getLinkStatus()).toBe('linked');
  await sendLinkCode(salma);
  expect([await linkCard(salma, '000000'), await linkCard(salma, await newestCode())]).toEqual([false, true]);
  expect(getMember().tkr_identifier_number).toBe(salma);
});

test('a card that is not theirs is not suggested again', async () => {
  await signIn('omar@example.com', 2);
  expect(await declineCard(getMember().tkr_identifier_number!)).toBe(true);
  await fetchUserInfo();
  expect(getLinkStatus()).toBe('declined');
});
