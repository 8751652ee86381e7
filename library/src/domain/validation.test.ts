import { expect, test } from 'vitest';
import { groupedNumber, isEmail, isFullName } from './validation';

test.each([
  ['sara.al_amri+shop@mail.example.com', true],
  ["o'hara@example.ae", true],
  ['sara@example.c', false],
  ['sara..a@example.com', false],
  ['sara @example.com', false],
  ['sara@example', false],
  ['sara-a@example.com', false],
  ['sara@my-shop.com', false],
  ['"sara"@example.com', false],
  ['sara@[10.0.0.1]', false],
  ['سارة@example.com', false],
  ['', false],
])('the e-mail address %s passes: %s', (text, passes) => expect(isEmail(text)).toBe(passes));

test.each([
  ['Sara Al-Amri', true],
  ["Sara M. O'Hara", true],
  ['سارة محمد العامري', true],
  ['Sara', false],
  ['Sara Maryam Al Amri', false],
  ['Sara  Amri', false],
  ['سارَة محمد', false],
  ['Sara 2nd', false],
])('the name %s passes: %s', (text, passes) => expect(isFullName(text)).toBe(passes));

test('a card number is written in groups, whatever digits the phone types', () => {
  expect(groupedNumber('4242-424')).toBe('4242 424');
  expect(groupedNumber('٤٢٤٢٤٢٤٢')).toBe('4242 4242');
  expect(groupedNumber('۴۲۴۲۴۲۴۲')).toBe('4242 4242');
});
