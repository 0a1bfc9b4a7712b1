import { useNavigation } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { failureToast } from '#/components';
import { useLatest } from '#/services/fetching/latest';
import { useInFront, useWhileSeen } from '#/services/fetching/refresh';
import { lastPositionSent } from '#/services/watching/positions';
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

  // A new `page` fetches its rails by itself. The ref keeps `useInFront` from fetching them a second time.
  const shown = useRef(page);
  shown.current = page;
  const navigation = useNavigation();
  const latest = useLatest();
  useInFront(
    useCallback(async () => {
      // Otherwise "continue watching" would lack the film whose player has just closed.
      await latest(lastPositionSent());
      if (navigation.isFocused()) shown.current.catchUp();
    }, [latest, navigation]),
  );
  useWhileSeen(onClockStep, page.stayUpToDate);

  return { page, refresh, refreshing };
}
