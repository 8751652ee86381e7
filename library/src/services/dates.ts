import { ordinal, twoDigits } from '../domain/dates';
import { arabicDigits } from '../domain/texts';
import { i18n, t, type TextKey } from '../i18n';
import { getMarketConfig } from '../state/market';

const MONTHS = [
  'january',
  'february',
  'march',
  'april',
  'may',
  'june',
  'july',
  'august',
  'september',
  'october',
  'november',
  'december',
] as const satisfies TextKey[];

/** The date of the last such weekday in a month. The months and the days of the week count from 0. */
function lastDay(year: number, month: number, weekday: number) {
  const end = new Date(Date.UTC(year, month + 1, 0));
  return end.getUTCDate() - ((end.getUTCDay() - weekday + 7) % 7);
}

/**
 * Egypt has summer time from the last Friday of April until the end of the last Thursday of October. The time-zone data of a
 * phone may be older than this rule.
 */
function isSummerInEgypt(date: Date) {
  const year = date.getUTCFullYear();
  const start = Date.UTC(year, 3, lastDay(year, 3, 5), -2);
  const end = Date.UTC(year, 9, lastDay(year, 9, 4), 21);
  return date.getTime() >= start && date.getTime() < end;
}

/** How many hours the clocks of the market are ahead of UTC. */
function hoursInMarket(date: Date) {
  const country = getMarketConfig()?.code.alpha2;
  if (country === 'EG') return isSummerInEgypt(date) ? 3 : 2;
  return country === 'AE' ? 4 : 3;
}

/**
 * The parts of a date in the market's time zone. A time without a zone, such as "2025-03-14 21:30:00", is read as UTC or,
 * with `isLocal`, as the market's own time.
 */
function clockInMarket(time: string, isLocal = false) {
  const moment = time.trim().replace(' ', 'T');
  const hasZone = /T.*(Z|[+-][\d:]+)$/i.test(moment);
  const date = new Date(moment.includes('T') && !hasZone ? `${moment}Z` : moment);
  if (Number.isNaN(date.getTime())) return undefined;
  if (hasZone || !isLocal) date.setUTCHours(date.getUTCHours() + hoursInMarket(date));
  return {
    day: date.getUTCDate(),
    month: t(MONTHS[date.getUTCMonth()]),
    year: date.getUTCFullYear(),
    hour: date.getUTCHours(),
    minute: twoDigits(date.getUTCMinutes()),
  };
}

/** "05 March 2026", in the market's time zone. */
export function orderDay(time: string) {
  const clock = clockInMarket(time);
  return clock ? `${twoDigits(clock.day)} ${clock.month} ${clock.year}` : '';
}

/** "5 Mar. 2026 @ 14h22", in the market's time zone. */
export function orderTime(time: string) {
  const clock = clockInMarket(time);
  if (!clock) return '';
  const { day, month, year, minute } = clock;
  const hour = twoDigits(clock.hour);
  return i18n.locale === 'ar'
    ? `${day} ${month} ${year}، ${hour}:${minute}`
    : `${day} ${month.slice(0, 3)}. ${year} @ ${hour}h${minute}`;
}

/** "14th May 2026 at 02:22 PM", in the market's time zone. */
export function statusTime(time: string) {
  const clock = clockInMarket(time);
  if (!clock) return '';
  const { day, month, year, hour, minute } = clock;
  const onDial = `${twoDigits(hour % 12 || 12)}:${minute}`;
  return i18n.locale === 'ar'
    ? `${day} ${month} ${year} الساعة ${onDial} ${hour < 12 ? 'ص' : 'م'}`
    : `${ordinal(day)} ${month} ${year} at ${onDial} ${hour < 12 ? 'AM' : 'PM'}`;
}

const shortMonth = (month: string) => (i18n.locale === 'ar' ? month : month.slice(0, 3));

/** "5th Mar 2026"; empty for a date that can't be read. */
export function shortDay(time: string) {
  const clock = clockInMarket(time, true);
  if (!clock) return '';
  const { day, month, year } = clock;
  return i18n.locale === 'ar'
    ? arabicDigits(`${day} ${month} ${year}`)
    : `${ordinal(day)} ${shortMonth(month)} ${year}`;
}

/** "05 Mar 2026"; empty for a date that can't be read. */
export function numberedDay(time: string) {
  const clock = clockInMarket(time, true);
  return clock ? `${twoDigits(clock.day)} ${shortMonth(clock.month)} ${clock.year}` : '';
}

/** "Mar 2026". The months count from 0. */
export const monthText = (year: number, month: number) => `${shortMonth(t(MONTHS[month]))} ${year}`;
