import { store } from '#/store';
import { selectConfig } from '#/store/selectors';
import type { PlaybackUrls } from './content';

/** The addresses of a stream as the services encipher them; rejects when they can't be read. */
export async function decipherPlayUrls(playUrls = ''): Promise<PlaybackUrls> {
  const { decryptUrl } = await import('#/utils/cipher');
  const key = selectConfig(store.getState())?.config?.input ?? '';
  return JSON.parse(decryptUrl(playUrls, key) ?? '');
}
