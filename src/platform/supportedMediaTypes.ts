type ReadMediaTypes = () => Promise<string[]>;

let attached: ReadMediaTypes | undefined;

/**
 * Native builds call this before the app starts. `read` returns the media types that the device can decode.
 * @public
 */
export function attachMediaTypes(read: ReadMediaTypes) {
  attached = read;
}

let mediaTypes: string[] = [];

export const supportedMediaTypeStore = {
  /** Called once, when the app starts. */
  async set() {
    try {
      mediaTypes = (await attached?.()) ?? [];
    } catch {
      // Without the list, the classic player offers all audio tracks of a stream.
    }
  },
  get: () => mediaTypes,
};
