import { createObservableRecord } from '#/utils/observableRecord';

/** What a Google Cast receiver is asked to play. */
export interface CastMedia {
  contentUrl: string;
  streamType: 'buffered';
  metadata: { type: 'movie'; title?: string; images: { url?: string }[] };
  /** For the licence. */
  customData: { drm: 'widevine'; isDrm: boolean; laURL?: string };
  /** Seconds. */
  startTime: number;
}

/**
 * Orders for a Google Cast receiver.
 * @public
 */
export interface MediaClient {
  /** Throws when the receiver can't be asked. */
  loadMedia(media: CastMedia): void;
  play(): void;
  pause(): void;
  stop(): void;
  seek(position: number): void;
  setPlaybackRate(rate: number): void;
}

export interface CastState {
  /** Of the receiver that is connected. */
  client?: MediaClient;
  /** What it does; nothing before it has loaded something. */
  mediaStatus?: 'playing' | 'paused' | 'finished';
  /** Seconds. */
  streamPosition: number;
  /** Apple's system shows the video view's picture on another screen by itself. */
  isAirPlayConnected: boolean;
}

export interface CastService {
  /** Reports whatever changes. */
  start(onChange: (changes: Partial<CastState>) => void): void;
  /** Opens the system's list of receivers: AirPlay's on Apple devices, else Google Cast's. */
  showReceivers(): void;
  endSession(): void;
}

export const castState = createObservableRecord<CastState>({
  streamPosition: 0,
  isAirPlayConnected: false,
});

let attached: CastService | undefined;

/** A device build hands the real service over here, before the app starts; until then there are no receivers. */
export function attachCastService(service: CastService) {
  attached = service;
  service.start(castState.assign);
}

/** Whether there is anything to ask for receivers. */
export const canCast = () => !!attached;

export const showReceivers = () => attached?.showReceivers();
export const endCastSession = () => attached?.endSession();
