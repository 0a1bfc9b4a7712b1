export type PushData = Record<string, string | undefined>;

/** @public */
export interface PushService {
  /**
   * Subscribes to `topic` and shows its messages on Android's notification `channel`. Calls `onOpen` for each message
   * that the user opens. The returned function stops all of this.
   */
  start(options: { channel: string; topic: string; onOpen(data: PushData): void }): () => void;
}

let attached: PushService | undefined;

/**
 * Native builds call this before the app starts. Without it no push messages arrive.
 * @public
 */
export function attachPushService(service: PushService) {
  attached = service;
}

export function startPushMessages(onOpen: (data: PushData) => void): () => void {
  return attached?.start({ channel: 'defaultMivo', topic: 'all', onOpen }) ?? (() => {});
}
