import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { failureToast } from '#/components';
import { onConnectionBack } from '#/platform/network';
import { useInFront } from '#/services/fetching/refresh';
import { useAppSelector } from '#/store';
import { onClockStep } from '#/utils/clock';
import { createPageRails } from './pageRails';

export function usePageRails(linkToPage: string, categoryId?: string) {
  const begin = () => {
    const page = createPageRails(linkToPage, categoryId);
    return { page, arrival: page.rails.refresh() };
  };
  const [{ page }, setPage] = useState(begin);
  const [refreshing, setRefreshing] = useState(false);

  /** The old rails are shown until the new ones have arrived. */
  const refresh = async () => {
    setRefreshing(true);
    const next = begin();
    await next.arrival;
    const { failure } = next.page.rails.get();
    if (failure && page.rails.get().items.length > 0) failureToast(failure);
    else setPage(next);
    setRefreshing(false);
  };

  // Changes when a closing player has sent its last position. Then rails with the watch history are fetched again.
  const isSafeToFetchCWHistory = useAppSelector(
    (state) => state.miscellaneous.isSafeToFetchCWHistory,
  );
  // A new `page` fetches its rails by itself. The ref keeps `useInFront` from fetching them a second time.
  const shown = useRef(page);
  shown.current = page;
  useInFront(
    // biome-ignore lint/correctness/useExhaustiveDependencies: when `isSafeToFetchCWHistory` changes, the history has to be fetched again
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
