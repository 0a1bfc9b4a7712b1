/** Six bytes that nobody can guess. `randomUUID` would need a secure page, and the demo opens without one. */
export const randomBytes = () => crypto.getRandomValues(new Uint8Array(6));
