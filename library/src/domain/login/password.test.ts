import { expect, test } from 'vitest';
import { newPasswordFault, passwordFault, passwordRules } from './password';

test.each([
  ['Secret1!', [], undefined],
  ['Secret1', ['minimum_8_characters', 'one_special_character'], 'the_password_is_too_short'],
  ['abcdefgh', ['one_special_character', 'one_number'], 'password_does_not'],
  ['secret1~`€', ['one_special_character'], 'password_does_not'],
  ['secret1{|}_', [], undefined],
  ['secret 1!', ['no_spaces'], 'password_does_not'],
  ['secret\t1!', [], undefined],
  ['secret!٣٤', ['one_number'], 'password_does_not'],
])('the password %j breaks the rules %j', (text, broken, fault) => {
  expect(passwordRules(text).flatMap(({ key, holds }) => (holds ? [] : key))).toEqual(broken);
  expect(passwordFault(text)).toBe(fault);
});

test('a new password that is too short has an error text of its own', () =>
  expect(newPasswordFault('abc')).toBe('your_password_must_have_at_least_8_characters'));
