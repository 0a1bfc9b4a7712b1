import type { Ref } from 'react';

export interface VideoSource {
  uri: string;
  type: 'mpd' | 'm3u8';
  /** Seconds. Without it a live stream starts at the live edge. */
  startPosition?: number;
  drm?: {
    licenseServer?: string;
    certificateUrl?: string;
    /** Sent with every licence request. Live channels replace this token while they play, because it expires. */
    authorization?: string;
  };
}

export interface AudioOrTextTrack {
  index: number;
  title?: string;
  language?: string;
  /** Only for audio tracks on Android, for instance "audio/mp4a-latm". */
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
  /** These lists are undefined if the stream describes no such tracks. */
  audioTracks?: AudioOrTextTrack[];
  textTracks?: AudioOrTextTrack[];
  videoTracks?: VideoTrack[];
}

export interface ProgressEvent {
  /** Seconds. */
  currentTime: number;
  /** Only meaningful for live streams: the position that is on air now, in seconds. */
  liveEdge?: number;
}

export interface PlaybackError {
  errorCode: string;
  errorString: string;
  /**
   * Set for problems that may be over soon, so that a retry makes sense: no connection, or a server that is out of
   * order.
   */
  trouble?: 'connection' | 'server';
}

export interface VideoEvents {
  onLoadStart(): void;
  onLoad(event: LoadEvent): void;
  /** Called every 500 milliseconds while the stream plays. */
  onProgress(event: ProgressEvent): void;
  /** Called when playback stops to load more of the stream, and when it goes on. */
  onBuffer(event: { isBuffering: boolean }): void;
  onSeek(event: { currentTime: number }): void;
  onEnd(): void;
  onError(event: PlaybackError): void;
  /** The rate is 0 while playback is paused or waits for more of the stream. */
  onPlaybackRateChange(event: { playbackRate: number }): void;
  /**
   * Called when something other than the player's controls has paused or resumed the video: the system's media
   * controls, a call, another player of the app, the browser.
   */
  onPlaybackStateChanged(event: { isPlaying: boolean }): void;
  onPictureInPictureStatusChanged(event: { isActive: boolean }): void;
  /** Called when an advertisement from `adTagUrl` begins, ends or fails. */
  onReceiveAdEvent(event: { event?: string | null; data?: object }): void;
}

export interface VideoHandle {
  seek(position: number): void;
  seekToLiveEdge(): void;
  exitPictureInPicture(): void;
}

/**
 * `value` is a language code. `index` is only set if the stream has several tracks in the language. With "system" the
 * device chooses the language.
 */
export type LanguageChoice =
  { type: 'system' } | { type: 'language'; value: string; index?: number };

/** `value` is the height of the picture in pixels. iOS can't choose a height, and limits the `bitrate` instead. */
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
  /** Undefined until the stream's address is known. In browsers the player loads its library meanwhile. */
  source?: VideoSource;
  /** Shown in the system's media controls, like `posterUri`. */
  title?: string;
  posterUri?: string;
  isPaused: boolean;
  muted: boolean;
  /** From 0 to 1. Only used in browsers, where the player can't change the device's volume. */
  volume: number;
  rate: number;
  resizeMode: 'contain' | 'cover' | 'stretch';
  /** The space below subtitles, for the player's controls. */
  subtitleOffset: number;
  /** The space to the right of subtitles, for an open panel. */
  subtitleInset: number;
  /** Darkens the picture behind the player's controls. In browsers subtitles stay bright. */
  isDimmed: boolean;
  pictureInPicture?: boolean;
  /** The address of the advertisements that are shown before and during the video. */
  adTagUrl?: string;
}
