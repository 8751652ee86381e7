import { text, type Reader } from '../read';

const twoDigits = (value: number | string) => `${value}`.padStart(2, '0');

const DATE = /^(\d{4})\D(\d{1,2})\D(\d{1,2})(?:[T ]+(\d{1,2}):(\d{2}))?/;

/** A day such as "1990-03-05", which the service may write with other separators or with a time. */
export const day: Reader<string> = (input) => {
  const [, year, month, date] = DATE.exec(text(input) ?? '') ?? [];
  return year && [year, twoDigits(month), twoDigits(date)].join('-');
};

export interface Clock {
  /** "2026-01-05" */
  day: string;
  hour: number;
  minute: number;
}

/** The day of a date on the phone's clock. */
export const dayOf = (date: Date) =>
  [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-');

/**
 * The day and time that the service's text names: those of the store, whatever the phone's time zone is. Only a time in
 * UTC is converted to the phone's clock.
 */
export function clockIn(time = ''): Clock | undefined {
  const [, , , , hour = 0, minute = 0] = DATE.exec(time) ?? [];
  const named = day(time);
  if (!named) return undefined;
  if (!/Z$/i.test(time)) return { day: named, hour: Number(hour), minute: Number(minute) };
  const date = new Date(time);
  return { day: dayOf(date), hour: date.getHours(), minute: date.getMinutes() };
}

/** A day such as "1990-03-05" as "05/03/1990". */
export const shownDay = (iso: string) => iso.split('-').reverse().join('/');

/** Whether two of the service's texts name the same time. */
export const isSameTime = (one: string, other: string) =>
  JSON.stringify(clockIn(one)) === JSON.stringify(clockIn(other));
