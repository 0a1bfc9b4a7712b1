/*
 * Loads a rail's items through one pager and decides when they are asked for again. The pager
 * starts with the items of `getShownItems`, except for an own rail. Two effects then refresh it,
 * one through `useInFront` and one on focus and on clock steps.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { followsViewer, isEngineRail, isOutdated, isOwnRail, railSource } from '#/components';
import { RAIL_DATA_LIMIT, VIEW_ALL_LIMIT } from '#/constants/rails';
import { createPager } from '#/services/fetching/pager';
import { useInFront } from '#/services/fetching/refresh';
import type { RailData } from '#/services/records/rail';
import { keyOf } from '#/services/records/railItem';
import { onClockStep } from '#/utils/clock';
import { getShownItems } from './openSeeAll';

/** The rail's items page by page, beginning with those that its opener showed. */
export function useRailItems(rail: Partial<RailData>, sortBy = 'recommended') {
  // The initialiser runs once per mount, so later values of `rail` or `sortBy` don't reach this
  // pager.
  const [pager] = useState(() => {
    const limit = isEngineRail(rail) ? RAIL_DATA_LIMIT : VIEW_ALL_LIMIT;
    const known = isOwnRail(rail) ? [] : getShownItems();
    return createPager(railSource(rail, sortBy), { limit, known, keyOf });
  });

  useInFront(
    useCallback(() => {
      // A settled pager is left alone unless the rail follows the viewer; such a rail is asked for
      // again on every run.
      const isFresh = pager.get().settled && !followsViewer(rail);
      // Without an id there is nothing to ask for: the opener showed everything.
      if (rail.id && !isFresh) pager.refresh();
    }, [pager, rail]),
  );
  useFocusEffect(
    useCallback(() => {
      const renew = () => void (isOutdated(pager) && pager.refresh());
      renew();
      // `useFocusEffect` calls the returned function when the page loses focus or unmounts.
      return onClockStep(renew);
    }, [pager]),
  );

  return { ...pager.useValue(), refresh: pager.refresh, loadMore: pager.loadMore };
}
