/*
 * Shows the items of a paged rail as a grid of tiles. The rail's orientation picks the columns and
 * tile size, and the pager's state picks the footer: retry, spinner, `empty` or nothing. `Grid`
 * calls `loadMore` near the end.
 */
import { type ReactElement, useMemo } from 'react';
import { type CardRail, Loader, LoadFailure, normalize, normalizeHeight } from '#/components';
import { ORIENTATIONS } from '#/constants/rails';
import { type Content, openContent } from '#/flows/openContent';
import type { PagerState } from '#/services/fetching/pager';
import type { RailItem } from '#/services/readers/railItem';
import { distinct } from './distinct';
import { Grid } from './Grid';
import { ItemTile } from './ItemTile';

type ItemGridProps = {
  focusId?: string;
  rail: CardRail;
  pager: PagerState<RailItem> & { refresh: () => void; loadMore: () => void };
  header?: ReactElement;
  empty?: ReactElement;
  /**
   * The tiles can still get the focus, but a press does nothing.
   */
  isInert?: boolean;
};

/**
 * These objects live outside the component, so that the memoised tiles get the same `size` in
 * every render.
 */
const looks = {
  upright: { columns: 6, size: { width: normalize(240), height: normalizeHeight(360) } },
  wide: { columns: 4, size: { width: normalize(378), height: normalizeHeight(213) } },
};

const open = (content: Content) => openContent(content, { liveForGuests: true });

export function ItemGrid({ focusId, rail, pager, header, empty, isInert = false }: ItemGridProps) {
  const { items, settled, loading, failure, refresh, loadMore } = pager;
  const { columns, size } = rail.orientation === ORIENTATIONS.PORTRAIT ? looks.upright : looks.wide;
  // `Grid` computes its rows again whenever `groups` is a new object, so it changes only with
  // `items`.
  const groups = useMemo(() => [{ items: distinct(items) }], [items]);
  const isEmpty = items.length === 0;

  // The order matters. A retry keeps the spinner even if the old failure is still set, and `empty`
  // appears only after the pager has settled without items. Retrying calls `refresh` if there are
  // no items, otherwise `loadMore`, which keeps the loaded ones.
  const footer =
    failure && !loading ? (
      <LoadFailure onRetry={isEmpty ? refresh : loadMore} />
    ) : loading === 'more' || failure || (isEmpty && !settled) ? (
      <Loader overlay={false} />
    ) : isEmpty ? (
      empty
    ) : undefined;

  // After a failure, scrolling no longer loads more; the viewer has to use the retry button.
  return (
    <Grid
      focusId={focusId}
      groups={groups}
      columns={columns}
      size={size}
      header={header}
      footer={footer}
      onEndReached={failure ? undefined : loadMore}
      renderItem={(item, tile) => (
        <ItemTile
          {...tile}
          rail={rail}
          item={item}
          size={size}
          onPress={isInert ? undefined : open}
        />
      )}
    />
  );
}
