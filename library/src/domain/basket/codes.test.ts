import { expect, test } from 'vitest';
import { codeFieldOf, staffCardStateOf } from './codes';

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
])('as the number of a staff card, the code %s is %s', (code, expected) => {
  expect(staffCardStateOf(code, '5062410')).toBe(expected);
});

test("without the staff programme's prefix, no code is the number of a staff card", () => {
  expect(staffCardStateOf('5062410010000001', '')).toBeUndefined();
});

test.each([
  ['is empty without a code', undefined, '', { text: '', isTyped: false }],
  [
    'shows the code in use as accepted',
    undefined,
    'GLOW20',
    { text: 'GLOW20', verdict: 'accepted', isTyped: false },
  ],
  [
    'shows the typed text instead of the code in use',
    { text: 'we' },
    'GLOW20',
    { text: 'we', isTyped: true },
  ],
  ['allows blanks and Arabic letters', { text: 'خصم 10' }, '', { text: 'خصم 10', isTyped: true }],
  ['refuses a hyphen', { text: 'A-B' }, '', { text: 'A-B', verdict: 'refused', isTyped: true }],
  [
    "shows the shop's reason for refusing a code",
    { text: 'OLD', refusal: { message: 'Expired' } },
    '',
    { text: 'OLD', verdict: 'refused', message: 'Expired', isTyped: true },
  ],
  [
    'shows that an empty code was refused',
    { text: '', refusal: {} },
    '',
    { text: '', verdict: 'refused', isTyped: false },
  ],
])('the field for discount codes %s', (_, draft, inUse, shown) => {
  expect(codeFieldOf(draft, inUse)).toEqual(shown);
});
