export interface AudioTrack {
  id: string;
  /** An HLS stream that is on air. */
  url: string;
  title: string;
  /** For the system's media controls. */
  picture?: string;
}

export type AudioEvent =
  | 'playing'
  | 'buffering'
  /** By the app or by the system: a call, headphones that were pulled out, a remote control. */
  | 'paused'
  | 'failed';

/** What plays sound on a device. */
export interface AudioEngine {
  /** Loads a stream without playing it, or nothing. */
  load(track?: AudioTrack): void;
  play(): void;
  pause(): void;
  /** Goes on with what is on air when the sound lies further behind it than `margin` seconds. */
  catchUp(margin: number): void;
}

export type CreateAudioEngine = (onEvent: (event: AudioEvent) => void) => AudioEngine;
