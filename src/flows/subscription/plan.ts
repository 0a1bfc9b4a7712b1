import type { PackRecord } from '#/store/records';
import { formatAmount } from '#/utils/amount';

/** "TZS 9,000" */
export const priceOf = ({ currency, price }: PackRecord) => formatAmount(price, currency);

/** "1 Month", "2 Days"; some languages put the number behind the unit. */
export function durationOf(
  { packDuration = 1, packDurationUnit }: PackRecord,
  text: (key: string) => string,
) {
  if (!packDurationUnit) return '';
  const unit = packDurationUnit.toLowerCase() + (packDuration > 1 ? 's' : '');
  return text('duration').replace('{{count}}', `${packDuration}`).replace('{{unit}}', text(unit));
}
