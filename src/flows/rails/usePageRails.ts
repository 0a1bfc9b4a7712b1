import { useCallback, useRef, useState } from 'react';
import { failureToast } from '#/components';
import { useInFront, useWhileSeen } from '#/services/fetching/refresh';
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

  // When a player closes, the page waits until the player has sent its last position.
  const isSafeToFetch = useAppSelector(
    (state) => state.miscellaneous.isSafeToFetchCWHistory !== false,
  );
  // A new `page` fetches its rails by itself. The ref keeps `useInFront` from fetching them a second time.
  const shown = useRef(page);
  shown.current = page;
  useInFront(
    useCallback(() => {
      if (isSafeToFetch) shown.current.catchUp();
    }, [isSafeToFetch]),
  );
  useWhileSeen(onClockStep, page.stayUpToDate);

  return { page, refresh, refreshing };
}
