import { createObservableRecord } from '#/utils/observableRecord';

export interface CastMedia {
  contentUrl: string;
  streamType: 'buffered';
  metadata: { type: 'movie'; title?: string; images: { url?: string }[] };
  /** What the receiver needs to fetch the DRM licence. */
  customData: { drm: 'widevine'; isDrm: boolean; laURL?: string };
  /** Seconds. */
  startTime: number;
}

/** @public */
export interface MediaClient {
  /** Throws when the receiver can't be reached. */
  loadMedia(media: CastMedia): void;
  play(): void;
  pause(): void;
  stop(): void;
  seek(position: number): void;
  setPlaybackRate(rate: number): void;
}

export interface CastState {
  /** Set while a Google Cast receiver is connected. */
  client?: MediaClient;
  /** Undefined until the receiver has loaded something. */
  mediaStatus?: 'playing' | 'paused' | 'finished';
  /** Seconds. */
  streamPosition: number;
  /** With AirPlay, iOS itself sends the video to the other screen, so there is no `client`. */
  isAirPlayConnected: boolean;
}

export interface CastService {
  start(onChange: (changes: Partial<CastState>) => void): void;
  /** Opens the system's dialog for choosing a receiver: AirPlay's on Apple devices, otherwise Google Cast's. */
  showReceivers(): void;
  endSession(): void;
}

export const castState = createObservableRecord<CastState>({
  streamPosition: 0,
  isAirPlayConnected: false,
});

let attached: CastService | undefined;

/** Native builds call this before the app starts. Without it the app offers no casting. */
export function attachCastService(service: CastService) {
  attached = service;
  service.start(castState.assign);
}

export const canCast = () => !!attached;

export const showReceivers = () => attached?.showReceivers();
export const endCastSession = () => attached?.endSession();
