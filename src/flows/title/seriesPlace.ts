import type { SeriesPlace } from '#/navigation/params';
import type { EpisodePlace } from '#/services/records/title';
import { placeOfEpisode } from '#/utils/text';

/** Takes the season's number from `series` if the episode doesn't contain it. */
export const placeIn = (series: SeriesPlace['series'], place: EpisodePlace): SeriesPlace => ({
  series,
  seasonId: place.seasonId,
  seasonNumber:
    place.seasonNumber ?? series.seasonList?.find(({ id }) => id === place.seasonId)?.seasonNumber,
  episodeNumber: place.episodeNumber,
});

/**
 * Returns the position of the next episode. Only its season is known: if that is a new season, the episode is the first
 * one.
 */
export function nextPlace({ series, ...last }: SeriesPlace, seasonId = last.seasonId) {
  const isSameSeason = series.isOpen || seasonId === last.seasonId;
  return placeIn(
    series,
    isSameSeason
      ? { ...last, episodeNumber: last.episodeNumber && last.episodeNumber + 1 }
      : { seasonId, episodeNumber: 1 },
  );
}

/** "Dark Tides · S1 E2" */
export const placeInWords = (place: SeriesPlace) =>
  [place.series.title, placeOfEpisode(place)].filter(Boolean).join(' · ');
