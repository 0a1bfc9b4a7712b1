/*
 * Derives picture addresses from the platform configuration. `getURL` reads the store at every
 * call, so a configuration that arrives later takes effect.
 */
import { store } from './index';
import { selectConfig } from './selectors';

export const imageUrlConfig = {
  getURL() {
    const service = selectConfig(store.getState())?.imageService;
    return {
      scale: service?.scale ?? 1,
      /** Whether pictures are fetched from the resizing service at `pixoralUrl`. */
      pixoralEnable: service?.pixoralEnable ?? true,
      pixoralUrl: service?.imageServiceUrl ?? '',
      pixoralUrlParams: service?.pixoralUrlParams ?? '/',
      baseImageUrl: service?.qtImageBaseUrl ?? '',
    };
  },
};

export function getFullImagePath(path?: string | null) {
  if (!path) return undefined;
  // Joined without a separator, so the slash must come from either side.
  return path.startsWith('http') ? path : imageUrlConfig.getURL().baseImageUrl + path;
}
