/*
 * Checks the cipher functions against Node's own AES, so that both sides can't share a mistake,
 * and the hash against a known SHA-256 value.
 */
import { createCipheriv } from 'node:crypto';
import { decryptContent, decryptUrl, encryptContent } from './cipher';
import { getShaHashValue } from './hash';

/**
 * Sixteen ASCII characters are the 16 bytes that AES-128 needs.
 */
const key = 'sixteen-byte-key';
const base64Key = Buffer.from(key).toString('base64');
const text = '{"hls":{"fairplay":"https://example.com/ä.m3u8"}}';

function enciphered(plain: string) {
  // ECB takes no initialisation vector, hence null. Node adds PKCS7 padding by default.
  const cipher = createCipheriv('aes-128-ecb', key, null);
  return cipher.update(plain, 'utf8', 'base64') + cipher.final('base64');
}

test('enciphers and deciphers as the platform does', () => {
  expect(decryptUrl(enciphered(text), key)).toBe(text);
  expect(decryptContent(enciphered(text), base64Key)).toBe(text);
  expect(encryptContent(text, base64Key)).toBe(enciphered(text));
  // Even an empty text gives a full block of padding.
  expect(encryptContent('', base64Key)).toBe(enciphered(''));
});

test('returns texts unchanged if enciphering is switched off', () => {
  expect(encryptContent('Mivo1234', undefined, false)).toBe('Mivo1234');
  expect(decryptContent('plain', undefined, false)).toBe('plain');
});

// The cut-off text keeps 60 of its 64 bytes, which aren't whole blocks of 16.
test.each([
  ['another key', () => decryptUrl(enciphered(text), 'another-byte-key')],
  ['a key of a wrong length', () => decryptUrl(enciphered(text), 'short')],
  ['no key', () => encryptContent(text, undefined)],
  ['a damaged text', () => decryptContent('not Base64!', base64Key)],
  ['a cut-off text', () => decryptContent(enciphered(text).slice(0, -8), base64Key)],
])('returns null for %s', (_, attempt) => {
  expect(attempt()).toBeNull();
});

test('hashes with SHA-256', () => {
  expect(getShaHashValue('abc')).toBe(
    'ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad',
  );
});
