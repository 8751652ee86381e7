import { expect, test } from 'vitest';
import { filterRecords, type Narrowing } from './filters';

const records = [
  { id: 'a', stock: 0, price: { en: 5 }, brand: 'Mirel', kinds: ['Bath & body', 'Soaps'] },
  { id: 'b', stock: 2, price: { en: 10 }, brand: 'Mirel', kinds: ['Bath & body'] },
  { id: 'c', stock: 3, price: { en: 15 }, brand: 'Wajd Alsahra', kinds: ['Men'] },
  { id: 'd', stock: 4, price: { en: 40 }, brand: 'Zahrelle', kinds: [] },
];

test.each<[string, Narrowing]>([
  ['abcd', {}],
  ['bcd', { filters: 'stock>0 ' }],
  ['b', { filters: 'stock>0 AND (kinds:"Bath & body")' }],
  ['c', { filters: '(stock>0) AND stock: 3' }],
  // Two price ranges, without brackets: OR binds closer than AND.
  ['bd', { filters: 'stock>0 AND price.en:4 TO 10 OR price.en:40 TO 45' }],
  ['cd', { filters: 'NOT brand:mirel AND stock > 0' }],
  ['ab', { facetFilters: [['brand:MIREL']] }],
  ['b', { facetFilters: [['kinds:Bath & body', 'kinds:Men'], 'stock:2'] }],
  ['c', { numericFilters: ['price.en > 10', 'price.en <= 15'] }],
])('only the records %s match the filter %j', (ids, narrowing) => {
  expect(
    filterRecords(records, narrowing)
      .map(({ id }) => id)
      .join(''),
  ).toBe(ids);
});

test.each(['stock>0 AND (', 'stock>0 AND', 'brand:Wajd Alsahra', 'stock>0)'])(
  'the invalid filter "%s" throws a syntax error',
  (filters) => expect(() => filterRecords(records, { filters })).toThrow(SyntaxError),
);
