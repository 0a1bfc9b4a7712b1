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

/** State that a player shares with its controls, which are the components drawn over the picture. */
interface PlayerControl {
  /** Set by the players, the pause button, and whatever has to interrupt playback, such as an open panel. */
  isPaused: boolean;
  /** Set by the players only. */
  playerState: PlayerState;
  /** The stream is loading or has stalled. Set by the players. */
  isBuffering: boolean;
  /** Seconds. Set by the players at a seek, by `usePlaybackPosition` during playback, and by a cast receiver. */
  currentTime: number;
  /** Sum of the jumps that the viewer has just asked for, in seconds. Playback seeks when no further jump follows. */
  jumpSeconds: number;
  /**
   * Seconds: the length of the title, or of the programme on air. Set by the players at load and by the live controls.
   */
  duration: number;

  /** 0 to 1. Set by the volume slider, and applied by the video view where the app can't set the device's volume. */
  volume: number;
  muted: boolean;

  /** Playback or its preparation has failed. Set by the players, and reset once a stream has loaded. */
  error: boolean;
  /** The prompt for the last failure. */
  failure: PlayerModalType;
  /** The player is trying again after a failure, while the error prompt stays open. */
  isRetrying: boolean;
  /** The open prompt or option list. Set by the players and the controls. */
  selectedModal: PlayerModalType;

  /** What the viewer can choose from. Set by the players at load. */
  audioTracks: AudioEntry[];
  textTracks: SubtitleEntry[];
  videoTracks: QualityEntry[];
  playbackSpeed: SpeedEntry[];
  /** The current choices. Set by the players at load and by the option lists, and applied by the video view. */
  selectedAudioTrack: SelectedMediaTrack;
  selectedTextTrack: SelectedMediaTrack;
  selectedVideoTrack: QualityEntry;
  selectedPlaybackSpeed: SpeedEntry;

  /** A live channel can also play above its page. Titles on demand always fill the screen. */
  fullScreen: boolean;
  resizeMode: PlayerResizeMode;
  /** The part of the title that can be skipped now, such as its intro. Set by the player as the position changes. */
  skipInfoMode: PlayerSkipMode;

  /** Live: how much of the progress bar is filled, in per cent, and whether playback is at the live edge. */
  currentLiveProgress: number;
  isPlayingAtLiveEdge: boolean;

  /** Whether leaving the app opens a picture-in-picture window. */
  pictureInPicture: boolean;
  /** The picture-in-picture window is open. */
  pipMode: boolean;
  /** Another screen plays the title. Set by `Casting`. */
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

export const createOnDemandControl = () => createObservableRecord(onDemandDefaults);
export const createLiveControl = () => createObservableRecord(liveDefaults);
