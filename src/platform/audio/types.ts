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
  seek(position: number): void;
  /** Seconds: where playback is, and how far the stream can be played. */
  progress(): { position: number; end: number };
}

export type CreateAudioEngine = (onEvent: (event: AudioEvent) => void) => AudioEngine;
