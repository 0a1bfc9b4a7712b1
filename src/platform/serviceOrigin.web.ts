/** The demo backend also serves the app, so both have the same origin. */
export const serviceOrigin = `${window.location.origin}/`;
