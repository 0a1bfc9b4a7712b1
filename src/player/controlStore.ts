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
  /** Not only a state: setting `isPaused` pauses or resumes the video. */
  isPaused: boolean;
  playerState: PlayerState;
  isBuffering: boolean;
  /** Seconds. Updated by `usePlaybackPosition`, by seeks, and by the cast receiver while casting. */
  currentTime: number;
  /** Sum of the jumps since the last seek. The player waits a moment for further jumps, then seeks once. */
  jumpSeconds: number;
  /** Seconds: the length of the film or episode, or of the programme on air. */
  duration: number;

  /** 0 to 1. Only browsers apply this to the video. In native apps, the slider sets the device's volume. */
  volume: number;
  muted: boolean;

  /** Stays true during a retry, until a stream has loaded. */
  error: boolean;
  /** The prompt for the last failure. It returns when the viewer closes the form for reporting an issue. */
  failure: PlayerModalType;
  /** A retry after a failure is running. The error prompt stays open meanwhile. */
  isRetrying: boolean;
  /** The prompt, form or list that is open over the picture. */
  selectedModal: PlayerModalType;

  audioTracks: AudioEntry[];
  textTracks: SubtitleEntry[];
  videoTracks: QualityEntry[];
  playbackSpeed: SpeedEntry[];
  selectedAudioTrack: SelectedMediaTrack;
  selectedTextTrack: SelectedMediaTrack;
  selectedVideoTrack: QualityEntry;
  selectedPlaybackSpeed: SpeedEntry;

  /** Always true for films and episodes. A live channel can also play within its page. */
  fullScreen: boolean;
  resizeMode: PlayerResizeMode;
  /** The part of the film or episode that the viewer can skip now, such as the intro. */
  skipInfoMode: PlayerSkipMode;

  /** Live channels: the filled part of the progress bar, in per cent. */
  currentLiveProgress: number;
  isPlayingAtLiveEdge: boolean;

  /** Whether leaving the app opens a picture-in-picture window. */
  pictureInPicture: boolean;
  /** The picture-in-picture window is open. */
  pipMode: boolean;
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
