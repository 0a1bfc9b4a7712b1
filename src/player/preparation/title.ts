import { V3_CONTENT_TYPE } from '#/constants/content';
import { MediaURLAssetType } from '#/constants/playback';
import { nextPlace } from '#/flows/title/seriesPlace';
import type { FullScreenPlayerParams, SeriesPlace } from '#/navigation/params';
import { fetchContentData, fetchEpisodeData } from '#/services/content';
import { isRefusal } from '#/services/failures';
import { getDrmToken } from '#/services/playbackRights';
import { streamOf } from '#/services/playUrls';
import type { ContentMeta } from '#/services/records/title';
import { store } from '#/store';
import { getFullImagePath } from '#/store/images';
import { openAdSession } from '../advertising/adSession';
import type { PlayerContent } from '../types';
import { fetchResumePoint, type ResumePoint } from './resumePoints';
import { isPlayable } from './videoSource';

/** A title as the services know it, and where the viewer goes on with it. */
export interface Title {
  meta: ContentMeta;
  /** Of an episode. */
  place?: SeriesPlace;
  resume: ResumePoint;
}

const { MOVIE, EPISODE, TRAILER } = V3_CONTENT_TYPE;
const PLAYABLE_TYPES: string[] = [MOVIE, EPISODE, TRAILER];

/** Who goes on after an interruption names the position. Of a series only the trailer can be played. */
export async function prepareTitle(
  { place, ...title }: Pick<FullScreenPlayerParams, 'contentId' | 'contentType' | 'place'>,
  { position, isTrailer = false }: { position?: number; isTrailer?: boolean } = {},
): Promise<Title> {
  if (!isTrailer && !PLAYABLE_TYPES.includes(title.contentType)) {
    throw new Error(`The player can't play "${title.contentType}"`);
  }
  const [meta, resume] = await Promise.all([
    fetchContentData(title),
    position ? { position } : fetchResumePoint(title.contentId),
  ]);
  return { meta, place, resume };
}

/** The episode after another one; nothing after the last. Rejects when it can't be found out. */
export async function fetchNextEpisode({
  contentId,
  place,
}: Pick<FullScreenPlayerParams, 'contentId' | 'place'>): Promise<Title | undefined> {
  try {
    const meta = await fetchEpisodeData({ contentId, state: 'NEXT' });
    return {
      meta,
      place: place && nextPlace(place, meta.seasonId),
      resume: await fetchResumePoint(meta.contentId),
    };
  } catch (failure) {
    if (isRefusal(failure)) return undefined;
    throw failure;
  }
}

/** What can be shown of a title before its stream is known. */
export function describeTitle({ meta, place }: Title, isTrailer: boolean): PlayerContent {
  const isEpisode = meta.contentType === EPISODE;
  return {
    title: meta.title,
    place,
    ageRating: meta.rating,
    contentId: meta.contentId,
    contentType: isTrailer ? TRAILER : meta.contentType,
    about: meta,
    posterUrl: getFullImagePath(meta.boxCoverImage),
    genre: (isEpisode ? meta.genre : meta.genreList?.secondary) ?? [],
    waterMarking: meta.waterMarking,
    skipInfo: isTrailer ? undefined : meta.skipInfo,
    isLastEpisode: !isEpisode,
  };
}

/** What a protected stream is asked for with; nothing for the others. */
export async function fetchCredentials(
  { isDrm, encryptedData }: Pick<ContentMeta, 'isDrm' | 'encryptedData'>,
  licenceServer?: string,
) {
  // Televisions may be told no more than where the licence is.
  if (isDrm === undefined && licenceServer) {
    return { drm: true, widevineLicenseServer: licenceServer };
  }
  if (!isDrm) return undefined;
  const subscriptionDtl = store.getState().home.userSubscriptionDetails?.packValidationCode;
  const token = await getDrmToken({
    offlineDownload: false,
    contentDtl: encryptedData,
    subscriptionDtl,
  });
  return { ...token, drm: true };
}

/** The addresses and the licence token of a title's stream. Rejects when it can't be played. */
export async function fetchStream(
  { meta }: Title,
  { isTrailer, withAds }: { isTrailer: boolean; withAds: boolean },
): Promise<Pick<PlayerContent, 'playbackUrl' | 'drmCredentials' | 'trackingUrl'>> {
  const { playbackUrl, licenceServer } = await streamOf(
    meta,
    isTrailer ? MediaURLAssetType.preview : MediaURLAssetType.fullAsset,
  );
  if (!isPlayable(playbackUrl)) throw new Error('No stream for this device');
  const [drmCredentials, adSession] = await Promise.all([
    fetchCredentials(meta, licenceServer),
    meta.adsEnabled && withAds && !isTrailer ? openAdSession(playbackUrl, meta) : undefined,
  ]);
  return { playbackUrl, drmCredentials, ...adSession };
}
