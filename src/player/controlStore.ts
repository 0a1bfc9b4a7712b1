import { FEATURE_FLAG } from '#/constants/features';
import { createObservableRecord, type ObservableRecord } from '#/utils/observableRecord';
import {
  DEFAULT_RESOLUTION,
  defaultVideoQuality,
  normalSpeed,
  type PlayerModalType,
  type PlayerResizeMode,
  type PlayerSkipMode,
  type PlayerState,
  playbackSpeed,
} from './constants';
import type {
  AudioEntry,
  QualityEntry,
  SelectedMediaTrack,
  SpeedEntry,
  SubtitleEntry,
} from './tracks/entries';

/** What the parts of a player share. "Controls" are the components drawn over the picture. */
interface PlayerControl {
  /** Set by the players, the pause button, and whatever has to interrupt playback. */
  isPaused: boolean;
  /** Set by the players only. */
  playerState: PlayerState;
  /** Loading, or waiting for more of the stream. Set by the players. */
  isBuffering: boolean;
  /** Seconds. Set by the players at a seek and by the seek bar while playing. */
  currentTime: number;
  /** Seconds that the viewer jumps by; playback follows when they have stopped adding to them. */
  jumpSeconds: number;
  /** Seconds; of the programme on air when live. Set by the players at load and by the live bar. */
  duration: number;

  /** 0 to 1: the device's volume, set by the volume slider and listened to by the video view. */
  volume: number;
  /** The viewer has switched the sound off. */
  muted: boolean;

  /** Playback or its preparation has failed. Set by the players, until something plays again. */
  error: boolean;
  /** The prompt that tells of the last failure. */
  failure: PlayerModalType;
  /** They are trying again behind the prompt that says so. */
  isRetrying: boolean;
  /** The open prompt or option list. Set by the players and the controls. */
  selectedModal: PlayerModalType;

  /** Choices: set by the players at load. */
  audioTracks: AudioEntry[];
  textTracks: SubtitleEntry[];
  videoTracks: QualityEntry[];
  playbackSpeed: SpeedEntry[];
  /** What is chosen: set by the players at load and by the option lists, followed by the video view. */
  selectedAudioTrack: SelectedMediaTrack;
  selectedTextTrack: SelectedMediaTrack;
  selectedVideoTrack: QualityEntry;
  selectedPlaybackSpeed: SpeedEntry;

  /** The player's landscape form. Set by the full-screen button and the live page. */
  fullScreen: boolean;
  /** Set by the button that fills or fits the picture. */
  resizeMode: PlayerResizeMode;
  /** Set by the player when the position enters or leaves a part that can be skipped. */
  skipInfoMode: PlayerSkipMode;

  /** Live: per cent of the programme, and whether what plays is on air now. Set by the live bar. */
  currentLiveProgress: number;
  isPlayingAtLiveEdge: boolean;

  /** Whether leaving the app opens a small window. */
  pictureInPicture: boolean;
  /** The small window is open. */
  pipMode: boolean;
  /** Another screen shows what plays. Set by `Casting`. */
  airplayConnected: boolean;
  googleCastConnected: boolean;
}

export type PlayerControlStore = ObservableRecord<PlayerControl>;

const onDemandDefaults: PlayerControl = {
  isPaused: false,
  playerState: 'STOP',
  isBuffering: true,
  currentTime: 0,
  jumpSeconds: 0,
  duration: 0,
  volume: 1,
  muted: false,
  error: false,
  failure: 'NONE',
  isRetrying: false,
  selectedModal: 'NONE',
  audioTracks: [],
  textTracks: [],
  videoTracks: DEFAULT_RESOLUTION,
  playbackSpeed,
  selectedAudioTrack: { type: 'system' },
  selectedTextTrack: { type: 'system' },
  selectedVideoTrack: defaultVideoQuality,
  selectedPlaybackSpeed: normalSpeed,
  fullScreen: true,
  resizeMode: 'contain',
  skipInfoMode: 'NONE',
  currentLiveProgress: 100,
  isPlayingAtLiveEdge: true,
  pictureInPicture: FEATURE_FLAG.PIP,
  pipMode: false,
  airplayConnected: false,
  googleCastConnected: false,
};

const liveDefaults: PlayerControl = {
  ...onDemandDefaults,
  playerState: 'IDLE',
  fullScreen: false,
};

/** One for each open player. */
export const createOnDemandControl = () => createObservableRecord(onDemandDefaults);
export const createLiveControl = () => createObservableRecord(liveDefaults);
