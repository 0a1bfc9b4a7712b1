/** The data that a push message brought along. */
export type PushData = Record<string, string | undefined>;

/** @public */
export interface PushService {
  /** Shows messages on the channel, subscribes to the topic and reports each message that is opened. */
  start(options: { channel: string; topic: string; onOpen(data: PushData): void }): () => void;
}

let attached: PushService | undefined;

/**
 * A device build hands the real service over here, before the app starts; until then none arrive.
 * @public
 */
export function attachPushService(service: PushService) {
  attached = service;
}

/** Calls back with each opened message until the returned function is called. */
export function startPushMessages(onOpen: (data: PushData) => void): () => void {
  return attached?.start({ channel: 'defaultMivo', topic: 'all', onOpen }) ?? (() => {});
}
