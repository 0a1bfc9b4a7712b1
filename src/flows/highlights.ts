import { useCallback } from 'react';
import { getFavouriteByIds } from '#/services/favourites';
import { useArrival } from '#/services/fetching/refresh';
import type { RailItem } from '#/services/records/railItem';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';

/**
 * Updates the hearts of the items each time the page gets the focus, because other pages and devices may have changed
 * them. Televisions send a request for each item, so they don't repeat this while the page stays open.
 */
export function useFavouriteFlags(items: RailItem[]) {
  const isSignedIn = useAppSelector(selectIsSignedIn);
  useArrival(
    useCallback(() => {
      const ids = items.map(({ id }) => id).filter(Boolean);
      if (isSignedIn && ids.length > 0) getFavouriteByIds(ids).catch(() => {});
    }, [isSignedIn, items]),
  );
}
