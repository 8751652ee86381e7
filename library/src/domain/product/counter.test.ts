import { expect, test } from 'vitest';
import { bounded, countOf, rounded, formatCount } from './counter';

const units = { precision: 0, separator: '.' };
const litres = { precision: 2, separator: ',' };

test.each([
  ['007', units, 7],
  ['3.7', units, 3],
  ['12 pieces', units, 12],
  ['many', units, 0],
  ['١٢', units, 12],
  ['', units, 0],
  ['5,', litres, 5],
  ['5,255', litres, 5.26],
])('the typed text $0 is read as the number $2', (text, counting, count) => {
  expect(countOf(text, counting)).toBe(count);
});

test.each([
  [0.1 + 0.2, 0.3],
  [1.005, 1.01],
  [-1.005, -1.01],
  [2, 2],
])('%s is rounded to %s', (value, round) => {
  expect(rounded(value, 2)).toBe(round);
});

test('a count is written without unnecessary decimals, and with its separator', () => {
  expect([5, 5.5, 5.25].map((count) => formatCount(count, litres))).toEqual(['5', '5,5', '5,25']);
});

test.each([
  [3, 1, 5, { count: 3 }],
  [5, 1, 5, { count: 5, reached: 'max' }],
  [9, 1, 5, { count: 5, reached: 'max' }],
  [1, 1, 5, { count: 1, reached: 'min' }],
  [1, 1, 1, { count: 1, reached: 'min' }],
  [0, 1, 0, { count: 1, reached: 'min' }],
  [2, 1, 0, { count: 0, reached: 'max' }],
])('a count of %i is limited to the range from %i to %i', (count, min, max, result) => {
  expect(bounded(count, min, max)).toEqual(result);
});
