import type { SeriesPlace } from '#/navigation/params';
import type { EpisodePlace } from '#/services/records/title';
import { placeOfEpisode } from '#/utils/text';

/** Lists leave out the season that they are of, or its number. */
export const placeIn = (series: SeriesPlace['series'], place: EpisodePlace): SeriesPlace => ({
  series,
  seasonId: place.seasonId,
  seasonNumber:
    place.seasonNumber ?? series.seasonList?.find(({ id }) => id === place.seasonId)?.seasonNumber,
  episodeNumber: place.episodeNumber,
});

/** Where the next episode stands, of which only the season is known: seasons begin with their first one. */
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
