import { ecb } from '@noble/ciphers/aes.js';

// The services encipher play URLs and secrets with AES in ECB mode and PKCS7 padding. This module is
// heavy: load it with `import()` when it is needed.

const toBytes = (text: string) => new TextEncoder().encode(text);
/** Refuses bytes that are no text, which is what a wrong key leaves. */
const toText = (bytes: Uint8Array) => new TextDecoder('utf-8', { fatal: true }).decode(bytes);

export const base64ToUint8Array = (text: string) =>
  Uint8Array.from(atob(text), (character) => character.charCodeAt(0));

const toBase64 = (bytes: Uint8Array) =>
  btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));

function attempt(cipher: () => string) {
  try {
    return cipher();
  } catch {
    return null;
  }
}

/** Deciphers a Base64 text under a key given as plain text; null when it can't be. */
export const decryptUrl = (text: string, key: string) =>
  attempt(() => toText(ecb(toBytes(key)).decrypt(base64ToUint8Array(text))));

/** Deciphers a Base64 text under a Base64 key; null when it can't be. */
export const decryptContent = (text: string, key: string | undefined, enabled = true) =>
  enabled
    ? attempt(() => toText(ecb(base64ToUint8Array(key ?? '')).decrypt(base64ToUint8Array(text))))
    : text;

/** Enciphers a text under a Base64 key, as Base64; null when it can't be. */
export const encryptContent = (text: string, key: string | undefined, enabled = true) =>
  enabled
    ? attempt(() => toBase64(ecb(base64ToUint8Array(key ?? '')).encrypt(toBytes(text))))
    : text;
