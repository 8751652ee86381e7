import { expect, test } from 'vitest';
import { typedExpiry } from './payments/cards';
import { groupedNumber, isEmail, isFullName, regroupDigits } from './validation';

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
])('a new account can have the e-mail address %s: %s', (text, passes) => expect(isEmail(text)).toBe(passes));

test.each([
  ['Sara Al-Amri', true],
  ["Sara M. O'Hara", true],
  ['سارة محمد العامري', true],
  ['Sara', false],
  ['Sara Maryam Al Amri', false],
  ['Sara  Amri', false],
  ['سارَة محمد', false],
  ['Sara 2nd', false],
])('the full name %s is valid: %s', (text, passes) => expect(isFullName(text)).toBe(passes));

test('a card number is written in groups of four, with Western digits', () => {
  expect(groupedNumber('4242-424')).toBe('4242 424');
  expect(groupedNumber('٤٢٤٢٤٢٤٢')).toBe('4242 4242');
  expect(groupedNumber('۴۲۴۲۴۲۴۲')).toBe('4242 4242');
});

/** The cursor is written as "|". */
test.each([
  ['1234|', '12345|', '1234 5|'],
  ['1234 56|78', '1234 5|78', '1234 5|78'],
  ['1234 5|78', '1234 |78', '1234| 78'],
  ['12|34 5', '1|34 5', '1|345'],
  ['1234 |5678', '1234|5678', '123|5 678'],
  ['123|5 678', '1234|5 678', '1234| 5678'],
  ['1234 5678|', '12345678|', '1234 5678|'],
  ['1234 5678| 9012', '12345678| 9012', '1234 5678| 9012'],
  ['12/30|', '1230|', '12/30|'],
  ['13|/30', '1|/30', '1|3/0'],
  ['1|3/0', '12|3/0', '12|/30'],
  ['1|', '12|', '12/|'],
])('a number field with %s that is changed to %s shows %s, with the cursor at |', (shown, typed, written) => {
  const write = (text: string) =>
    written.includes('/') ? typedExpiry(text, shown.replace('|', '')) : groupedNumber(text);
  const { text, cursor } = regroupDigits(
    write,
    shown.replace('|', ''),
    typed.replace('|', ''),
    typed.indexOf('|'),
  );
  expect(`${text.slice(0, cursor)}|${text.slice(cursor)}`).toBe(written);
});
