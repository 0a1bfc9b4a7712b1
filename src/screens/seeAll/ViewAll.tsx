/*
 * Shows all items of the rail given by the route as a grid that loads more at its end. Items
 * already loaded stay visible even after a failure; the full-page error, placeholder and loader
 * appear only while the list is empty.
 */
import { useMemo } from 'react';
import {
  type CallbackData,
  CardGrid,
  GradientHeader,
  GradientWrapper,
  Loader,
  LoadFailure,
  NoDataPlaceHolder,
} from '#/components';
import { ORIENTATIONS, RAIL_TYPES_V3 } from '#/constants/rails';
import { openContent } from '#/flows/openContent';
import { useRailItems } from '#/flows/rails/useRailItems';
import { useRouteParams } from '#/navigation/params';

const open = (card: CallbackData) => openContent(card, { liveForGuests: true });

export function ViewAll() {
  const rail = useRouteParams<'moreItemsSection'>();
  const { items, loading, settled, failure, refresh, loadMore } = useRailItems(rail);
  // Genres are upright whatever seeAllLayout says; other rails are landscape unless it is
  // PORTRAIT. The memo keeps the same object until the rail changes.
  const gridRail = useMemo(() => {
    const isGenres = rail.railType === RAIL_TYPES_V3.GENRE;
    const isUpright = isGenres || rail.seeAllLayout === ORIENTATIONS.PORTRAIT;
    return { ...rail, orientation: isUpright ? ORIENTATIONS.PORTRAIT : ORIENTATIONS.LANDSCAPE };
  }, [rail]);

  return (
    <GradientWrapper>
      <GradientHeader title={rail.title} />
      {items.length > 0 ? (
        <CardGrid
          rail={gridRail}
          items={items}
          onPress={open}
          onEndReached={loadMore}
          loadingMore={loading === 'more' || (!!loading && !!failure)}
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
