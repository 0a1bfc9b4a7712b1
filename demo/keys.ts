/** The AES-256 key of play URLs. The app uses its UTF-8 bytes. */
export const playUrlKey = 'mivo-demo-key-for-all-play-urls!';

const base64 = (text: string) => Buffer.from(text).toString('base64');

/** The AES keys for passwords and one-time codes. The app gets them with the configuration. */
export const passwordKey = base64('mivo-demo-key-for-all-passwords!');
export const codeKey = base64('mivo-demo-key-for-one-time-codes');

/** The AES key for the stream addresses that televisions get. */
export const addressKey = base64('mivo-demo-key-for-all-addresses!');
