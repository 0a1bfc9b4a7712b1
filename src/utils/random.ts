import { uuid } from 'expo-modules-core';

const CHARACTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

/** Six bytes in hexadecimal: the end of a random id holds nothing but chance. */
const randomBytes = (): string[] => uuid.v4().slice(-12).match(/../g) ?? [];

/** A text of letters and digits that nobody can guess. */
export function generateRandomValue(length: number) {
  let text = '';
  while (text.length < length) {
    // Bytes beyond the last full round of the characters would make the first ones likelier.
    const fair = randomBytes()
      .map((digits) => Number.parseInt(digits, 16))
      .filter((byte) => byte < 4 * CHARACTERS.length);
    text += fair.map((byte) => CHARACTERS[byte % CHARACTERS.length]).join('');
  }
  return text.slice(0, length);
}

/** Stands in for a device's network address, "3F:A0:09:5C:D2:77". */
export const getRandomMac = () => randomBytes().join(':').toUpperCase();
