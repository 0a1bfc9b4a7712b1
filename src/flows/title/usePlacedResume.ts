import { useEffect, useState } from 'react';
import { useLatest } from '#/services/fetching/latest';
import type { EpisodeNumbers } from '#/services/readers/title';
import { findInSeasons, type SeasonEntry } from './seasons';
import type { Resume, WatchedEpisode } from './useResume';

/** The player's title names the episode by its number, so its season alone isn't enough. */
export const isPlaced = ({ episodeNumber }: EpisodeNumbers) => !!episodeNumber;

/**
 * On televisions, the watch history contains the id of an episode, but neither its season nor its number. This looks
 * for them in the lists of episodes. Without them, the page would show the first season instead of the last watched
 * one.
 */
export function usePlacedResume(resume: Resume, seasons: SeasonEntry[]): Resume {
  const [found, setFound] = useState<WatchedEpisode>();
  const latest = useLatest();
  const { recentContentWatched: recent } = resume;
  const missingId = recent && !isPlaced(recent) ? recent.id : undefined;
  useEffect(() => {
    if (!missingId) return;
    latest(findInSeasons(seasons, missingId)).then(
      (episode) => setFound(episode && { ...episode, id: missingId }),
      () => {},
    );
  }, [missingId, seasons, latest]);
  return missingId && missingId === found?.id
    ? { ...resume, recentContentWatched: { ...found, ...recent } }
    : resume;
}
