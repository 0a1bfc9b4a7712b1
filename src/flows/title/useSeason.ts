import { useEffect, useRef, useState } from 'react';
import { createPager } from '#/services/fetching/pager';
import type { Episode, EpisodeNumbers } from '#/services/readers/title';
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
  const [choice, setChoice] = useState<{ seasonId: string; recentId?: string }>();
  const isCurrent = !choice?.recentId || choice.recentId === recent?.id;
  const chosen = seasons.find(({ id }) => id === choice?.seasonId);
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
  const { items, failure, loading } = pager.useValue();
  // After hours, the page fetches its series again. The old episodes stay until the season's new ones have arrived.
  const shown = useRef<{ seasonId?: string; episodes: Episode[] }>({ episodes: [] });
  if (items.length > 0 || shown.current.seasonId !== season?.id) {
    shown.current = { seasonId: season?.id, episodes: items };
  }
  const { episodes } = shown.current;

  const wantedNumber = season?.holds(wanted) ? wanted.episodeNumber : undefined;
  const wantedEpisode = episodes.find(({ episodeNumber }) => episodeNumber === wantedNumber);
  const isMissing = !!wantedNumber && !wantedEpisode;
  const needed = Math.max(episodes.length, wantedNumber ? wantedNumber + BEHIND : 0);
  const { length } = items;
  useEffect(() => {
    if (length === 0 || isMissing) pager.loadUpTo(needed);
  }, [pager, length, isMissing, needed]);

  return {
    season,
    episodes,
    /** The episode that the page was opened for, once it has been loaded. */
    wantedEpisode,
    hasFailed: !!failure,
    isLoading: !!loading,
    loadMore: pager.loadMore,
    loadAll: pager.loadAll,
    choose: (chosen: SeasonEntry) => setChoice({ seasonId: chosen.id, recentId: recent?.id }),
  };
}

export type SeasonOnShow = ReturnType<typeof useSeason>;
