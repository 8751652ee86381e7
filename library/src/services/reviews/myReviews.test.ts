import { expect, test, vi } from 'vitest';
import { customerRecord } from '../../domain/account/customer';
import { addBvConfig } from '../../state/app';
import { LoginReducer, loginSuccess } from '../../state/login';
import { store } from '../../state/store';
import { loadReviewIdentity } from './myReviews';

const mine = Array.from({ length: 230 }, (_, place) => ({
  ProductId: `${place % 229}`,
  UserNickname: 'Layla',
}));

test('each page of reviews is asked for once, and again when the service was busy', async () => {
  store.dispatch(addBvConfig({ base_url: 'https://reviews.example', shared_key: 'key', max_age: 30 }));
  store.dispatch(loginSuccess({ userToken: 'token', id: 7, details: { email: '' }, isSocialSignIn: false }));
  const busy = { Errors: [{ Code: 'ERROR_UNKNOWN' }] };
  const asked: string[] = [];
  vi.stubGlobal('fetch', async (address: string) => {
    const offset = Number(new URL(address).searchParams.get('Offset'));
    asked.push(`${offset}`);
    const page = { Results: mine.slice(offset, offset + 100), TotalResults: mine.length };
    return Response.json(asked.length === 2 ? busy : page);
  });
  await loadReviewIdentity(customerRecord({ id: 7, email: 'layla@example.com' })!);
  expect(asked).toEqual(['0', '100', '100', '200']);
  const { reviedProductsSkuArr, userNickName, encryptedUserData } = LoginReducer();
  expect([reviedProductsSkuArr.length, userNickName]).toEqual([229, 'Layla']);
  expect(Buffer.from(encryptedUserData.slice(64), 'hex').toString()).toMatch(
    /^date=20\d{6}&userid=7&EmailAddress=layla@example.com&maxage=30$/,
  );
});
