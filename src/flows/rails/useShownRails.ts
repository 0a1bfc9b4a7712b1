import { useEffect, useMemo } from 'react';
import type { RailData } from '#/services/records/rail';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import type { PageRails } from './pageRails';
import { railKindOf } from './railKinds';

/** How a device draws rails. Pass a stable record, or the list is built anew. */
export interface RailLooks {
  isDrawn: (rail: RailData) => boolean;
  heightOf: (rail: RailData) => number;
}

/** Where each rail begins and ends, so that the list has nothing to measure. */
function layoutsOf(rails: RailData[], heightOf: RailLooks['heightOf']) {
  let offset = 0;
  return rails.map((rail, index) => {
    const length = heightOf(rail);
    offset += length;
    return { index, length, offset: offset - length };
  });
}

/** The rails that have something in them, or may still have, from top to bottom and each once. */
export function useShownRails(page: PageRails, { isDrawn, heightOf }: RailLooks) {
  const { items, settled, hasMore } = page.rails.useValue();
  const filled = page.useFilled();
  const isSignedIn = useAppSelector(selectIsSignedIn);

  const rails = useMemo(() => {
    const byId = new Map(items.map((rail) => [rail.id, rail]));
    return [...byId.values()].filter(
      (rail) => isDrawn(rail) && (isSignedIn || !railKindOf(rail).needsAccount),
    );
  }, [items, isSignedIn, isDrawn]);

  const list = useMemo(() => {
    const shown = rails.filter(({ id }) => filled[id] !== false);
    const firstUnknown = shown.findIndex(({ id }) => filled[id] === undefined);
    return { shown, firstUnknown, layouts: layoutsOf(shown, heightOf) };
  }, [rails, filled, heightOf]);

  // Nobody can scroll on from rails that show nothing. Where they failed, the viewer is offered another try.
  const isSearching = settled && hasMore && list.shown.length === 0 && !page.hasFailed();
  useEffect(() => {
    if (isSearching) page.rails.loadMore();
  });
  return { ...list, isSearching };
}
