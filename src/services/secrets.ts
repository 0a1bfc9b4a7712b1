import { store } from '#/store';
import { selectConfig } from '#/store/selectors';
import { ServiceFailure } from './failures';

/**
 * Encrypts a password (key `other`) or a one-time code (key `email`), if the configuration requires it. Rejects if the
 * key can't be used, so that the secret is never sent as plain text.
 */
export async function encipherSecret(secret: string, key: 'other' | 'email') {
  const config = selectConfig(store.getState());
  if (!config?.isLoginEncryptionEnabled) return secret;
  const { encryptContent } = await import('#/utils/cipher');
  const enciphered = encryptContent(secret, config[key]);
  if (!enciphered) throw new ServiceFailure();
  return enciphered;
}
