import { uuid } from 'expo-modules-core';

const CHARACTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

/** The last six bytes of a random id hold nothing but chance. */
const randomBytes = () =>
  (uuid.v4().slice(-12).match(/../g) ?? []).map((digits) => Number.parseInt(digits, 16));

/** A text of letters and digits that nobody can guess. */
export function generateRandomValue(length: number) {
  let text = '';
  while (text.length < length) {
    // Bytes beyond the last full round of the characters would make the first ones likelier.
    const fair = randomBytes().filter((byte) => byte < 4 * CHARACTERS.length);
    text += fair.map((byte) => CHARACTERS[byte % CHARACTERS.length]).join('');
  }
  return text.slice(0, length);
}
