import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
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

/**
 * How long a press on the play button of a series waits for the history, in milliseconds. Without it, the first episode
 * would play from the beginning.
 */
const TIMEOUT = 8000;

/** Milliseconds between two requests for the history while the service doesn't answer. */
const RETRY = 10_000;

const lastWatched = (history: WatchHistoryEntry[], isSeries: boolean) =>
  isSeries ? lastEntry(history) : primaryEntry(history);

/** Fetches the watch history, and again when the viewer returns from the player or from another app. */
export function useResume({ contentId, contentType }: SoldTitle) {
  const [history, setHistory] = useState<WatchHistoryEntry[]>([]);
  const latest = useLatest();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const isSeries = contentType === V3_CONTENT_TYPE.SERIES;

  const [isUnanswered, setUnanswered] = useState(false);

  const ask = useCallback(() => {
    if (!isSignedIn || !contentType) return undefined;
    const arrival = fetchWatchHistory({ contentId, isSeries });
    latest(arrival).then(
      (answer) => {
        setHistory(answer);
        setUnanswered(false);
      },
      () => {
        setHistory(knownHistory(contentId));
        setUnanswered(true);
      },
    );
    return arrival;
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
      /** Asks the service which episode to resume, because the viewer may have gone on with another device. */
      async findRecent() {
        const found = await within(TIMEOUT, ask() ?? Promise.resolve([])).catch(() => undefined);
        return lastWatched(found ?? knownHistory(contentId), isSeries)?.contentEditorial;
      },
      /** Maps the id of each watched episode to the percentage that the viewer has watched. */
      progressOf: Object.fromEntries(
        history.map((entry) => [entry.contentEditorial?.id, entry.progress]),
      ),
    };
  }, [history, isSeries, contentId, ask]);
}

export type Resume = ReturnType<typeof useResume>;
