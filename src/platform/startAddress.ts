/** Only a browser shows where the app is in an address. */
export const addressPrefix: string | null = null;
export const addressSuffix = '';

/** The app's own address. On devices the build knows where the web app is. */
export const appAddress: string | null = null;
