/** "TZS 9,000" */
export const formatAmount = (amount: number | string = 0, currency = '') =>
  `${currency} ${Number(amount).toLocaleString('en')}`.trim();
