const twoDigits = (value: number) => String(value).padStart(2, '0');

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

/** The day so many days after this one, as "DD/MM/YYYY". */
export function dayAfter(date: Date, days: number) {
  const day = new Date(date.getFullYear(), date.getMonth(), date.getDate() + days);
  return [twoDigits(day.getDate()), twoDigits(day.getMonth() + 1), day.getFullYear()].join('/');
}
