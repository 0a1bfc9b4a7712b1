import type { GenreGroups, Offer } from '#/store/records';
import { apiConstants } from './endpoints';
import { ServiceFailure } from './failures';
import { accepted, sendGetRequest } from './requests';

/** What every title, season and episode record holds. */
interface Title {
  contentId?: string;
  contentType?: string;
  title?: string;
  defaultTitle?: string;
  description?: string;
  boxCoverImage?: string;
  coverImage?: string;
  offers?: Offer[];
  /** A text, or on episodes a list with the text. */
  subscriptionType?: string | string[];
  /** Enciphered addresses of the stream. */
  playUrls?: string;
}

export interface Episode extends Title {
  seasonId?: string;
  seasonNumber?: number;
  episodeNumber?: number;
  customWebBannerImage?: string;
  /** Seconds. */
  timespan?: number;
}

/** A part of a title, in seconds. */
export interface TitlePart {
  startTime?: number;
  endTime?: number;
}

export interface Season {
  id: string;
  seasonNumber?: number;
  seasonName?: string;
  episodeCount?: number;
}

/** The details of a title. */
export interface ContentMeta extends Title {
  rating?: string;
  posterImage?: string;
  detailCoverImage?: string;
  yearOfRelease?: string | number;
  genre?: string[];
  genreList?: GenreGroups;
  audioLanguages?: string[];
  textTracks?: string[];
  actor?: string[];
  director?: string[];
  producer?: string[];
  /** Seconds. */
  timespan?: number;
  entitlements?: string[];
  allowedOnApplicationDevices?: string[];
  /** Goes back unchanged with playback-session requests. */
  encryptedData?: string;
  isDrm?: boolean;
  adsEnabled?: boolean;
  waterMarking?: Record<string, unknown>;
  /** What a viewer may want to skip, where the platform knows it. */
  skipInfo?: { skipRecap?: TitlePart; skipIntro?: TitlePart; skipCredit?: TitlePart };
  trailerUrls?: { playbackUrl?: PlaybackUrls };
  /** Of an episode. */
  seriesId?: string;
  seriesTitle?: string;
  seasonId?: string;
  seasonNumber?: number;
  episodeNumber?: number;
  /** An open series has groups of episodes in place of seasons. */
  isOpen?: boolean;
  seasonList?: Season[];
  episodeDetails?: { episodeGrouping?: string[]; episodeOffset?: number; episodeCount?: number };
  /** The id of the stream's owner and fields that only the player hands on. */
  [field: string]: unknown;
}

export interface PlaybackUrls {
  hls?: { fairplay?: string };
  dash?: { playready?: string };
}

export interface ContentDetails {
  meta: ContentMeta;
  detail?: Record<string, unknown>;
}

async function fetchDetails(path: string): Promise<ContentDetails> {
  const answer = await accepted(sendGetRequest<ContentDetails>(path));
  if (!answer.data?.meta) throw new ServiceFailure({ envelope: answer });
  return answer.data;
}

/** The details of a film, series, episode, trailer or channel. */
export const fetchContentData = ({
  contentId,
  contentType,
}: {
  contentId: string;
  contentType: string;
}) => fetchDetails(apiConstants.CONTENT_DETAIL_SERVICE_V2(contentType, contentId));

/** An episode, or the one after it. Nothing follows the last one: the call then rejects. */
export const fetchEpisodeData = ({ contentId, state }: { contentId: string; state?: 'NEXT' }) =>
  fetchDetails(apiConstants.CONTENT_EPISODE_SERVICE(contentId, state));

/** Episodes of a season ("season_episode") or of an open series ("series_episode"). */
export async function fetchEpisodeList({
  contentId,
  contentType,
  limit = 10,
  offset = 0,
}: {
  contentId: string;
  contentType: 'season_episode' | 'series_episode';
  limit?: number;
  offset?: number;
}) {
  const { data } = await accepted(
    sendGetRequest<{ meta?: { episodeDetails?: Episode[] } }>(
      apiConstants.CONTENT_DETAIL_SERVICE_V2(contentType, contentId),
      { params: { limit, offset } },
    ),
  );
  return data?.meta?.episodeDetails ?? [];
}
