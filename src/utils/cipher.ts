import { ecb } from '@noble/ciphers/aes.js';

// The services encrypt play URLs and secrets with AES in ECB mode and PKCS7 padding. The cipher library is large, so
// import this module with `import()`.

const toBytes = (text: string) => new TextEncoder().encode(text);
/** Throws if the bytes aren't valid text, which is how a wrong key is noticed. */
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

/** Decrypts a Base64 text with a plain-text key. Returns null if that fails. */
export const decryptUrl = (text: string, key: string) =>
  attempt(() => toText(ecb(toBytes(key)).decrypt(base64ToUint8Array(text))));

/**
 * Decrypts a Base64 text with a Base64 key, or returns null if that fails. If not `enabled`, returns the text itself.
 */
export const decryptContent = (text: string, key: string | undefined, enabled = true) =>
  enabled
    ? attempt(() => toText(ecb(base64ToUint8Array(key ?? '')).decrypt(base64ToUint8Array(text))))
    : text;

/**
 * Encrypts a text with a Base64 key. Returns Base64, or null if that fails. If not `enabled`, returns the text itself.
 */
export const encryptContent = (text: string, key: string | undefined, enabled = true) =>
  enabled
    ? attempt(() => toBase64(ecb(base64ToUint8Array(key ?? '')).encrypt(toBytes(text))))
    : text;
