/**
 * "TZS 9,000", "USD 4.50". A text that isn't a number stays as the service wrote it. A missing amount is left out: with 0
 * instead, a pack that the viewer has paid for would seem to be free.
 */
export function formatAmount(amount?: number | string, currency = '') {
  if (amount === undefined) return '';
  const cents = Math.round(Number(amount) * 100);
  const minimumFractionDigits = cents % 100 === 0 ? 0 : 2;
  const written = (cents / 100).toLocaleString('en', { minimumFractionDigits });
  return `${currency} ${Number.isNaN(cents) ? amount : written}`.trim();
}
