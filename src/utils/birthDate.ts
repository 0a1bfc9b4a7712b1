import { validateData } from './validation';

/** The unchecked texts from the three boxes of a form. */
export interface DateParts {
  day: string;
  month: string;
  year: string;
}

/**
 * Returns "YYYY-MM-DD", an empty text if all parts are empty, or undefined if there is no such date or it isn't in
 * the past.
 */
export function birthDateOf({ day, month, year }: DateParts) {
  if (!day && !month && !year) return '';
  if (!validateData('year', year)) return undefined;
  const date = new Date(0);
  date.setFullYear(Number(year), Number(month) - 1, Number(day));
  date.setHours(0, 0, 0, 0);
  const isReal = date.getMonth() === Number(month) - 1 && date.getDate() === Number(day);
  const isPast = date.getTime() < new Date().setHours(0, 0, 0, 0);
  if (!isReal || !isPast) return undefined;
  return [year, month.padStart(2, '0'), day.padStart(2, '0')].join('-');
}
