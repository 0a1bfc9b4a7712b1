import type { ReactNode } from 'react';
import type { EpisodeContext } from '#/navigation/params';
import type { VideoSource } from '#/platform/video/types';
import type { EpgEvent } from '#/services/readers/channel';
import type { DrmCredentials } from '#/services/readers/playbackRights';
import type { ContentMeta, Episode, PlaybackUrls } from '#/services/readers/title';
import type { ServerAd } from './advertising/adPods';
import type { PlayerModalType } from './constants';
import type { PlayerControlStore } from './controlStore';
import type { PlayerEvents } from './events';
import type { PlayerFeatures } from './features';
import type { Overlay } from './overlay';

/** The film, episode or programme in the player. Films and episodes start to play when `playbackUrl` is set. */
export interface PlayerContent {
  title?: string;
  episodeContext?: EpisodeContext;
  contentId?: string;
  /** "movies", "tv_show" (an episode), "trailer" or "channel". */
  contentType?: string;
  /** The backend's record of the film or episode. Missing for live programmes. */
  about?: ContentMeta;
  posterUrl?: string;
  genre: string[];
  ageRating?: string;
  playbackUrl?: PlaybackUrls;
  /** Seconds. */
  startPosition?: number;
  drmCredentials?: DrmCredentials & { drm: boolean };
  waterMarking?: unknown;
  skipInfo?: ContentMeta['skipInfo'];
  /** For an episode, this is false until the service has answered that no other one follows. Always true for films. */
  isLastEpisode?: boolean;
  /** Address of the schedule of the advertisements that are part of the stream. */
  trackingUrl?: string;
  /** The stream with advertisements has failed, so `playbackUrl` is the stream without them. */
  areAdsLeftOut?: boolean;
  /** Address from which the video view fetches advertisements that aren't part of the stream. */
  adTagUrl?: string;
}

/**
 * Props of the component that draws the user interface around the video. It gets everything else from `usePlayer()`.
 */
export interface ShellProps {
  overlay: Overlay;
  video: ReactNode;
  /** Playback hasn't started yet, so a cover hides the video. */
  isCovered: boolean;
  coverImage?: string;
  isAdPlaying?: boolean;
  /** The advertisement that is playing, if it is part of the stream. */
  serverAd?: ServerAd;
}

/**
 * What the components over the picture get from `usePlayer()`. The functions never change while the player is open, so
 * effects can depend on them.
 */
export interface Player {
  control$: PlayerControlStore;
  playerEvents: PlayerEvents;
  videoType: 'vod' | 'live';
  metaData: PlayerContent;
  /** Missing while the stream is being fetched. */
  source?: VideoSource;
  /** The controls that this kind of content has in this orientation. */
  playerFeatureConfig: PlayerFeatures;
  /** A live channel plays within its page instead of filling the screen. */
  isLiveInPortrait: boolean;
  /** The code of the last failure, or an empty text if there is no code. */
  errorCode: string;

  /** `position` is in seconds. */
  seekTo(position: number): void;
  /** The back button: a live channel that fills the screen goes back to its page, otherwise the player closes. */
  onBackPress(): void;

  tryAgain(): void;
  /** On phones, films and episodes pause until the panel is closed. */
  openPanel(panel: PlayerModalType): void;
  /** Playback continues, unless it was paused before the panel was opened. */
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
  /** Missing for live channels. Jumps `steps` times 10 seconds. Calls in quick succession add up to one seek. */
  jump?(direction: 1 | -1, steps?: number): void;
  /** Missing for live channels. Seeks at once instead of waiting for further jumps. */
  landJump?(): void;
  /** Missing for live channels. Plays the next episode, or after a film's trailer the film. */
  playNextEpisode?(): void;
  /** Missing for live channels. Switches to another episode of the same series. */
  playEpisode?(episode: Episode): void;
  /** Missing for live channels. Seeks to the beginning, where the film or episode then also resumes. */
  onRestartButtonPress?(): void;

  /** Only set for live channels, like the next three members. */
  channelId?: string;
  channelName?: string;
  currentPlayingEPGData?: EpgEvent;
  seekToLiveEdge?(): void;
}
