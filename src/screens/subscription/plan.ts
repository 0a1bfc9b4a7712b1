/*
 * Turns a pack's price and duration into display text.
 */
import type { PackRecord } from '#/store/records';
import { formatAmount } from '#/utils/amount';

/** "TZS 9,000" */
export const priceOf = ({ currency, price }: PackRecord) => formatAmount(price, currency);

/** "1 Month", "2 Days" */
export function durationOf(
  { packDuration, packDurationUnit = '' }: PackRecord,
  text: (key: string) => string,
) {
  // A missing duration becomes NaN, which isn't above 1, so the unit stays singular. 2 with "DAY"
  // looks up "days".
  const plural = Number(packDuration) > 1 ? 's' : '';
  return packDurationUnit && `${packDuration} ${text(packDurationUnit.toLowerCase() + plural)}`;
}
