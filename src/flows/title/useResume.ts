import { useCallback, useMemo, useState } from 'react';
import { V3_CONTENT_TYPE } from '#/constants/content';
import type { SoldTitle } from '#/navigation/params';
import { fetchEpisodeData } from '#/services/content';
import { useLatest } from '#/services/fetching/latest';
import { useInFront, useWhileSeen } from '#/services/fetching/refresh';
import type { WatchHistoryEntry } from '#/services/readers/history';
import {
  fetchWatchHistory,
  isWatched,
  knownHistory,
  lastEntry,
  primaryEntry,
} from '#/services/watching/positions';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { onClockStep } from '#/utils/clock';
import { within } from '#/utils/timing';

export type WatchedEpisode = NonNullable<WatchHistoryEntry['contentEditorial']>;

/**
 * How long a press on the play button of a series waits for each answer, in milliseconds. Without the history, the first
 * episode would play from the beginning.
 */
const TIMEOUT = 8000;

const lastWatched = (history: WatchHistoryEntry[], isSeries: boolean) =>
  isSeries ? lastEntry(history) : primaryEntry(history);

/**
 * Returns the episode after one that was watched to the end. Usually the player has already reported the next one as
 * begun, but it may not have been published yet, or the connection was lost.
 */
async function findFollowing({ contentId = '' }: WatchHistoryEntry) {
  const request = fetchEpisodeData({ contentId, state: 'NEXT' });
  const next = await within(TIMEOUT, request).catch(() => undefined);
  return next && { id: next.contentId };
}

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
  useWhileSeen(onClockStep, () => isUnanswered && ask());

  return useMemo(() => {
    const last = lastWatched(history, isSeries) ?? {};
    const { contentEditorial, progress = 0 } = last;
    const isOver = isSeries && isWatched(last);
    const isBegun = isSeries ? !!contentEditorial?.id : !!contentEditorial?.watchDuration;
    return {
      isResumeContent: isBegun && !isOver,
      /** Percentage watched. For a series, that of the episode to resume. */
      progress: isOver ? 0 : progress,
      recentContentWatched: isSeries ? contentEditorial : undefined,
      /** Asks the service which episode to resume, because the viewer may have gone on with another device. */
      async findRecent() {
        const find = () => within(TIMEOUT, ask() ?? Promise.resolve([]));
        // Asks again after a failure: the episode that this device knew last would play, and then count everywhere.
        const found = await find().catch(() => find().catch(() => undefined));
        const last = lastWatched(found ?? knownHistory(contentId), isSeries);
        const following = isSeries && last && isWatched(last) && (await findFollowing(last));
        return following || last?.contentEditorial;
      },
      /** Maps the id of each watched episode to the percentage that the viewer has watched. */
      progressOf: Object.fromEntries(
        history.map((entry) => [entry.contentEditorial?.id, entry.progress]),
      ),
    };
  }, [history, isSeries, contentId, ask]);
}

export type Resume = ReturnType<typeof useResume>;
