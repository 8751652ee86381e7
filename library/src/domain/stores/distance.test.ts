import { expect, test } from 'vitest';
import { distanceCalculator, fetchSortedStoresArray, isInCountryOfStores } from './distance';

const dubai = { latitude: 25.2048, longitude: 55.2708 };
const abuDhabi = { latitude: 24.4539, longitude: 54.3773 };

test('the distance from Dubai to Abu Dhabi is 123 kilometres, and to the same place 0', () => {
  expect(Math.round(Number(distanceCalculator(dubai, abuDhabi)))).toBe(123);
  expect(distanceCalculator(dubai, dubai)).toBe('0.00');
});

test("stores are sorted by distance, those without a position last, or by name if the shopper's position is unknown", () => {
  const stores = Object.freeze([
    Object.freeze({ store_name: 'Anywhere', longitude: 55.14 }),
    Object.freeze({ store_name: 'alpha', ...abuDhabi }),
    Object.freeze({ store_name: ' Zeta', ...dubai }),
    Object.freeze({ store_name: 'Marina', latitude: 25.08, longitude: 55.14 }),
  ]);
  const order = (sorted: { store_name: string }[]) => sorted.map((store) => store.store_name.trim());

  const near = fetchSortedStoresArray([...stores], dubai);
  expect(order(near)).toEqual(['Zeta', 'Marina', 'alpha', 'Anywhere']);
  expect(near[0].distance).toBe('0.00');
  expect(near[3].distance).toBeUndefined();
  for (const nowhere of [undefined, { latitude: 24.7439, longitude: 46.7 }]) {
    const byName = fetchSortedStoresArray([...stores], nowhere);
    expect(order(byName)).toEqual(['Anywhere', 'Marina', 'Zeta', 'alpha']);
    expect(byName[1].distance).toBeUndefined();
  }
});

test.each([
  ['in the country', dubai, true],
  ['abroad', { latitude: 30.0444, longitude: 31.2357 }, false],
  ['at an unknown position', undefined, false],
])('the distance to the nearest store tells whether a shopper is in the country: %s', (_, from, isAmong) => {
  const stores = [{ store_name: 'Corniche', ...abuDhabi }];
  expect(isInCountryOfStores(fetchSortedStoresArray(stores, from))).toBe(isAmong);
});
