import { expect, test } from 'vitest';
import {
  collectionFee,
  collectionTypeOf,
  hoursByDays,
  phoneNumbersOf,
  storeList,
  storesWithTerms,
} from './collection';

const street = [{ code: 'street', value: 'Beach Road' }];
const [mall, counter] = storeList({
  items: [
    { id: 1, store_code: 'mall', latitude: '25.1', longitude: '55.2', address: street, rnc_service: 1 },
    { id: 2, store_code: 'counter', latitude: 25, longitude: 55, address: street, pudo_service: 1 },
    { id: 3, latitude: 25, longitude: 55 },
  ],
})!.items;
const codes = (stores: { store_code: string }[]) => stores.map(({ store_code }) => store_code);

test('only stores in the response offer collection, in the order of the store list, with their fee and type', () => {
  const answer = [{ code: 'counter', price_amount: '10' }, { code: 'elsewhere' }, { code: 'mall' }];
  const able = storesWithTerms([mall, counter], answer);
  expect(codes(able)).toEqual(['mall', 'counter']);
  expect(able.map(collectionFee)).toEqual([undefined, 10]);
  expect(able.map(collectionTypeOf)).toEqual(['reserve_and_collect', 'pudo_pickup']);
  expect(storesWithTerms([mall], [])).toEqual([]);
});

test.each([
  ['04 123 4567, 04 765 4321', ['04 123 4567', '04 765 4321']],
  ['800 1/2 / 800 3', ['800 1', '2', '800 3']],
  ['800 1/2, 800 3', ['800 1/2', '800 3']],
  ['', []],
  [undefined, []],
])('the phone numbers of a store are read from "%s"', (store_phone, numbers) => {
  expect(phoneNumbersOf({ ...mall, store_phone })).toEqual(numbers);
});

test.each([
  ['Free', 0],
  ['مجاناً', 0],
  ['0.500', 0.5],
  ['Ask in store', undefined],
  ['', undefined],
])('the collection fee is read from "%s"', (price_amount, fee) => {
  expect(collectionFee({ ...mall, omsResult: { code: 'mall', price_amount } })).toBe(fee);
});

test('consecutive days with the same opening hours are grouped', () => {
  const week = ['10 - 22', '10 - 22', '', '10 - 22'].map((value, day) => ({ label: `${day}`, value }));
  expect(hoursByDays(week)).toEqual([
    { first: '0', last: '1', hours: '10 - 22' },
    { first: '2', last: '2', hours: '' },
    { first: '3', last: '3', hours: '10 - 22' },
  ]);
  expect(hoursByDays([])).toEqual([]);
});
