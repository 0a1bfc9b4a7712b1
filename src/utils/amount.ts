/** "TZS 9,000", "USD 4.50". A text that isn't a number stays as the service wrote it. */
export function formatAmount(amount: number | string = 0, currency = '') {
  const cents = Math.round(Number(amount) * 100);
  const minimumFractionDigits = cents % 100 === 0 ? 0 : 2;
  const written = (cents / 100).toLocaleString('en', { minimumFractionDigits });
  return `${currency} ${Number.isNaN(cents) ? amount : written}`.trim();
}
