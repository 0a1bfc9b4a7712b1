import { useEffect, useRef, useState } from 'react';
import { createPager } from '#/services/fetching/pager';
import type { Episode, EpisodeNumbers } from '#/services/records/title';
import type { SeasonEntry } from './seasons';
import type { WatchedEpisode } from './useResume';

const noEpisodes = createPager<Episode>(async () => ({ items: [], total: 0 }));

/** Number of episodes to load after the wanted one, so that it isn't the last row of the list. */
const BEHIND = 10;

/**
 * Shows the season that the viewer has chosen or that the page was opened for. If there is none, or once the viewer has
 * watched another episode, shows the season of the last watched episode.
 */
export function useSeason(
  seasons: SeasonEntry[],
  wanted: EpisodeNumbers,
  recent: WatchedEpisode | undefined,
) {
  const [choice, setChoice] = useState<{ season: SeasonEntry; recentId?: string }>();
  const isCurrent = !choice?.recentId || choice.recentId === recent?.id;
  // Not `choice.season` itself, because the page may have fetched its seasons again.
  const chosen = seasons.find(
    ({ seasonNumber, seasonName }) =>
      seasonNumber === choice?.season.seasonNumber && seasonName === choice?.season.seasonName,
  );
  const firstRecentId = useRef(recent?.id);
  firstRecentId.current ??= recent?.id;
  const isWanted = firstRecentId.current === recent?.id;

  const holding = (numbers: EpisodeNumbers) => seasons.find(({ holds }) => holds(numbers));
  const season =
    (choice && isCurrent ? chosen : undefined) ??
    (isWanted ? holding(wanted) : undefined) ??
    (recent && holding(recent)) ??
    seasons[0];

  const pager = season?.episodes ?? noEpisodes;
  const episodes = pager.useValue();
  const { length } = episodes.items;
  const wantedNumber = season?.holds(wanted) ? wanted.episodeNumber : undefined;
  const wantedEpisode = episodes.items.find(({ episodeNumber }) => episodeNumber === wantedNumber);
  const isMissing = !!wantedNumber && !wantedEpisode;
  useEffect(() => {
    if (length === 0 || isMissing) pager.loadUpTo(wantedNumber ? wantedNumber + BEHIND : 0);
  }, [pager, length, isMissing, wantedNumber]);

  return {
    season,
    episodes: episodes.items,
    /** The episode that the page was opened for, once it has been loaded. */
    wantedEpisode,
    hasFailed: !!episodes.failure,
    isLoading: !!episodes.loading,
    loadMore: pager.loadMore,
    loadAll: pager.loadAll,
    choose: (chosen: SeasonEntry) => setChoice({ season: chosen, recentId: recent?.id }),
  };
}

export type SeasonOnShow = ReturnType<typeof useSeason>;
