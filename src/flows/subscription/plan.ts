import type { getText } from '#/localisation';
import type { PackRecord } from '#/store/types';
import { formatAmount } from '#/utils/amount';

/** For example "TZS 9,000". */
export const priceOf = ({ currency, price }: PackRecord) => formatAmount(price, currency);

/** "1 Month", "2 Days"; some languages put the number behind the unit. */
export function durationOf(
  { packDuration = 1, packDurationUnit }: PackRecord,
  text: typeof getText,
) {
  if (!packDurationUnit) return '';
  const unit = packDurationUnit.toLowerCase() + (packDuration > 1 ? 's' : '');
  return text('counted_unit', { count: packDuration, unit: text(unit) });
}
