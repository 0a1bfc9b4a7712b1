import type { EpisodeContext } from '#/navigation/params';
import type { EpisodeNumbers } from '#/services/readers/title';
import { episodeCode } from '#/utils/text';

export const episodeContextIn = (
  series: EpisodeContext['series'],
  episode: EpisodeNumbers,
): EpisodeContext => ({
  series,
  seasonId: episode.seasonId,
  seasonNumber:
    episode.seasonNumber ??
    series.seasonList?.find(({ id }) => id === episode.seasonId)?.seasonNumber,
  episodeNumber: episode.episodeNumber,
});

/** The season of the next episode, if the service doesn't send it. */
function nextSeasonId({ series, seasonId, seasonNumber = 0, episodeNumber }: EpisodeContext) {
  const { seasonList = [] } = series;
  const season = seasonList.find(({ id }) => id === seasonId);
  const isOver = !!season?.episodeCount && season.episodeCount === episodeNumber;
  const following = seasonList.find((one) => one.seasonNumber === seasonNumber + 1);
  return isOver && following ? following.id : seasonId;
}

/**
 * The service only sends the season of the next episode, not its number. The number goes up by one, and a new season
 * starts with 1.
 */
export function nextEpisodeContext(current: EpisodeContext, seasonId = nextSeasonId(current)) {
  const { series, ...last } = current;
  const isSameSeason = series.isOpen || seasonId === last.seasonId;
  return episodeContextIn(
    series,
    isSameSeason
      ? { ...last, episodeNumber: last.episodeNumber && last.episodeNumber + 1 }
      : { seasonId, episodeNumber: 1 },
  );
}

/** For example "Dark Tides · S1 E2". */
export const episodeLabel = (episode: EpisodeContext) =>
  [episode.series.title, episodeCode(episode)].filter(Boolean).join(' · ');
