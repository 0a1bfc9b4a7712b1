/** "TZS 9,000"; what is no number stays as the service wrote it. */
export const formatAmount = (amount: number | string = 0, currency = '') =>
  `${currency} ${Number.isNaN(Number(amount)) ? amount : Number(amount).toLocaleString('en')}`.trim();
