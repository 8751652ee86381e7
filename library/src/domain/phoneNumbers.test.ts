import { expect, test } from 'vitest';
import { formatMobNumber, formatPayloadNumber } from './phoneNumbers';

test.each([
  ['501234567', '+971 501234567', '+971 501234567'],
  ['+971501234567', '+971 501234567', '+971501234567'],
  ['+971 50 123 4567', '+971 50 123 4567', '+97150 123 4567'],
  ['', '', undefined],
  [undefined, '', undefined],
])('%s is shown as %s and stored as %s', (number, shown, stored) => {
  expect(formatMobNumber('+971', number)).toBe(shown && `\u200e${shown}`);
  expect(formatPayloadNumber('+971', number)).toBe(stored);
});

test('a number from another country keeps its own code', () =>
  expect(formatMobNumber('+971', '+965 50012345')).toBe('\u200e+965 50012345'));
