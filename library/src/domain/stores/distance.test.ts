import { expect, test } from 'vitest';
import { distanceCalculator, fetchSortedStoresArray, getFullAddress } from './distance';

const dubai = { latitude: 25.2048, longitude: 55.2708 };
const abuDhabi = { latitude: '24.4539', longitude: '54.3773' };

test('the way from Dubai to Abu Dhabi has 123 kilometres, the way to where one stands none', () => {
  expect(Math.round(Number(distanceCalculator(dubai, abuDhabi)))).toBe(123);
  expect(distanceCalculator(dubai, dubai)).toBe('0.00');
});

test('stores come nearest first, or by name, and the given records stay as they are', () => {
  const stores = Object.freeze([
    Object.freeze({ store_name: 'alpha', ...abuDhabi }),
    Object.freeze({ store_name: ' Zeta', ...dubai }),
    Object.freeze({ store_name: 'Marina', latitude: 25.08, longitude: 55.14 }),
  ]);
  const order = (sorted: { store_name: string }[]) => sorted.map((store) => store.store_name.trim());

  const near = fetchSortedStoresArray([...stores], dubai);
  expect(order(near)).toEqual(['Zeta', 'Marina', 'alpha']);
  expect(near[0].distance).toBe('0.00');
  for (const nowhere of [undefined, { latitude: '24.7439', longitude: 46.7 }]) {
    const byName = fetchSortedStoresArray([...stores], nowhere);
    expect(order(byName)).toEqual(['Marina', 'Zeta', 'alpha']);
    expect(byName[0].distance).toBeUndefined();
  }
});

const areas = [
  { value: 12, label: ' Marina ' },
  { value: '', label: 'Select an area' },
];

test.each([
  [
    [
      { code: 'street', value: ' Beach Road ' },
      { code: 'address_building_segment', value: '14' },
      { code: 'address_floor_segment', value: 2 },
      { code: 'address_city_segment', value: 445 },
      { code: 'address_region_segment', value: '12' },
    ],
    ['2', '14', 'Beach Road', 'Dubai', ', ', 'Marina'],
  ],
  [
    [
      { code: 'street', value: 'Palm Street' },
      { code: 'address_city_segment', value: '7' },
      { code: 'area', value: '99' },
    ],
    ['Palm Street'],
  ],
  [undefined, []],
])('an address is read from floor to area', (segments, parts) => {
  expect(getFullAddress(segments, areas)).toEqual(parts);
});
