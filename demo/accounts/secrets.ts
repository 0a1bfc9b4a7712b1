import { createCipheriv, createDecipheriv } from 'node:crypto';
import { codeKey, passwordKey } from '../keys';

const algorithmFor = (key: Buffer) => `aes-${key.length * 8}-ecb`;

/** Enciphers a text the way the app expects it: AES-ECB with PKCS7 padding, as Base64. */
export const encipher = (text: string, key: Buffer) => {
  const cipher = createCipheriv(algorithmFor(key), key, null);
  return Buffer.concat([cipher.update(text, 'utf8'), cipher.final()]).toString('base64');
};

const decipher = (text: string, key: Buffer) => {
  try {
    const cipher = createDecipheriv(algorithmFor(key), key, null);
    return Buffer.concat([cipher.update(text, 'base64'), cipher.final()]).toString('utf8');
  } catch {
    return undefined;
  }
};

/** Returns the decrypted password, or undefined if it was sent unencrypted. */
export const readPassword = (sent: unknown) =>
  decipher(String(sent ?? ''), Buffer.from(passwordKey, 'base64'));

/** Some pages of the app send one-time codes encrypted, others as typed. */
export const readCode = (sent: unknown) => {
  const text = String(sent ?? '');
  return /^\d{6}$/.test(text) ? text : decipher(text, Buffer.from(codeKey, 'base64'));
};
