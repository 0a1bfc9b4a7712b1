import { useEffect, useMemo } from 'react';
import type { RailData } from '#/services/readers/rail';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { distinctBy } from '#/utils/distinct';
import type { PageRails } from './pageRails';
import { railKindOf } from './railKinds';

/**
 * Phones and televisions draw different rails. Pass the same functions on each render, otherwise the list is computed
 * again.
 */
export interface RailLooks {
  isDrawn: (rail: RailData) => boolean;
  heightOf: (rail: RailData) => number;
}

/** Heights and offsets of the rails, so that the list doesn't have to measure them. */
function layoutsOf(rails: RailData[], heightOf: RailLooks['heightOf']) {
  let offset = 0;
  return rails.map((rail, index) => {
    const length = heightOf(rail);
    offset += length;
    return { index, length, offset: offset - length };
  });
}

/** Leaves out duplicates, rails that turned out to be empty, and for guests the rails that need an account. */
export function useShownRails(page: PageRails, { isDrawn, heightOf }: RailLooks) {
  const { items, settled, hasMore, loading } = page.rails.useValue();
  const filled = page.useFilled();
  const completed = page.useCompleted();
  const isSignedIn = useAppSelector(selectIsSignedIn);

  const rails = useMemo(
    () =>
      distinctBy(items, ({ id }) => id).filter(
        (rail) => isDrawn(rail) && (isSignedIn || !railKindOf(rail).needsAccount),
      ),
    [items, isSignedIn, isDrawn],
  );

  const list = useMemo(() => {
    const shown = rails
      .filter(({ id }) => filled[id] !== false)
      .map((rail) => completed[rail.id] ?? rail);
    const firstUnknown = shown.findIndex(({ id }) => filled[id] === undefined);
    return { shown, firstUnknown, layouts: layoutsOf(shown, heightOf) };
  }, [rails, filled, completed, heightOf]);

  // Scrolling loads further rails. While all rails are empty, there is nothing to scroll, so the effect loads them.
  // After a failure, a button to try again appears. It has to wait for rails that are still on their way, because they
  // would take its place just when the viewer presses it.
  const mayFindMore = !!loading || (hasMore && !page.hasFailed());
  const isSearching = settled && list.shown.length === 0 && mayFindMore;
  useEffect(() => {
    if (isSearching) page.rails.loadMore();
  });
  return { ...list, isSearching };
}
