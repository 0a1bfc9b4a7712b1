/** 9000 as "9,000"; what is no number stays as the service wrote it. */
export const formatNumber = (value: number | string = '') =>
  value === '' || Number.isNaN(Number(value)) ? `${value}` : Number(value).toLocaleString('en');

/** "TZS 9,000" */
export const formatAmount = (currency = '', amount?: number | string) =>
  `${currency} ${formatNumber(amount)}`.trim();
