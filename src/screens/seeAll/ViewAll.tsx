import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import {
  type CallbackData,
  CardGrid,
  createPager,
  followsViewer,
  GradientHeader,
  GradientWrapper,
  isEngineRail,
  isOwnRail,
  Loader,
  LoadFailure,
  NoDataPlaceHolder,
  railSource,
} from '#/components';
import { ORIENTATIONS, RAIL_DATA_LIMIT, RAIL_TYPES_V3, VIEW_ALL_LIMIT } from '#/constants/rails';
import { openContent } from '#/flows/openContent';
import { getShownItems } from '#/flows/openSeeAll';
import { useRouteParams } from '#/navigation/params';
import type { RailRecord } from '#/services/pages';

/** The rail's items page by page, beginning with those that its opener showed. */
function useRailItems(rail: Partial<RailRecord>) {
  const [pager] = useState(() => {
    const limit = isEngineRail(rail) ? RAIL_DATA_LIMIT : VIEW_ALL_LIMIT;
    const known = isOwnRail(rail) ? [] : getShownItems();
    return createPager(railSource(rail, { limit, sortBy: 'recommended' }), known);
  });

  useFocusEffect(
    useCallback(() => {
      const isFresh = pager.get().settled && !followsViewer(rail);
      // Without an id there is nothing to ask for: the opener showed everything.
      if (rail.id && !isFresh) pager.refresh();
    }, [pager, rail]),
  );

  return { ...pager.useValue(), refresh: pager.refresh, loadMore: pager.loadMore };
}

const open = (card: CallbackData) => openContent(card, { liveForGuests: true });

/** Everything in a rail. */
export function ViewAll() {
  const rail = useRouteParams<'moreItemsSection'>();
  const { items, loading, settled, failure, refresh, loadMore } = useRailItems(rail);
  // Pictures of genres are upright, and lead nowhere.
  const isGenres = rail.railType === RAIL_TYPES_V3.GENRE;
  const gridRail = useMemo(() => {
    const isUpright = isGenres || rail.seeAllLayout === ORIENTATIONS.PORTRAIT;
    return { ...rail, orientation: isUpright ? ORIENTATIONS.PORTRAIT : ORIENTATIONS.LANDSCAPE };
  }, [rail, isGenres]);

  return (
    <GradientWrapper>
      <GradientHeader title={rail.name ?? rail.title} />
      {items.length > 0 ? (
        <CardGrid
          rail={gridRail}
          items={items}
          onPress={isGenres ? undefined : open}
          onEndReached={loadMore}
          loadingMore={loading === 'more'}
          hasFailed={!!failure}
        />
      ) : failure ? (
        <LoadFailure onRetry={refresh} />
      ) : settled ? (
        <NoDataPlaceHolder />
      ) : (
        <Loader overlay={false} />
      )}
    </GradientWrapper>
  );
}
