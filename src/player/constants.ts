import platformFlags from '#/platform/flags';
import type { AudioEntry, QualityEntry, SpeedEntry, SubtitleEntry } from './tracks/entries';

/**
 * "STOP": nothing plays, the video view and the controls are gone. The players set "IDLE" when they
 * open, "READY" when a stream has loaded, then "PLAYING" and "PAUSED".
 */
export type PlayerState = 'STOP' | 'IDLE' | 'READY' | 'PAUSED' | 'PLAYING';

/** The prompts that say why nothing plays. "ERROR": a server is out of order. */
export type FailurePrompt = 'CONCURRENCY' | 'PLAYBACK_ERROR' | 'NETWORK_ERROR' | 'ERROR';

/** The prompts and option lists over the picture; `selectedModal` of the control store names the open one. */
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
  /** On televisions: what else there is to watch, and what runs on the other channels. */
  | 'SUGGESTIONS'
  | 'GUIDE';

/** Which part of the title can be skipped now. */
export type PlayerSkipMode = 'NONE' | 'INTRO' | 'RECAP' | 'CREDIT';

export type PlayerResizeMode = 'cover' | 'stretch' | 'contain';

export const PLAYER_MODE = { PORTRAIT: 'portrait', LANDSCAPE: 'landscape' } as const;
export type PlayerMode = (typeof PLAYER_MODE)[keyof typeof PLAYER_MODE];

/** How video analytics tells the players apart. */
export const PLAYER_NAME = 'built-in';

/** How long the controls stay after they were shown, in milliseconds. */
export const DEFAULT_HIDE_OVERLAY_TIME = platformFlags.isTV ? 5000 : 3000;

const speeds: SpeedEntry[] = [
  { title: '2x', value: 2, index: 0 },
  { title: '1.5x', value: 1.5, index: 1 },
  { title: '1x (normal)', value: 1, index: 2 },
  { title: '0.75x', value: 0.75, index: 3 },
  { title: '0.5x', value: 0.5, index: 4 },
];
export const normalSpeed = speeds[2] as SpeedEntry;

/** Televisions begin with the slowest. */
export const playbackSpeed = platformFlags.isTV ? [...speeds].reverse() : speeds;

/** The automatic choice, and all there is to choose from for a stream that names no qualities. */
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

/** What can be chosen from before a stream has named its qualities. */
export const DEFAULT_RESOLUTION: QualityEntry[] = [
  quality(0, '', 6500000),
  quality(1, 1080, 6500000),
  quality(2, 720, 4700000),
  quality(3, 480, 1500000),
];

/** The only audio choice of a stream that names none. */
export const defaultAudioValue: AudioEntry = {
  index: 0,
  selected: true,
  type: 'system',
  title: 'originalAudio',
  language: 'originalAudio',
};

/** Subtitles off. */
export const defaultSubtitleValue: SubtitleEntry = {
  index: 9999,
  selected: true,
  title: 'Off',
  language: 'none',
};
