/** The platform serves the app from its own origin. */
export const serviceOrigin = `${window.location.origin}/`;
