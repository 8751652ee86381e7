import { afterEach, expect, test, vi } from 'vitest';
import { addMonths, bookableDays, dayAndTimeOf, day, weeksOf } from './times';

afterEach(() => vi.unstubAllEnvs());

test.each(['Asia/Dubai', 'Europe/London', 'America/Los_Angeles'])(
  "a phone in %s shows the store's local time",
  (zone) => {
    vi.stubEnv('TZ', zone);
    for (const time of ['2026-07-05T10:30:00+04:00', '2026-07-05T10:30:00', '2026-07-05 10:30'])
      expect(dayAndTimeOf(time)).toEqual({ day: '2026-07-05', hour: 10, minute: 30 });
  },
);

test("a time in UTC is converted to the phone's time zone, and a text without a date is undefined", () => {
  vi.stubEnv('TZ', 'Asia/Dubai');
  expect(dayAndTimeOf('2026-07-05T22:30:00Z')).toEqual({ day: '2026-07-06', hour: 2, minute: 30 });
  expect(dayAndTimeOf('soon')).toBeUndefined();
});

test.each([
  ['1990/3/5', '1990-03-05'],
  ['1990-03-05T00:00:00Z', '1990-03-05'],
  ['05/03/1990', undefined],
  ['0000/00/00', undefined],
  [null, undefined],
])('the birthday %s is read as %s', (input, read) => expect(day(input)).toBe(read));

test('days can be booked from tomorrow for six months, also across short months and the turn of the year', () => {
  expect(bookableDays(new Date(2026, 7, 31, 23, 59))).toEqual({ first: '2026-09-01', last: '2027-02-28' });
  expect(addMonths('2026-12-01', 1)).toBe('2027-01-01');
  expect(addMonths('2026-01-01', -1)).toBe('2025-12-01');
});

test('a month is shown in whole weeks', () => {
  const weeks = weeksOf('2026-01-01');
  expect(weeks).toHaveLength(5);
  expect([weeks[0][0], weeks[0][4], weeks[4][6]]).toEqual(['2025-12-28', '2026-01-01', '2026-01-31']);
  expect(weeksOf('2026-02-01')).toHaveLength(4);
});
