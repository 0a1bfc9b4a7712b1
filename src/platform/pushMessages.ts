export type PushData = Record<string, string | undefined>;

/** @public */
export interface PushService {
  /**
   * Shows messages on Android's notification `channel`, subscribes to `topic` and calls `onOpen` for each message that
   * the user opens. Returns a function that ends this.
   */
  start(options: { channel: string; topic: string; onOpen(data: PushData): void }): () => void;
}

let attached: PushService | undefined;

/**
 * Device builds call this before the app starts. Without it no push messages arrive.
 * @public
 */
export function attachPushService(service: PushService) {
  attached = service;
}

/** Calls `onOpen` for each push message that the user opens, until the returned function is called. */
export function startPushMessages(onOpen: (data: PushData) => void): () => void {
  return attached?.start({ channel: 'defaultMivo', topic: 'all', onOpen }) ?? (() => {});
}
