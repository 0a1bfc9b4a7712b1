import { V3_CONTENT_TYPE } from '#/constants/content';
import { apiConstants } from './endpoints';
import { ServiceFailure } from './failures';
import { list } from './records/reading';
import { toEpisode, toTitle } from './records/title';
import { accepted, sendGetRequest } from './requests';

/** The answer may lack the id and the content type that were requested, so `asked` fills them in. */
async function fetchDetails(path: string, asked: { contentId?: string; contentType: string }) {
  const answer = await accepted(sendGetRequest<{ meta?: object }>(path));
  if (!answer.data?.meta) throw new ServiceFailure({ envelope: answer });
  return toTitle({ ...asked, ...answer.data.meta });
}

/** Fetches the details of a film, series, episode or trailer. */
export const fetchContentData = (asked: { contentId: string; contentType: string }) =>
  fetchDetails(apiConstants.CONTENT_DETAIL_SERVICE_V2(asked.contentType, asked.contentId), asked);

/** Fetches an episode or, with `state` "NEXT", the one after it. Rejects if there is no next episode. */
export const fetchEpisodeData = ({ contentId, state }: { contentId: string; state?: 'NEXT' }) =>
  fetchDetails(apiConstants.CONTENT_EPISODE_SERVICE(contentId, state), {
    contentId: state ? undefined : contentId,
    contentType: V3_CONTENT_TYPE.EPISODE,
  });

/** Fetches episodes of a season ("season_episode") or of a series without seasons ("series_episode"). */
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
    sendGetRequest<{ meta?: { episodeDetails?: unknown } }>(
      apiConstants.CONTENT_DETAIL_SERVICE_V2(contentType, contentId),
      { params: { limit, offset } },
    ),
  );
  const episodes = list(toEpisode)(data?.meta?.episodeDetails) ?? [];
  const season = contentType === 'season_episode' ? { seasonId: contentId } : undefined;
  // The service may leave out the episode's number and season id, because they follow from the request.
  return episodes.map((episode, index) => ({
    episodeNumber: offset + index + 1,
    ...season,
    ...episode,
  }));
}
