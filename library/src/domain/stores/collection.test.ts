import { expect, test } from 'vitest';
import {
  collectionFee,
  collectionTypeOf,
  hoursByDays,
  storeList,
  storesOnOffer,
  storesWithTerms,
} from './collection';

const street = [{ code: 'street', value: 'Beach Road' }];
const [mall, counter, hidden] = storeList({
  items: [
    { id: 1, store_code: 'mall', latitude: '25.1', longitude: '55.2', address: street, rnc_service: 1 },
    { id: 2, store_code: 'counter', latitude: 25, longitude: 55, address: street, pudo_service: 1 },
    { id: 3, store_code: 'hidden', latitude: 25, longitude: 55, address: null },
    { id: 4, latitude: 25, longitude: 55 },
  ],
})!.items;
const codes = (stores: { store_code: string }[]) => stores.map(({ store_code }) => store_code);

test('stores that the answer names can hand out the cart, in the order of the list', () => {
  const answer = [{ code: 'counter', price_amount: '10' }, { code: 'elsewhere' }, { code: 'mall' }];
  const able = storesWithTerms([mall, counter, hidden], answer);
  expect(codes(able)).toEqual(['mall', 'counter']);
  expect(able.map(collectionFee)).toEqual([undefined, 10]);
  expect(able.map(collectionTypeOf)).toEqual(['reserve_and_collect', 'pudo_pickup']);
  expect(storesWithTerms([mall], [])).toEqual([]);
});

test('collection points are offered where the market has them; what has no address nowhere', () => {
  expect(codes(storesOnOffer([mall, counter, hidden], true))).toEqual(['mall', 'counter']);
  expect(codes(storesOnOffer([mall, counter, hidden]))).toEqual(['mall']);
});

test.each([
  ['Free', 0],
  ['مجاناً', 0],
  ['0.500', 0.5],
  ['Ask in store', undefined],
  ['', undefined],
])('a fee of "%s"', (price_amount, fee) => {
  expect(collectionFee({ ...mall, omsResult: { code: 'mall', price_amount } })).toBe(fee);
});

test('days with the same hours stand together as long as they follow each other', () => {
  const week = ['10 - 22', '10 - 22', '', '10 - 22'].map((value, day) => ({ label: `${day}`, value }));
  expect(hoursByDays(week)).toEqual([
    { first: '0', last: '1', hours: '10 - 22' },
    { first: '2', last: '2', hours: '' },
    { first: '3', last: '3', hours: '10 - 22' },
  ]);
  expect(hoursByDays([])).toEqual([]);
});
