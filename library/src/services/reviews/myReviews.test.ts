import { expect, test, vi } from 'vitest';
import { addBvConfig } from '../../state/app';
import { GetAllMyReviewIdsSucceeded, LoginReducer } from '../../state/login';
import { store } from '../../state/store';
import { loadReviewedProducts } from './myReviews';

const mine = Array.from({ length: 230 }, (_, place) => ({
  // The first page has one without a product.
  ProductId: place ? `${place % 229}` : undefined,
  UserNickname: 'Layla',
}));

test('each page of reviews is requested once, and again after a temporary error', async () => {
  store.dispatch(addBvConfig({ base_url: 'https://reviews.example' }));
  const busy = { Errors: [{ Code: 'ERROR_UNKNOWN' }] };
  const asked: string[] = [];
  vi.stubGlobal('fetch', async (address: string) => {
    const offset = Number(new URL(address).searchParams.get('Offset'));
    asked.push(`${offset}`);
    const page = { Results: mine.slice(offset, offset + 100), TotalResults: mine.length };
    return Response.json(asked.length === 2 ? busy : page);
  });
  store.dispatch(GetAllMyReviewIdsSucceeded({ reviedProductsSkuArr: [], userNickName: 'A guest' }));
  await loadReviewedProducts(7);
  expect(asked).toEqual(['0', '100', '100', '200']);
  const { reviedProductsSkuArr, userNickName } = LoginReducer();
  expect([reviedProductsSkuArr.length, userNickName]).toEqual([229, 'Layla']);
});
