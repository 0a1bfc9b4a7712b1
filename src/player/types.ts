import type { ReactNode } from 'react';
import type { EpisodeContext } from '#/navigation/params';
import type { VideoSource } from '#/platform/video/types';
import type { EpgEvent } from '#/services/records/channel';
import type { DrmCredentials } from '#/services/records/playbackRights';
import type { ContentMeta, Episode, PlaybackUrls } from '#/services/records/title';
import type { ServerAd } from './advertising/adPods';
import type { PlayerModalType } from './constants';
import type { PlayerControlStore } from './controlStore';
import type { PlayerEvents } from './events';
import type { PlayerFeatures } from './features';
import type { Overlay } from './overlay';

/** Data of the current title or programme. A title on demand starts to play when it gets a `playbackUrl`. */
export interface PlayerContent {
  title?: string;
  /** Only for episodes. */
  episodeContext?: EpisodeContext;
  contentId?: string;
  /** "movies", "tv_show", "series", "trailer" or "channel". */
  contentType?: string;
  /** Only for titles on demand: the record from the service. */
  about?: ContentMeta;
  /** A complete address. */
  posterUrl?: string;
  genre: string[];
  ageRating?: string;
  playbackUrl?: PlaybackUrls;
  /** Seconds: where playback begins. */
  startPosition?: number;
  /**
   * The player went on to this episode from another one. Its position is then saved even if hardly any of it was
   * watched.
   */
  isContinuation?: boolean;
  /** `drm` is true for protected streams. */
  drmCredentials?: DrmCredentials & { drm: boolean };
  waterMarking?: unknown;
  skipInfo?: ContentMeta['skipInfo'];
  /** False only for an episode that another one follows. */
  isLastEpisode?: boolean;
  /** Address of the schedule for the advertisements that are part of the stream. */
  trackingUrl?: string;
  /** The stream with advertisements has failed. This is the one without. */
  areAdsLeftOut?: boolean;
  /** Address from which the video view fetches advertisements that it plays by itself. */
  adTagUrl?: string;
}

/**
 * Props of the component that draws the user interface around the video. It gets the player itself from `usePlayer()`.
 */
export interface ShellProps {
  overlay: Overlay;
  video: ReactNode;
  /** Playback hasn't started yet, so a cover hides the video. */
  isCovered: boolean;
  coverImage?: string;
  isAdPlaying?: boolean;
  /** Missing if the video view plays the advertisement by itself. */
  serverAd?: ServerAd;
}

/**
 * The player's state and operations for the components over the picture, which get them from `usePlayer()`. The
 * functions stay the same while the player is open.
 */
export interface Player {
  control$: PlayerControlStore;
  playerEvents: PlayerEvents;
  videoType: 'vod' | 'live';
  metaData: PlayerContent;
  /** Missing until the address of the stream is known. */
  source?: VideoSource;
  /** Which controls there are for this kind of title in this orientation. */
  playerFeatureConfig: PlayerFeatures;
  /** A live channel plays above its page instead of filling the screen. */
  isLiveInPortrait: boolean;
  /** The code of the last playback error, or an empty text. */
  errorCode: string;

  /** Seeks to a position in seconds. Negative positions lead to the beginning. */
  seekTo(position: number): void;
  /** The back button: a live channel that fills the screen goes back to its page, otherwise the player closes. */
  onBackPress(): void;

  tryAgain(): void;
  /** Opens a list, a form or a question over the picture. This may pause playback until the panel is closed. */
  openPanel(panel: PlayerModalType): void;
  /** Closes the open panel. Playback goes on unless it was paused before. */
  closePanel(): void;

  /** Shows the controls, and hides them after a while. */
  setOverlayTimeoutShow(): void;
  /** Keeps the controls visible, for instance while a finger is on a slider. */
  clearOverlayTimer(): void;

  /**
   * Has to be called at every touch and key press. Otherwise the player asks after a while whether somebody still
   * watches.
   */
  viewerActed?(): void;
  /** On demand: jumps `steps` times forward or back. Calls in quick succession add up to one seek. */
  jump?(direction: 1 | -1, steps?: number): void;
  /** On demand: seeks at once instead of waiting for further jumps. */
  landJump?(): void;
  /** On demand: goes on to the next episode, or from a trailer to its title. */
  playNextEpisode?(): void;
  /** On demand: switches to another episode of the same series. */
  playEpisode?(episode: Episode): void;
  /** On demand: seeks to the beginning and deletes the title's resume point. */
  onRestartButtonPress?(): void;

  /** Live only. */
  channelId?: string;
  channelName?: string;
  currentPlayingEPGData?: EpgEvent;
  seekToLiveEdge?(): void;
}
