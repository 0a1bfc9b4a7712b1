import { store } from './index';
import { selectConfig } from './selectors';

/** How pictures are asked for. */
export const imageUrlConfig = {
  getURL() {
    const service = selectConfig(store.getState())?.imageService;
    return {
      scale: service?.scale ?? 1,
      /** Whether pictures come through the resizing service at `pixoralUrl`. */
      pixoralEnable: service?.pixoralEnable ?? true,
      pixoralUrl: service?.imageServiceUrl ?? '',
      pixoralUrlParams: service?.pixoralUrlParams ?? '/',
      /** Completes relative paths. */
      baseImageUrl: service?.qtImageBaseUrl ?? '',
    };
  },
};

/** The address of a picture; without a path there is none. */
export function getFullImagePath(path?: string | null) {
  if (!path) return undefined;
  return path.startsWith('http') ? path : imageUrlConfig.getURL().baseImageUrl + path;
}
