import { validateData } from './validation';

/** As typed in the three boxes of a form. */
export interface DateParts {
  day: string;
  month: string;
  year: string;
}

/**
 * What was typed as "YYYY-MM-DD"; an empty text when nothing was, and nothing at all for a day that the calendar
 * doesn't have or that has not been yet.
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
