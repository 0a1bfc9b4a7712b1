import { store } from '#/store';
import { selectConfig } from '#/store/selectors';
import { ServiceFailure } from './failures';

/**
 * A password (under the key `other`) or a one-time code (under `email`) as it may leave the device:
 * enciphered where the platform asks for it. With a key that can't be used it does not leave at all.
 */
export async function encipherSecret(secret: string, key: 'other' | 'email') {
  const config = selectConfig(store.getState());
  if (!config?.isLoginEncryptionEnabled) return secret;
  const { encryptContent } = await import('#/utils/cipher');
  const enciphered = encryptContent(secret, config[key]);
  if (!enciphered) throw new ServiceFailure();
  return enciphered;
}
