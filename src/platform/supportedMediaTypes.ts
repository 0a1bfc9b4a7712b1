type ReadMediaTypes = () => Promise<string[]>;

let attached: ReadMediaTypes | undefined;

/**
 * A device build hands over what lists the types its decoders take, before the app starts.
 * @public
 */
export function attachMediaTypes(read: ReadMediaTypes) {
  attached = read;
}

let mediaTypes: string[] = [];

/** The media types that the device can play; none until it has told. */
export const supportedMediaTypeStore = {
  /** Asks the device, once at the start. */
  async set() {
    try {
      mediaTypes = (await attached?.()) ?? [];
    } catch {
      // Then the list stays empty.
    }
  },
  get: () => mediaTypes,
};
