import { V3_CONTENT_TYPE } from '#/constants/content';
import type { FullScreenPlayerParams } from '#/navigation/params';
import type { ContentMeta } from '#/services/readers/title';
import { noAds, type TitleAds } from '../advertising/serverAds';
import type { WantedTracks } from '../tracks/trackLists';

/** A film, an episode or a trailer that the viewer has chosen. */
export interface Choice
  extends Pick<FullScreenPlayerParams, 'contentId' | 'contentType' | 'episodeContext'> {
  /** Only the trailer of this film or series. */
  isTrailer?: boolean;
}

export interface ResumePoint {
  /** Seconds, advertisements in the stream included. */
  position: number;
  /** The service hasn't told the position yet. */
  isGuess?: boolean;
  /** The viewer has watched this episode or film to the end, so it starts from the beginning. */
  isSeen?: boolean;
  /** The languages and the quality that the viewer had chosen last time. Televisions don't get them. */
  tracks?: WantedTracks;
}

/** What a film, an episode or a trailer needs to play, except its stream. */
export interface Title {
  choice: Choice;
  meta: ContentMeta;
  resume: ResumePoint;
}

interface NextEpisode {
  search: Promise<unknown>;
  hasFailed: boolean;
  /** The last answer. It stays known while another search runs, or if that one fails. */
  known?: Title | 'none';
}

/**
 * The film, episode or trailer that plays, and all that the player knows of it. The next one replaces it as a whole, so
 * that nothing of it is left by mistake.
 */
export interface CurrentTitle {
  choice: Choice;
  /** Missing until the details of the first film or episode have arrived. */
  title?: Title;
  /**
   * The player has switched to this episode from another one. From then on, the series resumes at this episode, however
   * little of it was watched.
   */
  isContinuation: boolean;
  /** Seconds, advertisements in the stream included. */
  position: number;
  duration: number;
  /** Enough was watched for the watch history. */
  isBegun: boolean;
  lastReport?: string;
  /** Only for an episode. */
  next?: NextEpisode;
  ads: TitleAds;
}

/** `opened` is only a `Choice` until its details have arrived. */
export function currentTitle(opened: Choice | Title, isContinuation = false): CurrentTitle {
  const title = 'meta' in opened ? opened : undefined;
  return {
    choice: 'meta' in opened ? opened.choice : opened,
    title,
    isContinuation,
    position: title?.resume.position ?? 0,
    duration: 0,
    isBegun: false,
    ads: noAds(),
  };
}

export const isEpisode = ({ choice }: CurrentTitle) =>
  choice.contentType === V3_CONTENT_TYPE.EPISODE && !choice.isTrailer;

export const nextEpisodeOf = ({ next }: CurrentTitle) =>
  next?.known === 'none' ? undefined : next?.known;

/** False until the service has answered that no other episode follows. Always true for films. */
export const isLastEpisode = (current: CurrentTitle) =>
  !isEpisode(current) || current.next?.known === 'none';
