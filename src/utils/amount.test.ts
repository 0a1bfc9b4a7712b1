/*
 * Checks grouping, rounding to cents, whole amounts without decimals, and input that is missing or
 * no number.
 */
import { formatAmount } from './amount';

test.each([
  [9000, 'TZS', 'TZS 9,000'],
  ['4.5', 'USD', 'USD 4.50'],
  [1234567.891, 'KES', 'KES 1,234,567.89'],
  [undefined, 'TZS', ''],
  [0, 'TZS', 'TZS 0'],
  ['free', undefined, 'free'],
])('%s %s is written as %s', (amount, currency, written) => {
  expect(formatAmount(amount, currency)).toBe(written);
});
