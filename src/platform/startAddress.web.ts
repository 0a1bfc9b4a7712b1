/** Where the app lives on its server; the address bar shows pages below it. */
export const addressPrefix = '/app/';
export const appAddress: string | null = `${window.location.origin}${addressPrefix}`;

/** The chosen device kind stays in the address, so that a reload keeps it. */
const device = new URLSearchParams(window.location.search).get('device');
export const addressSuffix = device ? `?device=${encodeURIComponent(device)}` : '';
