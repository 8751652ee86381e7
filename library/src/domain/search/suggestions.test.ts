import { expect, test } from 'vitest';
import { isAccepted, suggestionLabel } from './suggestions';

test.each([
  ['lip', 'lip balm-2', true],
  ['lip', 'lip&', false],
  ['lip', 'lip.', false],
  ['caf', 'café', false],
  ['', 'بلسم ٥٠', true],
  ['lip', 'lip balm, rose', false],
  ['hair, skin and nails', 'hair, skin', true],
  ['hair, skin', 'hair, skin,', false],
  ['hair, skin', '', true],
])('after "%s" the box takes "%s": %s', (before, text, isTaken) =>
  expect(isAccepted(text, before)).toBe(isTaken),
);

test('a suggestion is shown with capitals and its own blanks', () =>
  expect(suggestionLabel(' rose  lip balm ')).toBe('Rose  Lip Balm'));
