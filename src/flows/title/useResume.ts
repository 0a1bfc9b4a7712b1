import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useRef, useState } from 'react';
import { V3_CONTENT_TYPE } from '#/constants/content';
import type { SoldTitle } from '#/navigation/params';
import { useLatest } from '#/services/fetching/latest';
import { useInFront } from '#/services/fetching/refresh';
import type { WatchHistoryEntry } from '#/services/records/history';
import { fetchWatchHistory, knownHistory, primaryEntry } from '#/services/watching/positions';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { within } from '#/utils/timing';

/** The episode that a viewer goes on with. */
export type WatchedEpisode = NonNullable<WatchHistoryEntry['contentEditorial']>;

/** A press waits no longer for the history: the viewer would press again. In milliseconds. */
const TIMEOUT = 2000;

/** Milliseconds between two questions to a service that is out of order. */
const RETRY = 10_000;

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

  const [isUnanswered, setUnanswered] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the report is a reason to ask again
  const ask = useCallback(() => {
    if (!isSignedIn || !contentType) return;
    arrival.current = fetchWatchHistory({ contentId, isSeries });
    latest(arrival.current).then(
      (answer) => {
        setHistory(answer);
        setUnanswered(false);
      },
      () => {
        setHistory(knownHistory(contentId));
        setUnanswered(true);
      },
    );
  }, [isSignedIn, contentId, contentType, isSeries, isSafeToFetchCWHistory, latest]);
  useInFront(ask);
  useFocusEffect(
    useCallback(() => {
      if (!isUnanswered) return;
      const timer = setInterval(ask, RETRY);
      return () => clearInterval(timer);
    }, [isUnanswered, ask]),
  );

  return useMemo(() => {
    const { contentEditorial, progress = 0 } = lastWatched(history, isSeries) ?? {};
    return {
      isResumeContent: isSeries ? !!contentEditorial?.id : !!contentEditorial?.watchDuration,
      /** Percentage watched, of a series that of the episode to go on with. */
      progress,
      recentContentWatched: isSeries ? contentEditorial : undefined,
      /** The episode to go on with, for a press that comes before the history. */
      async findRecent() {
        const known = await within(TIMEOUT, arrival.current ?? Promise.resolve([])).catch(() => {});
        return lastWatched(known ?? history, isSeries)?.contentEditorial;
      },
      /** Episode id to percentage watched. */
      progressOf: Object.fromEntries(
        history.map((entry) => [entry.contentEditorial?.id, entry.progress]),
      ),
    };
  }, [history, isSeries]);
}

export type Resume = ReturnType<typeof useResume>;
