import { useEffect, useState } from 'react';
import { createPager } from '#/components';
import type { Episode } from '#/services/content';
import type { EpisodePlace, SeasonEntry } from './seasons';
import type { WatchedEpisode } from './useResume';

const noEpisodes = createPager<Episode>(async () => ({ items: [], total: 0 }));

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

  const holding = (place: EpisodePlace) => seasons.find(({ holds }) => holds(place));
  const season =
    (isCurrent ? choice?.season : undefined) ??
    holding(wanted) ??
    (recent && holding({ ...recent, episodeNumber: recent.episodeNo })) ??
    seasons[0];

  const pager = season?.episodes ?? noEpisodes;
  const episodes = pager.useValue();
  useEffect(() => {
    if (pager.get().items.length === 0) pager.loadMore();
  }, [pager]);

  return {
    season,
    episodes: episodes.items,
    hasFailed: !!episodes.failure,
    isLoading: !!episodes.loading,
    loadMore: pager.loadMore,
    choose: (chosen: SeasonEntry) => setChoice({ season: chosen, recentId: recent?.id }),
  };
}

export type SeasonOnShow = ReturnType<typeof useSeason>;
