import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { failureToast } from '#/components';
import { onConnectionBack } from '#/platform/network';
import { useInFront } from '#/services/fetching/refresh';
import { useAppSelector } from '#/store';
import { onClockStep } from '#/utils/clock';
import { createPageRails } from './pageRails';

/** A page's rails, asked for when it opens. */
export function usePageRails(linkToPage: string, categoryId?: string) {
  const begin = () => {
    const page = createPageRails(linkToPage, categoryId);
    return { page, arrival: page.rails.refresh() };
  };
  const [{ page }, setPage] = useState(begin);
  const [refreshing, setRefreshing] = useState(false);

  /** What is shown stays until the new page is there. */
  const refresh = async () => {
    setRefreshing(true);
    const next = begin();
    await next.arrival;
    const { failure } = next.page.rails.get();
    if (failure && page.rails.get().items.length > 0) failureToast(failure);
    else setPage(next);
    setRefreshing(false);
  };

  // After a player closes, its last report has to arrive before the history is fetched.
  const isSafeToFetchCWHistory = useAppSelector(
    (state) => state.miscellaneous.isSafeToFetchCWHistory,
  );
  // Not for a new page, which has only just asked for its rails.
  const shown = useRef(page);
  shown.current = page;
  useInFront(
    // biome-ignore lint/correctness/useExhaustiveDependencies: the report is a reason to ask again
    useCallback(() => shown.current.refreshOwnRails(), [isSafeToFetchCWHistory]),
  );
  useFocusEffect(
    useCallback(() => {
      page.refreshOutdated();
      return onClockStep(page.refreshOutdated);
    }, [page]),
  );
  useEffect(() => onConnectionBack(page.retry), [page]);

  return { page, refresh, refreshing };
}
