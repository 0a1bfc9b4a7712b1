/** Only known in browsers. On devices the build's settings contain the web app's address (`envConfig`). */
export const appAddress: string | null = null;
