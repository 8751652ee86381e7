import { expect, test } from 'vitest';
import { formatMobNumber, formatPayloadNumber, numberForForm } from './phoneNumbers';

test.each([
  ['501234567', '+971 501234567', '+971 501234567'],
  ['+971501234567', '+971 501234567', '+971501234567'],
  ['+971 50 123 4567', '+971 50 123 4567', '+97150 123 4567'],
  ['', '', undefined],
  [undefined, '', undefined],
])('the phone number %s is shown as %s and stored as %s', (number, shown, stored) => {
  expect(formatMobNumber('+971', number)).toBe(shown && `\u2066${shown}\u2069`);
  expect(formatPayloadNumber('+971', number)).toBe(stored);
});

test('a phone number from another country keeps its dialling code, and forms leave it out', () => {
  const foreign = '+965 50012345';
  expect(formatMobNumber('+971', foreign)).toBe(`\u2066${foreign}\u2069`);
  expect(formatPayloadNumber('+971', foreign)).toBe('+96550012345');
  expect([foreign, '+971 501234567'].map((number) => numberForForm('+971', number))).toEqual([
    '',
    '501234567',
  ]);
});
