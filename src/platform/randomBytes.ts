import { uuid } from 'expo-modules-core';

/** Six bytes that nobody can guess: the end of the system's random ids holds nothing but chance. */
export const randomBytes = () =>
  Uint8Array.from(uuid.v4().slice(-12).match(/../g) ?? [], (digits) => Number.parseInt(digits, 16));
