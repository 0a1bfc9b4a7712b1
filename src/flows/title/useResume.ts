import { useCallback, useMemo, useRef, useState } from 'react';
import { CONTENT_TYPES_V3, V3_CONTENT_TYPE } from '#/constants/content';
import type { SoldTitle } from '#/navigation/params';
import { useLatest } from '#/services/fetching/latest';
import { useInFront } from '#/services/fetching/refresh';
import type { EpisodePlace } from '#/services/records/title';
import {
  getContentRecentWatchHistory,
  getContinueWatchByContentId,
  primaryEntry,
  type WatchHistoryEntry,
} from '#/services/watching';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { within } from '#/utils/timing';

/** The episode that a viewer goes on with. */
export interface WatchedEpisode extends EpisodePlace {
  id?: string;
}

function episodeOf(entry?: WatchHistoryEntry): WatchedEpisode | undefined {
  const watched = entry?.contentEditorial as (WatchedEpisode & { episodeNo?: number }) | undefined;
  return watched?.id ? { ...watched, episodeNumber: watched.episodeNo } : undefined;
}

/** A press waits no longer for the history: the viewer would press again. In milliseconds. */
const TIMEOUT = 2000;

const lastWatched = (history: WatchHistoryEntry[], isSeries: boolean) =>
  primaryEntry(history) ?? (isSeries ? history.at(-1) : undefined);

/** Where the signed-in viewer left the title; asked for again when they come back from the player or another device. */
export function useResume({ contentId, contentType }: SoldTitle) {
  const [history, setHistory] = useState<WatchHistoryEntry[]>([]);
  const arrival = useRef<Promise<WatchHistoryEntry[]>>(undefined);
  const latest = useLatest();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  // After a player closes, its last report has to arrive before the history is fetched.
  const isSafeToFetchCWHistory = useAppSelector(
    ({ miscellaneous }) => miscellaneous.isSafeToFetchCWHistory,
  );
  const isSeries = contentType === V3_CONTENT_TYPE.SERIES;

  useInFront(
    // biome-ignore lint/correctness/useExhaustiveDependencies: the report is a reason to ask again
    useCallback(() => {
      if (!isSignedIn || !contentType) return;
      const answer = isSeries
        ? getContentRecentWatchHistory({ contentId })
        : getContinueWatchByContentId({ contentId, contentType: CONTENT_TYPES_V3.VOD });
      arrival.current = answer;
      latest(answer).then(setHistory, () => {});
    }, [isSignedIn, contentId, contentType, isSeries, isSafeToFetchCWHistory, latest]),
  );

  return useMemo(() => {
    const last = lastWatched(history, isSeries);
    const { contentEditorial, progress = 0 } = last ?? {};
    return {
      isResumeContent: isSeries ? !!contentEditorial?.id : !!contentEditorial?.watchDuration,
      /** Percentage watched, of a series that of the episode to go on with. */
      progress,
      recentContentWatched: isSeries ? episodeOf(last) : undefined,
      /** The episode to go on with, for a press that comes before the history. */
      async findRecent() {
        const known = await within(TIMEOUT, arrival.current ?? Promise.resolve([])).catch(() => {});
        return episodeOf(lastWatched(known ?? history, isSeries));
      },
      /** Episode id to percentage watched. */
      progressOf: Object.fromEntries(
        history.map((entry) => [entry.contentEditorial?.id, entry.progress]),
      ),
    };
  }, [history, isSeries]);
}

export type Resume = ReturnType<typeof useResume>;
