/** Null in native apps, which read the web app's address from `envConfig`. */
export const appAddress: string | null = null;
