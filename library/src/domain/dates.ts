export const twoDigits = (value: number | string) => String(value).padStart(2, '0');

/** "1st", "22nd" */
export const ordinal = (day: number) =>
  `${day}${(day > 10 && day < 14 ? undefined : ['st', 'nd', 'rd'][(day % 10) - 1]) ?? 'th'}`;

/** "MM/DD/YYYY HH:MM:SS" in the phone's time zone. */
export function getDateAndTime(date: Date) {
  const day = [twoDigits(date.getMonth() + 1), twoDigits(date.getDate()), date.getFullYear()];
  const time = [date.getHours(), date.getMinutes(), date.getSeconds()].map(twoDigits);
  return `${day.join('/')} ${time.join(':')}`;
}

/** Whether a day in the form "DD/MM/YYYY" lies before today. */
export function isPastDay(text: string, now: Date) {
  const [day, month, year] = text.split('/').map(Number);
  return new Date(year, month - 1, day) < new Date(now.getFullYear(), now.getMonth(), now.getDate());
}

/** The date that is `days` days after `date`, as "DD/MM/YYYY". */
export function dayAfter(date: Date, days: number) {
  const day = new Date(date.getFullYear(), date.getMonth(), date.getDate() + days);
  return [twoDigits(day.getDate()), twoDigits(day.getMonth() + 1), day.getFullYear()].join('/');
}

type AgeTexts = Record<'en' | 'ar', { now: string; wrap: (age: string) => string }>;
const ageTexts: AgeTexts = {
  en: { now: 'a few seconds ago', wrap: (age) => `${age} ago` },
  ar: { now: 'منذ ثوانٍ', wrap: (age) => `منذ ${age}` },
};

/**
 * Units of time, the longest first. English has one word for one unit and one for several. Arabic has words for one, two,
 * three to ten, and more.
 */
const UNITS = [
  { seconds: 31_536_000, en: ['a year', 'years'], ar: ['سنة', 'سنتين', 'سنوات', 'سنة'] },
  { seconds: 2_592_000, en: ['a month', 'months'], ar: ['شهر', 'شهرين', 'أشهر', 'شهراً'] },
  { seconds: 86_400, en: ['a day', 'days'], ar: ['يوم', 'يومين', 'أيام', 'يوماً'] },
  { seconds: 3600, en: ['an hour', 'hours'], ar: ['ساعة', 'ساعتين', 'ساعات', 'ساعة'] },
  { seconds: 60, en: ['a minute', 'minutes'], ar: ['دقيقة', 'دقيقتين', 'دقائق', 'دقيقة'] },
];

/** How long ago the date was, such as "3 days ago". Phones lack `Intl.RelativeTimeFormat`. Empty for an unreadable date. */
export function ageText(date: string, now: Date, language: 'en' | 'ar') {
  const seconds = (now.getTime() - Date.parse(date)) / 1000;
  if (Number.isNaN(seconds)) return '';
  const { now: justNow, wrap } = ageTexts[language];
  const unit = UNITS.find((unit) => seconds >= unit.seconds);
  if (!unit) return justNow;
  const count = Math.floor(seconds / unit.seconds);
  const names = unit[language];
  if (language === 'en') return wrap(count === 1 ? names[0] : `${count} ${names[1]}`);
  return wrap(count < 3 ? names[count - 1] : `${count} ${names[count < 11 ? 2 : 3]}`);
}
