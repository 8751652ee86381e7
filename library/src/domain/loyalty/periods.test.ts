import { expect, test } from 'vitest';
import { monthBefore } from './periods';

test.each([
  ['the current month', new Date(2026, 11, 24), 0, '2026-12-01', '2026-12-31'],
  ['a short month, on the last day of a longer one', new Date(2026, 2, 31), 1, '2026-02-01', '2026-02-28'],
  ['a month of the year before', new Date(2026, 0, 15), 11, '2025-02-01', '2025-02-28'],
])('the first and the last day of a month: %s', (_, today, months, fromDate, toDate) => {
  expect(monthBefore(today, months)).toMatchObject({ fromDate, toDate });
});
