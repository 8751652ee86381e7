import { createHmac } from 'node:crypto';
import { expect, test } from 'vitest';
import { addBvConfig } from '../../state/app';
import { loginSuccess } from '../../state/login';
import { store } from '../../state/store';
import { cryptVal, signedReviewUser, stringToHex } from './reviewUser';

test.each([
  ['abc', '616263'],
  ['', ''],
  ['A\n', '41a'],
  ['ع', '639'],
  ['😀', 'd83dde00'],
])('%j is converted to hexadecimal', (text, hex) => expect(stringToHex(text)).toBe(hex));

test('the user string is signed with the shared key, and signing it fails without a key', async () => {
  const user = 'date=20260801&userid=7&EmailAddress=mona@example.com&maxage=30';
  await expect(cryptVal(user)).rejects.toThrow();

  store.dispatch(addBvConfig({ shared_key: 'مفتاح-key' }));
  const signature = createHmac('sha256', 'مفتاح-key').update(user).digest('hex');
  expect(await cryptVal(user)).toBe(signature + Buffer.from(user).toString('hex'));
});

test('special characters in the e-mail address add no fields to the signed identity, and a guest has none', async () => {
  expect(await signedReviewUser()).toBe('');
  store.dispatch(addBvConfig({ shared_key: 'key', max_age: 30 }));
  const details = { email: 'a+b&c=d#e@example.com' };
  store.dispatch(loginSuccess({ userToken: 'token', id: 7, details, isSocialSignIn: false }));
  expect(Buffer.from((await signedReviewUser()).slice(64), 'hex').toString()).toMatch(
    /^date=20\d{6}&userid=7&EmailAddress=a\+b%26c%3Dd%23e@example\.com&maxage=30$/,
  );
});
