/*
 * Draws the first programmes of a rail whose items are already loaded, and hands the full list to
 * the "View all" page. Row, tiles and the height reserved in `railViews` share the size from
 * `scheduleSizeOf`.
 */
import { ORIENTATIONS, RAIL_TYPES_V3 } from '#/constants/rails';
import { openSeeAll } from '#/flows/rails/openSeeAll';
import type { RailData } from '#/services/readers/rail';
import { ItemTile } from '../parts/ItemTile';
import { Row } from '../parts/Row';
import { tileSizeOf } from '../parts/sizes';
import type { RailProps } from './railHost';

const SHOWN = 8;

/** Programmes always have landscape pictures, whatever `orientation` the backend sends for the rail. */
const programme = { railType: RAIL_TYPES_V3.CHANNEL_RAIL, orientation: ORIENTATIONS.LANDSCAPE };

/**
 * `programme` has to come last in the spread, or the rail's own type and orientation would win.
 */
export const scheduleSizeOf = (rail: RailData) => tileSizeOf({ ...rail, ...programme });

export function UpcomingLiveRail({ rail, items, content, onFocus }: RailProps) {
  const size = scheduleSizeOf(rail);
  return (
    <Row
      title={rail.name}
      items={items.slice(0, SHOWN)}
      size={size}
      memory={content}
      onMore={() => openSeeAll({ ...rail, ...programme, title: rail.name }, items)}
      onFocus={onFocus}
      renderItem={(show, tile) => <ItemTile {...tile} rail={programme} item={show} size={size} />}
    />
  );
}
