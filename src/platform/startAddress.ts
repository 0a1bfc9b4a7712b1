/** The app's own address. On devices the build knows where the web app is. */
export const appAddress: string | null = null;
