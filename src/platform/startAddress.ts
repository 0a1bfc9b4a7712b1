/** Only a browser shows where the app is in an address. */
export const addressPrefix: string | null = null;
export const addressSuffix = '';
