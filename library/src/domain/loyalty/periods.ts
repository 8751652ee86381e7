import { twoDigits } from '../dates';

/** The calendar month that is `months` months before today: its index, and its first and last day as YYYY-MM-DD. */
export function monthBefore(today: Date, months: number) {
  const end = new Date(today.getFullYear(), today.getMonth() - months + 1, 0);
  const year = end.getFullYear();
  const month = end.getMonth();
  const start = `${year}-${twoDigits(month + 1)}`;
  return { year, month, fromDate: `${start}-01`, toDate: `${start}-${end.getDate()}` };
}
