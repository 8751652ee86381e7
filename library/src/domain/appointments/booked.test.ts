import { expect, test } from 'vitest';
import { choicesOf } from './booked';

const now = new Date(2026, 11, 17, 23, 59);

test.each([
  ['2026-11-17T10:00:00+04:00', undefined],
  ['2026-12-16T20:00:00+04:00', undefined],
  ['2026-12-17T10:00:00+04:00', '2026-12-17'],
  ['2026-12-18T10:00:00+04:00', '2026-12-18'],
  ['', undefined],
])('on 17 December, changing an appointment booked for "%s" preselects the day %s', (start, day) => {
  const booked = { appointmentStartDate: start, companions: [] as unknown, location: {} };
  expect(choicesOf(booked as Parameters<typeof choicesOf>[0], now).saveDateTime?.savedate).toBe(day);
});
