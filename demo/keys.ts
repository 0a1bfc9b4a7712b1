/** The key under which play URLs are enciphered: its UTF-8 bytes are an AES-256 key. */
export const playUrlKey = 'mivo-demo-key-for-all-play-urls!';

const base64 = (text: string) => Buffer.from(text).toString('base64');

/** The AES keys of sign-in secrets, as the configuration hands them to the app. */
export const passwordKey = base64('mivo-demo-key-for-all-passwords!');
export const codeKey = base64('mivo-demo-key-for-one-time-codes');

/** The AES key under which the lists of streams that televisions get have their addresses. */
export const addressKey = base64('mivo-demo-key-for-all-addresses!');
