/*
 * Gathers what a film, an episode or a trailer needs to play, in two stages. First `prepareTitle`
 * or `fetchNextEpisode` joins the details with a resume point into a `Title`. From that,
 * `describeTitle` derives what can be shown at once, while `fetchStream` gets the address, the
 * credentials and possibly an advertising session. Nothing is remembered between calls.
 */
import { V3_CONTENT_TYPE } from '#/constants/content';
import { MediaURLAssetType } from '#/constants/playback';
import { nextEpisodeContext } from '#/flows/title/episodeContext';
import { fetchContentData, fetchEpisodeData } from '#/services/content';
import { isFinalRefusal } from '#/services/failures';
import { streamOf } from '#/services/playUrls';
import { getFullImagePath } from '#/store/images';
import { openAdSession } from '../advertising/adSession';
import { fetchCredentials } from '../preparation/credentials';
import { isPlayable } from '../preparation/videoSource';
import type { PlayerContent } from '../types';
import type { Choice, Title } from './currentTitle';
import { fetchResumePoint } from './resumePoints';

const { MOVIE, EPISODE, TRAILER } = V3_CONTENT_TYPE;
const PLAYABLE_TYPES: string[] = [MOVIE, EPISODE, TRAILER];

/** Fetches the resume point, unless `position` is given. Rejects for a series, because only its trailer can be played. */
export async function prepareTitle(choice: Choice, position?: number): Promise<Title> {
  const { contentType, isTrailer } = choice;
  // A trailer passes with any type, so a series is accepted here if `isTrailer` is set.
  if (!isTrailer && !PLAYABLE_TYPES.includes(contentType)) {
    throw new Error(`The player can't play "${contentType}"`);
  }
  // Not awaited yet: the resume point is looked up at the same time and waits for the details only
  // if it needs the duration.
  const details = fetchContentData(choice);
  // Only undefined leads to a fetch. 0 is a valid position, so the check below must not be for a
  // falsy value.
  const start = isTrailer ? 0 : position;
  const [meta, resume] = await Promise.all([
    details,
    start === undefined ? fetchResumePoint(choice, details) : { position: start },
  ]);
  return { choice, meta, resume };
}

/** Resolves with undefined after the last episode, for which the service refuses the request. */
export async function fetchNextEpisode({
  contentId,
  episodeContext,
}: Choice): Promise<Title | undefined> {
  try {
    const meta = await fetchEpisodeData({ contentId, state: 'NEXT' });
    // The season comes from the answer, because the next episode may belong to another one than
    // `episodeContext` does.
    const choice = {
      contentId: meta.contentId,
      contentType: meta.contentType,
      episodeContext: episodeContext && nextEpisodeContext(episodeContext, meta.seasonId),
    };
    return { choice, meta, resume: await fetchResumePoint(choice, meta) };
  } catch (failure) {
    // Other failures must reject. `createPlayback` stores undefined as "none", so a lost
    // connection would pass for the end of the series.
    if (isFinalRefusal(failure)) return undefined;
    throw failure;
  }
}

/** Returns what the player can show while the stream is still being fetched. */
export function describeTitle({ choice, meta }: Title): PlayerContent {
  // For an episode, `isLastEpisode` begins as false and is corrected once the search for the next
  // one has answered.
  const isEpisode = meta.contentType === EPISODE;
  return {
    title: meta.title,
    episodeContext: choice.episodeContext,
    ageRating: meta.rating,
    contentId: meta.contentId,
    contentType: choice.isTrailer ? TRAILER : meta.contentType,
    about: meta,
    posterUrl: getFullImagePath(meta.boxCoverImage),
    genre: (isEpisode ? meta.genre : meta.genreList?.secondary) ?? [],
    waterMarking: meta.waterMarking,
    skipInfo: choice.isTrailer ? undefined : meta.skipInfo,
    isLastEpisode: !isEpisode,
  };
}

export async function fetchStream(
  { choice: { isTrailer }, meta }: Title,
  withAds: boolean,
): Promise<Pick<PlayerContent, 'playbackUrl' | 'drmCredentials' | 'trackingUrl'>> {
  // Has to come first, since the credentials need its licence server and the advertising session
  // its address.
  const { playbackUrl, licenceServer } = await streamOf(
    meta,
    isTrailer ? MediaURLAssetType.preview : MediaURLAssetType.fullAsset,
  );
  if (!isPlayable(playbackUrl)) throw new Error('No stream for this device');
  const [drmCredentials, adSession] = await Promise.all([
    fetchCredentials(meta, licenceServer).catch((failure) => {
      // The backend may refuse the token to viewers who haven't bought the title. Its trailer plays without one.
      if (isTrailer) return undefined;
      // Anything but a trailer fails here as a whole, instead of loading a stream without its
      // credentials.
      throw failure;
    }),
    meta.adsEnabled && withAds && !isTrailer ? openAdSession(playbackUrl, meta) : undefined,
  ]);
  // The session is spread last, so a field it shares with the others replaces theirs. Without a
  // session, nothing is added.
  return { playbackUrl, drmCredentials, ...adSession };
}
