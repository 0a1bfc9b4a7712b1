import { uuid } from 'expo-modules-core';

/** Returns six unpredictable bytes: the last 12 digits of a version 4 UUID are random. */
export const randomBytes = () =>
  Uint8Array.from(uuid.v4().slice(-12).match(/../g) ?? [], (digits) => Number.parseInt(digits, 16));
