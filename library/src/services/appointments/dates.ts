import { dayAndTimeOf } from '../../domain/appointments/times';
import { ordinal, twoDigits } from '../../domain/dates';
import { i18n, localDigits } from '../../i18n';

/** Each language's names of weekdays and months. A formatter takes phones long to make, and a calendar needs dozens of names. */
const formatters = new Map<string, Intl.DateTimeFormat>();

/** In UTC, so that the phone's time zone doesn't move the day. */
function formatterOf(part: 'weekday' | 'month') {
  const key = `${i18n.locale} ${part}`;
  const formatter =
    formatters.get(key) ?? new Intl.DateTimeFormat(i18n.locale, { [part]: 'long', timeZone: 'UTC' });
  formatters.set(key, formatter);
  return formatter;
}

/**
 * Writes a day such as "2026-01-05", or a time of the appointment service, in the app's language:
 * `dateText(time, 'dddd Do MMMM YYYY')` is "Monday 5th January 2026", `'h:mm A'` is "9:30 AM".
 */
export function dateText(time: string | undefined, format: string) {
  const clock = dayAndTimeOf(time);
  if (!clock) return '';
  const { day, hour, minute } = clock;
  const [year, month, date] = day.split('-').map(Number);
  const isArabic = i18n.locale === 'ar';
  const nameOf = (part: 'weekday' | 'month') => formatterOf(part).format(Date.UTC(year, month - 1, date));
  const parts: Record<string, () => number | string> = {
    dddd: () => nameOf('weekday'),
    MMMM: () => nameOf('month'),
    YYYY: () => year,
    DD: () => twoDigits(date),
    Do: () => (isArabic ? date : ordinal(date)),
    D: () => date,
    hh: () => twoDigits(hour % 12 || 12),
    h: () => hour % 12 || 12,
    mm: () => twoDigits(minute),
    A: () => (hour < 12 ? ['AM', 'ص'] : ['PM', 'م'])[isArabic ? 1 : 0],
  };
  return localDigits(format.replace(/dddd|MMMM|YYYY|DD|Do|D|hh|h|mm|A/g, (part) => `${parts[part]()}`));
}
