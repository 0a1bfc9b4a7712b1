/**
 * Fills six bytes from the browser's cryptographic random generator.
 */
export const randomBytes = () => crypto.getRandomValues(new Uint8Array(6));
