import { expect, test } from 'vitest';
import { canShareSuggestions, isAccepted, suggestionLabel } from './suggestions';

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
])('the search box accepts the change from "%s" to "%s": %s', (before, text, isTaken) =>
  expect(isAccepted(text, before)).toBe(isTaken),
);

test('each word of a suggestion is capitalised, and the blanks between the words are kept', () =>
  expect(suggestionLabel(' rose  lip balm ')).toBe('Rose  Lip Balm'));

test.each([
  ['lip', 'li', true],
  ['lip', 'lip balm', true],
  ['lip', 'nail', false],
  ['lip', '', false],
])('while the suggestions for "%s" load, those for "%s" can be shown: %s', (text, answered, isShown) =>
  expect(canShareSuggestions(text, answered)).toBe(isShown),
);
