/** Returns six unpredictable bytes. `crypto.randomUUID` is missing on pages that are opened over plain http. */
export const randomBytes = () => crypto.getRandomValues(new Uint8Array(6));
