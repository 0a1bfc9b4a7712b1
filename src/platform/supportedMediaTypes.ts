type ReadMediaTypes = () => Promise<string[]>;

let attached: ReadMediaTypes | undefined;

/**
 * Device builds call this before the app starts. `read` returns the media types that the device can decode.
 * @public
 */
export function attachMediaTypes(read: ReadMediaTypes) {
  attached = read;
}

let mediaTypes: string[] = [];

/** The media types that the device can play. Empty until the device has answered. */
export const supportedMediaTypeStore = {
  /** Asks the device. Called once, when the app starts. */
  async set() {
    try {
      mediaTypes = (await attached?.()) ?? [];
    } catch {
      // The list stays empty.
    }
  },
  get: () => mediaTypes,
};
