import type { EpisodeContext } from '#/navigation/params';
import type { EpisodeNumbers } from '#/services/records/title';
import { episodeCode } from '#/utils/text';

/** Takes the season's number from `series` if the episode doesn't contain it. */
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

/**
 * Returns the position of the next episode. Only its season is known: if that is a new season, the episode is the first
 * one.
 */
export function nextEpisodeContext({ series, ...last }: EpisodeContext, seasonId = last.seasonId) {
  const isSameSeason = series.isOpen || seasonId === last.seasonId;
  return episodeContextIn(
    series,
    isSameSeason
      ? { ...last, episodeNumber: last.episodeNumber && last.episodeNumber + 1 }
      : { seasonId, episodeNumber: 1 },
  );
}

/** "Dark Tides · S1 E2" */
export const episodeLabel = (episode: EpisodeContext) =>
  [episode.series.title, episodeCode(episode)].filter(Boolean).join(' · ');
