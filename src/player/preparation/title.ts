/*
 * Gathers what the player needs in two stages. `prepareTitle` or `fetchNextEpisode` first yields a
 * `Title`, which `describeTitle` can turn into metadata at once, without waiting for a stream.
 * `fetchStream` then adds the address, the credentials and perhaps an ad session to that metadata.
 * A `Title` doesn't record whether its trailer is wanted, so callers pass the same `isTrailer` to
 * both later steps.
 */
import { V3_CONTENT_TYPE } from '#/constants/content';
import { MediaURLAssetType } from '#/constants/playback';
import { nextEpisodeContext } from '#/flows/title/episodeContext';
import type { EpisodeContext, FullScreenPlayerParams } from '#/navigation/params';
import { fetchContentData, fetchEpisodeData } from '#/services/content';
import { isRefusal } from '#/services/failures';
import { getDrmToken } from '#/services/playbackRights';
import { streamOf } from '#/services/playUrls';
import type { ContentMeta } from '#/services/records/title';
import { store } from '#/store';
import { getFullImagePath } from '#/store/images';
import { selectConfig } from '#/store/selectors';
import { openAdSession } from '../advertising/adSession';
import type { PlayerContent } from '../types';
import { fetchResumePoint, type ResumePoint } from './resumePoints';
import { isPlayable } from './videoSource';

export interface Title {
  meta: ContentMeta;
  episodeContext?: EpisodeContext;
  resume: ResumePoint;
}

const { MOVIE, EPISODE, TRAILER } = V3_CONTENT_TYPE;
const PLAYABLE_TYPES: string[] = [MOVIE, EPISODE, TRAILER];

/** Rejects for a series, because only its trailer can be played. */
export async function prepareTitle(
  {
    episodeContext,
    ...title
  }: Pick<FullScreenPlayerParams, 'contentId' | 'contentType' | 'episodeContext'>,
  { position, isTrailer = false }: { position?: number; isTrailer?: boolean } = {},
): Promise<Title> {
  if (!isTrailer && !PLAYABLE_TYPES.includes(title.contentType)) {
    throw new Error(`The player can't play "${title.contentType}"`);
  }
  const details = fetchContentData(title);
  // The unawaited `details` let the history lookup run beside the content request. A position of
  // 120 skips that lookup, so the result has no saved tracks, while 0 counts as not given.
  const [meta, resume] = await Promise.all([
    details,
    position ? { position } : fetchResumePoint(title.contentId, details),
  ]);
  return { meta, episodeContext, resume };
}

/** Resolves with undefined after the last episode, for which the service refuses the request. */
export async function fetchNextEpisode({
  contentId = '',
  episodeContext,
}: Pick<PlayerContent, 'contentId' | 'episodeContext'>): Promise<Title | undefined> {
  try {
    const meta = await fetchEpisodeData({ contentId, state: 'NEXT' });
    return {
      meta,
      episodeContext: episodeContext && nextEpisodeContext(episodeContext, meta.seasonId),
      resume: await fetchResumePoint(meta.contentId, meta),
    };
  } catch (failure) {
    if (isRefusal(failure)) return undefined;
    // Other failures must reach the caller, which would take undefined for the end of the series.
    throw failure;
  }
}

/** Returns what the player can show while the stream is still being fetched. */
export function describeTitle({ meta, episodeContext }: Title, isTrailer: boolean): PlayerContent {
  const isEpisode = meta.contentType === EPISODE;
  // The type `TRAILER` keeps a trailer's position out of the watch history. An episode starts as
  // not the last, because only the later search for its successor can tell.
  return {
    title: meta.title,
    episodeContext,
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

export async function fetchCredentials(
  { isDrm, encryptedData }: Pick<ContentMeta, 'isDrm' | 'encryptedData'>,
  licenceServer?: string,
) {
  // On televisions, the backend may name the licence server of a protected stream without setting `isDrm`.
  if (isDrm === undefined && licenceServer) {
    const certificateURL = selectConfig(store.getState())?.drmCertificateInfo?.certificateUrl;
    return { drm: true, widevineLicenseServer: licenceServer, certificateURL };
  }
  // If `isDrm` is false rather than undefined, a named licence server is ignored and the stream
  // gets no credentials.
  if (!isDrm) return undefined;
  const subscriptionDtl = store.getState().home.userSubscriptionDetails?.packValidationCode;
  const token = await getDrmToken({
    offlineDownload: false,
    contentDtl: encryptedData,
    subscriptionDtl,
  });
  // `drm` comes last so that no field of the token can override it.
  return { ...token, drm: true };
}

export async function fetchStream(
  { meta }: Title,
  { isTrailer, withAds }: { isTrailer: boolean; withAds: boolean },
): Promise<Pick<PlayerContent, 'playbackUrl' | 'drmCredentials' | 'trackingUrl'>> {
  const { playbackUrl, licenceServer } = await streamOf(
    meta,
    isTrailer ? MediaURLAssetType.preview : MediaURLAssetType.fullAsset,
  );
  // Checked first, so that no token or ad session is requested for a stream that can't play.
  if (!isPlayable(playbackUrl)) throw new Error('No stream for this device');
  // Both requests run at the same time, and a rejection of either one rejects the whole stream.
  const [drmCredentials, adSession] = await Promise.all([
    fetchCredentials(meta, licenceServer).catch((failure) => {
      // The backend may refuse the token to viewers who haven't bought the title. Its trailer plays without one.
      if (isTrailer) return undefined;
      throw failure;
    }),
    meta.adsEnabled && withAds && !isTrailer ? openAdSession(playbackUrl, meta) : undefined,
  ]);
  // The ad session is spread last, so a `playbackUrl` in it replaces the plain address. Without a
  // session, the spread adds nothing.
  return { playbackUrl, drmCredentials, ...adSession };
}
