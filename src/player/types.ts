import type { ReactNode } from 'react';
import type { SeriesPlace } from '#/navigation/params';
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

/** What is played now, as the preparation publishes it. Without a `playbackUrl` nothing is ready. */
export interface PlayerContent {
  title?: string;
  /** Of an episode. */
  place?: SeriesPlace;
  contentId?: string;
  /** "movies", "tv_show", "series", "trailer" or "channel". */
  contentType?: string;
  /** Of a title on demand: what the services know about it. */
  about?: ContentMeta;
  /** A complete address. */
  posterUrl?: string;
  genre: string[];
  ageRating?: string;
  playbackUrl?: PlaybackUrls;
  /** Seconds: where playback begins. */
  startPosition?: number;
  /** The player went on to this episode from another one, so it counts as begun at once. */
  isContinuation?: boolean;
  /** `drm` is true for protected streams. */
  drmCredentials?: DrmCredentials & { drm: boolean };
  waterMarking?: unknown;
  skipInfo?: ContentMeta['skipInfo'];
  /** False only for an episode that another one follows. */
  isLastEpisode?: boolean;
  /** The schedule of the advertisements in the stream. */
  trackingUrl?: string;
  /** The advertisements in the stream have failed: this is the title alone. */
  areAdsLeftOut?: boolean;
  /** Where the video view asks for advertisements that it plays by itself. */
  adTagUrl?: string;
}

/** What is drawn around the picture, and over it, is given these. The player itself comes by `usePlayer()`. */
export interface ShellProps {
  overlay: Overlay;
  /** The video view. */
  video: ReactNode;
  /** The video doesn't move yet. */
  isCovered: boolean;
  coverImage?: string;
  /** The picture belongs to somebody else for a while. */
  isAdPlaying?: boolean;
  /** The advertisement, when it is part of the stream. */
  serverAd?: ServerAd;
}

/**
 * What both players give to everything that is drawn over the picture, which takes it with
 * `usePlayer()`. The operations stay the same for as long as the player is open.
 */
export interface Player {
  control$: PlayerControlStore;
  playerEvents: PlayerEvents;
  videoType: 'vod' | 'live';
  metaData: PlayerContent;
  /** The stream, once it is known. */
  source?: VideoSource;
  /** Which controls there are for this kind of title in this orientation. */
  playerFeatureConfig: PlayerFeatures;
  /** A live channel above its page, not filling the screen. */
  isLiveInPortrait: boolean;
  /** The code of the last playback error, or an empty text. */
  errorCode: string;

  /** To a position in seconds; a negative one is the beginning. Analytics learn of it by themselves. */
  seekTo(position: number): void;
  /** Leaves the player. */
  onBackPress(): void;

  /** Tries again to play what has failed. */
  tryAgain(): void;
  /** Opens a list, a form or a question over the picture. */
  openPanel(panel: PlayerModalType): void;
  /** Closes it: what played before plays on. */
  closePanel(): void;

  /** Shows the controls, and hides them after a while. */
  setOverlayTimeoutShow(): void;
  /** Leaves the controls where they are, for as long as a finger is on them. */
  clearOverlayTimer(): void;

  /** Somebody has touched the player or pressed a key. */
  viewerActed?(): void;
  /** On demand: as many jumps forward or back. Steps in quick succession add up. */
  jump?(direction: 1 | -1, steps?: number): void;
  /** On demand: no more steps will follow, so that playback doesn't have to wait for them. */
  landJump?(): void;
  /** On demand: to the next episode, or from a trailer to its title. */
  playNextEpisode?(): void;
  /** On demand: to another episode of the same series. */
  playEpisode?(episode: Episode): void;
  /** On demand: to the beginning. The title's resume point is forgotten. */
  onRestartButtonPress?(): void;

  /** Live only. */
  channelId?: string;
  channelName?: string;
  currentPlayingEPGData?: EpgEvent;
  /** Live: back to what is on air now. */
  seekToLiveEdge?(): void;
}
