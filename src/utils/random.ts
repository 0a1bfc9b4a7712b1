import { randomBytes } from '#/platform/randomBytes';

const CHARACTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

/** A text of letters and digits that nobody can guess. */
export function generateRandomValue(length: number) {
  let text = '';
  while (text.length < length) {
    // Bytes beyond the last full round of the characters would make the first ones likelier.
    const fair = [...randomBytes()].filter((byte) => byte < 4 * CHARACTERS.length);
    text += fair.map((byte) => CHARACTERS[byte % CHARACTERS.length]).join('');
  }
  return text.slice(0, length);
}

/**
 * Stands in for a device's network address, "3F:A0:09:5C:D2:77".
 * @public
 */
export const getRandomMac = () =>
  Array.from(randomBytes(), (byte) => byte.toString(16).padStart(2, '0'))
    .join(':')
    .toUpperCase();
