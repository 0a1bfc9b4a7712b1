import { useEffect, useRef, useState } from 'react';
import { createPager } from '#/services/fetching/pager';
import type { Episode, EpisodePlace } from '#/services/records/title';
import type { SeasonEntry } from './seasons';
import type { WatchedEpisode } from './useResume';

const noEpisodes = createPager<Episode>(async () => ({ items: [], total: 0 }));

/** Episodes that come along behind the one that is looked for, so that it needn't be the last in sight. */
const BEHIND = 10;

/**
 * The season on show: the viewer's choice, else the one that the page was opened for, else that of the episode to go
 * on with. Once the viewer has watched another episode, the page follows it.
 */
export function useSeason(
  seasons: SeasonEntry[],
  wanted: EpisodePlace,
  recent: WatchedEpisode | undefined,
) {
  const [choice, setChoice] = useState<{ season: SeasonEntry; recentId?: string }>();
  const isCurrent = !choice?.recentId || choice.recentId === recent?.id;
  const firstRecentId = useRef(recent?.id);
  firstRecentId.current ??= recent?.id;
  const isWanted = firstRecentId.current === recent?.id;

  const holding = (place: EpisodePlace) => seasons.find(({ holds }) => holds(place));
  const season =
    (isCurrent ? choice?.season : undefined) ??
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
    /** The one that the page was opened for, once the list has come to it. */
    wantedEpisode,
    hasFailed: !!episodes.failure,
    isLoading: !!episodes.loading,
    loadMore: pager.loadMore,
    loadAll: pager.loadAll,
    choose: (chosen: SeasonEntry) => setChoice({ season: chosen, recentId: recent?.id }),
  };
}

export type SeasonOnShow = ReturnType<typeof useSeason>;
