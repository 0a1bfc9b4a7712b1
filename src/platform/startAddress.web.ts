/** The path of the app on its server. The addresses of all pages begin with it. */
export const addressPrefix = '/app/';
export const appAddress: string | null = `${window.location.origin}${addressPrefix}`;

/** The chosen device kind stays in the address, so that a reload keeps it. */
const device = new URLSearchParams(window.location.search).get('device');
export const addressSuffix = device ? `?device=${encodeURIComponent(device)}` : '';
