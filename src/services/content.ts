import { V3_CONTENT_TYPE } from '#/constants/content';
import { apiConstants } from './endpoints';
import { ServiceFailure } from './failures';
import { list } from './readers/reading';
import { toEpisode, toTitle } from './readers/title';
import { accepted, sendGetRequest } from './requests';

/** The answer may lack the id and the content type that were requested, so `asked` fills them in. */
async function fetchDetails(path: string, asked: { contentId?: string; contentType: string }) {
  const answer = await accepted(sendGetRequest<{ meta?: object }>(path));
  if (!answer.data?.meta) throw new ServiceFailure({ envelope: answer });
  return toTitle({ ...asked, ...answer.data.meta });
}

/** For films, series, episodes and trailers. `fetchChannelData` fetches channels. */
export const fetchContentData = (asked: { contentId: string; contentType: string }) =>
  fetchDetails(apiConstants.CONTENT_DETAIL_SERVICE_V2(asked.contentType, asked.contentId), asked);

/** With `state` "NEXT", fetches the episode after the given one, and rejects if there is none. */
export const fetchEpisodeData = ({ contentId, state }: { contentId: string; state?: 'NEXT' }) =>
  fetchDetails(apiConstants.CONTENT_EPISODE_SERVICE(contentId, state), {
    contentId: state ? undefined : contentId,
    contentType: V3_CONTENT_TYPE.EPISODE,
  });

/** `contentId` is a season's id, or with the `contentType` "series_episode" the id of a series without seasons. */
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
      { params: { limit, offset, sort: 'asc' } },
    ),
  );
  const episodes = list(toEpisode)(data?.meta?.episodeDetails) ?? [];
  const season = contentType === 'season_episode' ? { seasonId: contentId } : undefined;
  // The service may leave out the number and the season id of an episode, so both are derived from the request.
  return episodes.map((episode, index) => ({
    episodeNumber: offset + index + 1,
    ...season,
    ...episode,
  }));
}
