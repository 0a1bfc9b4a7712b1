import { randomBytes } from '#/platform/randomBytes';

const CHARACTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

/** Nobody can guess the result, so it is suitable for secrets. */
export function generateRandomValue(length: number) {
  let text = '';
  while (text.length < length) {
    // There are 62 characters. `byte % 62` would return the first 8 of them more often than the others, so bytes from
    // 248 on are skipped.
    const fair = [...randomBytes()].filter((byte) => byte < 4 * CHARACTERS.length);
    text += fair.map((byte) => CHARACTERS[byte % CHARACTERS.length]).join('');
  }
  return text.slice(0, length);
}

/**
 * A random replacement for a device's MAC address, "3F:A0:09:5C:D2:77".
 * @public
 */
export const getRandomMac = () =>
  Array.from(randomBytes(), (byte) => byte.toString(16).padStart(2, '0'))
    .join(':')
    .toUpperCase();
