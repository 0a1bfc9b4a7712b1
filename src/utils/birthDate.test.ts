/*
 * Checks which form entries give a date, an empty text or undefined.
 */
import { birthDateOf } from './birthDate';

/**
 * For the last case: today itself is refused, because a birth date has to lie before today's
 * midnight.
 */
const today = new Date();

test.each([
  ['', '', '', ''],
  ['9', '1', '1990', '1990-01-09'],
  ['29', '02', '2024', '2024-02-29'],
  ['29', '2', '2023', undefined],
  ['31', '4', '1990', undefined],
  ['1', '13', '1990', undefined],
  ['0', '1', '1990', undefined],
  ['7', '', '', undefined],
  ['7', '', '1990', undefined],
  ['1', '1', '0000', undefined],
  ['1', '1', '90', undefined],
  [`${today.getDate()}`, `${today.getMonth() + 1}`, `${today.getFullYear()}`, undefined],
])('day "%s", month "%s", year "%s" is %s', (day, month, year, date) => {
  expect(birthDateOf({ day, month, year })).toBe(date);
});
