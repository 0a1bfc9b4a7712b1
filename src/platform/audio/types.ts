export interface AudioTrack {
  id: string;
  /** A live HLS stream. */
  url: string;
  title: string;
  /** Shown in the system's media controls. */
  picture?: string;
}

export type AudioEvent =
  | 'playing'
  | 'buffering'
  /** Paused by the app or by the system, for example because of a call. */
  | 'paused'
  | 'failed';

export interface AudioEngine {
  /** Loads a stream without playing it. Without `track`, unloads the current one. */
  load(track?: AudioTrack): void;
  play(): void;
  pause(): void;
  /** Jumps ahead if playback is more than `margin` seconds behind the live edge. */
  catchUp(margin: number): void;
}

export type CreateAudioEngine = (onEvent: (event: AudioEvent) => void) => AudioEngine;
