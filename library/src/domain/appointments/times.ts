import { twoDigits } from '../dates';
import { text, type Reader } from '../read';

const DATE = /^(\d{4})\D(\d{1,2})\D(\d{1,2})(?:[T ]+(\d{1,2}):(\d{2}))?/;

/** A day such as "1990-03-05", which the service may write with other separators or with a time. */
export const day: Reader<string> = (input) => {
  const [, year, month, date] = DATE.exec(text(input) ?? '') ?? [];
  // The service may have stored zeros for a day that was never entered.
  return Number(month) && Number(date) ? [year, twoDigits(month), twoDigits(date)].join('-') : undefined;
};

interface DayAndTime {
  /** "2026-01-05" */
  day: string;
  hour: number;
  minute: number;
}

/** The day of a date in the phone's time zone, such as "2026-01-05". */
export const dayOf = (date: Date) =>
  [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-');

/**
 * The day and time in a text of the service. They are the store's local time, whatever the phone's time zone is. Only a
 * time in UTC is converted to the phone's time zone.
 */
export function dayAndTimeOf(time = ''): DayAndTime | undefined {
  const [, , , , hour = 0, minute = 0] = DATE.exec(time) ?? [];
  const named = day(time);
  if (!named) return undefined;
  if (!/Z$/i.test(time)) return { day: named, hour: Number(hour), minute: Number(minute) };
  const date = new Date(time);
  return { day: dayOf(date), hour: date.getHours(), minute: date.getMinutes() };
}

/** The moment that a text of the service names. A text without a time zone is read in the phone's time zone. */
export const momentOf = (time: string) => new Date(time.replace(' ', 'T'));

/** A day such as "1990-03-05" as "05/03/1990". */
export const shownDay = (iso: string) => iso.split('-').reverse().join('/');

/** Whether two of the service's texts name the same time. */
export const isSameTime = (one: string, other: string) =>
  JSON.stringify(dayAndTimeOf(one)) === JSON.stringify(dayAndTimeOf(other));

// Days are calculated in UTC, which has no daylight saving time.
const DAY = 24 * 60 * 60_000;
const dayAt = (time: number) => new Date(time).toISOString().slice(0, 10);

export const addDays = (iso: string, days: number) => dayAt(Date.parse(iso) + days * DAY);

/** The same date in another month, or the last day of a shorter one. */
export function addMonths(iso: string, months: number) {
  const [year, month, date] = iso.split('-').map(Number);
  const last = new Date(Date.UTC(year, month + months, 0)).getUTCDate();
  return dayAt(Date.UTC(year, month - 1 + months, Math.min(date, last)));
}

/** The first day of the month. */
export const firstDayOfMonth = (iso: string) => `${iso.slice(0, 7)}-01`;

/** The weeks of a month from Sunday to Saturday, filled up with days of the months before and after. */
export function weeksOf(month: string) {
  const start = addDays(month, -new Date(month).getUTCDay());
  const weeks: string[][] = [];
  for (let first = start; first < addMonths(month, 1); first = addDays(first, 7))
    weeks.push(Array.from({ length: 7 }, (_, index) => addDays(first, index)));
  return weeks;
}

/** The days on which appointments are offered: from tomorrow until today's date in six months. */
export function bookableDays(now: Date) {
  const today = dayOf(now);
  return { first: addDays(today, 1), last: addMonths(today, 6) };
}
