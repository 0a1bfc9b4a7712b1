import { useCallback } from 'react';
import { getFavouriteByIds } from '#/services/favourites';
import { useInFront } from '#/services/fetching/refresh';
import type { RailItem } from '#/services/records/railItem';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';

/**
 * Updates the hearts of the items each time the page gets the focus, because other pages and devices may have changed
 * them.
 */
export function useFavouriteFlags(items: RailItem[]) {
  const isSignedIn = useAppSelector(selectIsSignedIn);
  useInFront(
    useCallback(() => {
      const ids = items.map(({ id }) => id).filter(Boolean);
      if (isSignedIn && ids.length > 0) getFavouriteByIds(ids).catch(() => {});
    }, [isSignedIn, items]),
  );
}
