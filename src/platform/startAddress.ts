/** Null on devices: there, the web app's address comes from the build's settings (`envConfig`). */
export const appAddress: string | null = null;
