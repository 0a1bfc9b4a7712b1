import platformFlags from '#/platform/flags';
import type { AudioEntry, QualityEntry, SpeedEntry, SubtitleEntry } from './tracks/entries';

/**
 * "STOP": nothing plays, and neither the video view nor the controls are rendered. "IDLE": the stream is still being
 * fetched. "READY": the stream has loaded.
 */
export type PlayerState = 'STOP' | 'IDLE' | 'READY' | 'PAUSED' | 'PLAYING';

/** "CONCURRENCY": too many devices play at the same time. "ERROR": a server has failed. */
export type FailurePrompt = 'CONCURRENCY' | 'PLAYBACK_ERROR' | 'NETWORK_ERROR' | 'ERROR';

export type PlayerModalType =
  | 'NONE'
  | FailurePrompt
  | 'VIDEO_TRACK'
  | 'PLAYBACK_SPEED'
  | 'AUDIO_TRACK'
  | 'TEXT_TRACK'
  | 'AUDIO_AND_TEXT_TRACK'
  | 'TROUBLESHOOT'
  | 'INACTIVE_PLAYBACK'
  /** Only on televisions: a list of further episodes or similar films. */
  | 'SUGGESTIONS'
  /** Only on televisions: the TV guide. */
  | 'GUIDE';

export type PlayerSkipMode = 'NONE' | 'INTRO' | 'RECAP' | 'CREDIT';

export type PlayerResizeMode = 'cover' | 'stretch' | 'contain';

export const PLAYER_MODE = { PORTRAIT: 'portrait', LANDSCAPE: 'landscape' } as const;
export type PlayerMode = (typeof PLAYER_MODE)[keyof typeof PLAYER_MODE];

/** Identifies this player in video analytics. */
export const PLAYER_NAME = 'built-in';

/** Milliseconds without input after which the controls are hidden. */
export const DEFAULT_HIDE_OVERLAY_TIME = platformFlags.isTV ? 5000 : 3000;

const speeds: SpeedEntry[] = [
  { title: '2x', value: 2, index: 0 },
  { title: '1.5x', value: 1.5, index: 1 },
  { title: '1x (normal)', value: 1, index: 2 },
  { title: '0.75x', value: 0.75, index: 3 },
  { title: '0.5x', value: 0.5, index: 4 },
];
export const normalSpeed = speeds[2] as SpeedEntry;

export const playbackSpeed = platformFlags.isTV ? [...speeds].reverse() : speeds;

/** The only entry in the list of qualities if a stream names none. */
export const defaultVideoQuality: QualityEntry = {
  index: 0,
  height: 0,
  type: 'auto',
  disabled: false,
  bitrate: 6500000,
};

const quality = (index: number, height: QualityEntry['height'], bitrate: number): QualityEntry => ({
  index,
  height,
  bitrate,
  disabled: false,
  type: 'resolution',
});

/** Listed until the stream has loaded and its own qualities are known. */
export const DEFAULT_RESOLUTION: QualityEntry[] = [
  quality(0, '', 6500000),
  quality(1, 1080, 6500000),
  quality(2, 720, 4700000),
  quality(3, 480, 1500000),
];

/** The only entry in the list of audio tracks if a stream names none. */
export const defaultAudioValue: AudioEntry = {
  index: 0,
  selected: true,
  type: 'system',
  title: 'originalAudio',
  language: 'originalAudio',
};

export const defaultSubtitleValue: SubtitleEntry = {
  index: 9999,
  selected: true,
  title: 'Off',
  language: 'none',
};
