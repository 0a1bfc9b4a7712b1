import type { Ref } from 'react';

/** A stream, and what its licence is asked for with. */
export interface VideoSource {
  uri: string;
  type: 'mpd' | 'm3u8';
  /** Seconds: where playback begins. A live stream begins at what is on air. */
  startPosition?: number;
  drm?: {
    licenseServer?: string;
    certificateUrl?: string;
    /** Goes with every licence request as `nv-authorizations`. A newer one may replace it while the stream plays. */
    authorization?: string;
  };
}

export interface AudioOrTextTrack {
  index: number;
  title?: string;
  language?: string;
  /** Of sound, as decoders call it: "audio/mp4a-latm". Android alone tells it. */
  mediaType?: string;
}

export interface VideoTrack {
  trackId?: string;
  height?: number;
  bitrate?: number;
}

export interface LoadEvent {
  /** Seconds. */
  duration: number;
  /** Missing when the stream names none. */
  audioTracks?: AudioOrTextTrack[];
  textTracks?: AudioOrTextTrack[];
  videoTracks?: VideoTrack[];
}

export interface ProgressEvent {
  /** Seconds. */
  currentTime: number;
  /** Of a live stream: the place that is on air. */
  liveEdge?: number;
}

export interface PlaybackError {
  errorCode: string;
  errorString: string;
  /** What may be over in a moment, as the stream itself is fine: no way to its server, or a server out of order. */
  trouble?: 'connection' | 'server';
}

export interface VideoEvents {
  onLoadStart(): void;
  onLoad(event: LoadEvent): void;
  /** Every 500 milliseconds while the stream plays. */
  onProgress(event: ProgressEvent): void;
  /** Waiting for more of the stream, or going on. */
  onBuffer(event: { isBuffering: boolean }): void;
  /** After every seek. */
  onSeek(event: { currentTime: number }): void;
  onEnd(): void;
  onError(event: PlaybackError): void;
  /** 0 while nothing moves. */
  onPlaybackRateChange(event: { playbackRate: number }): void;
  /** Something other than the app played or paused: the system's media controls, a call, the browser. */
  onPlaybackStateChanged(event: { isPlaying: boolean }): void;
  onPictureInPictureStatusChanged(event: { isActive: boolean }): void;
  /** An advertisement of the `adTagUrl` began, ended or failed. */
  onReceiveAdEvent(event: { event?: string | null; data?: object }): void;
}

export interface VideoHandle {
  seek(position: number): void;
  seekToLiveEdge(): void;
  exitPictureInPicture(): void;
}

/** A language code; "system" leaves the choice to the device. */
export type LanguageChoice = { type: 'system' } | { type: 'language'; value: string };

/** A height of the picture, and for devices that can't choose one the bit rate that goes with it. */
export type QualityChoice =
  | { type: 'auto'; limit?: { height: number; bitrate: number } }
  | { type: 'resolution'; value: number; bitrate: number };

export interface VideoChoices {
  selectedVideoTrack: QualityChoice;
  selectedAudioTrack: LanguageChoice;
  /** The language "none" switches subtitles off. */
  selectedTextTrack: LanguageChoice;
}

export interface VideoPlayerProps extends Partial<VideoEvents>, VideoChoices {
  ref?: Ref<VideoHandle>;
  /** Missing until it is known: what can be made ready without it is. A new one replaces the old. */
  source?: VideoSource;
  /** For the system's media controls. */
  title?: string;
  posterUri?: string;
  isPaused: boolean;
  muted: boolean;
  /** 0 to 1. Matters where the app can't set the device's volume. */
  volume: number;
  rate: number;
  resizeMode: 'contain' | 'cover' | 'stretch';
  /** What the subtitles leave free at the lower edge. */
  subtitleOffset: number;
  /** And at the right one. */
  subtitleInset: number;
  /** Something stands over the picture that has to be read. Where they can, subtitles keep their light. */
  isDimmed: boolean;
  pictureInPicture?: boolean;
  /** Advertisements that the video view plays before and between. */
  adTagUrl?: string;
}
