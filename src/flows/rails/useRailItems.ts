import { useCallback, useState } from 'react';
import { RAIL_DATA_LIMIT, VIEW_ALL_LIMIT } from '#/constants/rails';
import { createPager } from '#/services/fetching/pager';
import { useInFront, useWhileSeen } from '#/services/fetching/refresh';
import type { RailData } from '#/services/readers/rail';
import { keyOf } from '#/services/readers/railItem';
import { onClockStep } from '#/utils/clock';
import { isOutdated, PATIENCE } from './isOutdated';
import { getShownItems } from './openSeeAll';
import { itemsOf, railKindOf } from './railKinds';

/** Starts with the items that the previous page has already loaded. */
export function useRailItems(rail: Partial<RailData>, sortBy = 'recommended') {
  const [pager] = useState(() => {
    const { isFromEngine, needsAccount } = railKindOf(rail);
    const limit = isFromEngine ? RAIL_DATA_LIMIT : VIEW_ALL_LIMIT;
    // Favourites need an account, and their page opens without `openSeeAll`: `getShownItems` would return other items.
    const known = needsAccount ? [] : getShownItems();
    return createPager(itemsOf(rail, sortBy), { limit, known, keyOf });
  });

  // Without an id there is nothing to fetch: the previous page has passed all items.
  const { id } = rail;
  useInFront(
    useCallback(() => {
      const { settled, failure } = pager.get();
      const isComplete = settled && !failure;
      const isFresh = isComplete && !railKindOf(rail).followsViewer && !isOutdated(pager);
      if (id && !isFresh) pager.refresh();
    }, [pager, id, rail]),
  );
  useWhileSeen(onClockStep, () => {
    if (id && isOutdated(pager, PATIENCE)) pager.refresh();
  });

  return { ...pager.useValue(), refresh: pager.refresh, loadMore: pager.loadMore };
}
