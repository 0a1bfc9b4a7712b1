import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useRef, useState } from 'react';
import { V3_CONTENT_TYPE } from '#/constants/content';
import type { SoldTitle } from '#/navigation/params';
import { isViewerAway } from '#/platform/presence';
import { useLatest } from '#/services/fetching/latest';
import { useInFront } from '#/services/fetching/refresh';
import type { WatchHistoryEntry } from '#/services/records/history';
import {
  fetchWatchHistory,
  knownHistory,
  lastEntry,
  primaryEntry,
} from '#/services/watching/positions';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { within } from '#/utils/timing';

export type WatchedEpisode = NonNullable<WatchHistoryEntry['contentEditorial']>;

/** How long a press on the play button waits for the history, in milliseconds. */
const TIMEOUT = 2000;

/** Milliseconds between two requests for the history while the service doesn't answer. */
const RETRY = 10_000;

const lastWatched = (history: WatchHistoryEntry[], isSeries: boolean) =>
  isSeries ? lastEntry(history) : primaryEntry(history);

/** Fetches the watch history, and again when the viewer returns from the player or from another app. */
export function useResume({ contentId, contentType }: SoldTitle) {
  const [history, setHistory] = useState<WatchHistoryEntry[]>([]);
  const arrival = useRef<Promise<WatchHistoryEntry[]>>(undefined);
  const latest = useLatest();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const isSeries = contentType === V3_CONTENT_TYPE.SERIES;

  const [isUnanswered, setUnanswered] = useState(false);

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
  }, [isSignedIn, contentId, contentType, isSeries, latest]);
  useInFront(ask);
  useFocusEffect(
    useCallback(() => {
      if (!isUnanswered) return;
      const timer = setInterval(() => isViewerAway() || ask(), RETRY);
      return () => clearInterval(timer);
    }, [isUnanswered, ask]),
  );

  return useMemo(() => {
    const { contentEditorial, progress = 0 } = lastWatched(history, isSeries) ?? {};
    return {
      isResumeContent: isSeries ? !!contentEditorial?.id : !!contentEditorial?.watchDuration,
      /** Percentage watched. For a series, that of the episode to resume. */
      progress,
      recentContentWatched: isSeries ? contentEditorial : undefined,
      /** Returns the episode to resume. Waits for the history if the viewer presses play before it has arrived. */
      async findRecent() {
        const known = await within(TIMEOUT, arrival.current ?? Promise.resolve([])).catch(() => {});
        return lastWatched(known ?? history, isSeries)?.contentEditorial;
      },
      /** Maps the id of each watched episode to the percentage that the viewer has watched. */
      progressOf: Object.fromEntries(
        history.map((entry) => [entry.contentEditorial?.id, entry.progress]),
      ),
    };
  }, [history, isSeries]);
}

export type Resume = ReturnType<typeof useResume>;
