import { expect, test } from 'vitest';
import { codeFieldOf, staffCardOf } from './codes';

test.each([
  ['5062410010000001', 'whole'],
  ['5062410030000001', 'whole'],
  ['5062410040000001', 'unfinished'],
  ['506241001000000', 'unfinished'],
  ['50624100100000011', 'unfinished'],
  ['5062410', 'unfinished'],
  ['506241', undefined],
  ['5062411010000001', undefined],
  ['5062410O10000001', undefined],
])('%s as a number of a staff card: %s', (code, expected) => {
  expect(staffCardOf(code, '5062410')).toBe(expected);
});

test('no number is one of a staff card where the programme is not known', () => {
  expect(staffCardOf('5062410010000001', '')).toBeUndefined();
});

test.each([
  ['nothing', undefined, '', { text: '', isTyped: false }],
  ['a code in use', undefined, 'GLOW20', { text: 'GLOW20', verdict: 'accepted', isTyped: false }],
  ['a draft over it', { text: 'we' }, 'GLOW20', { text: 'we', isTyped: true }],
  ['blanks and other scripts', { text: 'خصم 10' }, '', { text: 'خصم 10', isTyped: true }],
  ['a hyphen', { text: 'A-B' }, '', { text: 'A-B', verdict: 'refused', isTyped: true }],
  [
    'a refusal',
    { text: 'OLD', refusal: { message: 'Expired' } },
    '',
    { text: 'OLD', verdict: 'refused', message: 'Expired', isTyped: true },
  ],
  ['nothing sent', { text: '', refusal: {} }, '', { text: '', verdict: 'refused', isTyped: false }],
])('the field for codes: %s', (_, draft, inUse, shown) => {
  expect(codeFieldOf(draft, inUse)).toEqual(shown);
});
