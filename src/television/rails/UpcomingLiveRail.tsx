import { ORIENTATIONS, RAIL_TYPES_V3 } from '#/constants/rails';
import { openSeeAll } from '#/flows/rails/openSeeAll';
import type { RailData } from '#/services/records/rail';
import { ItemTile } from '../parts/ItemTile';
import { Row } from '../parts/Row';
import { tileSizeOf } from '../parts/sizes';
import type { RailProps } from './railHost';

/** How many programmes the rail shows. "View all" opens the rest. */
const SHOWN = 8;

/** Programmes have landscape pictures, even if the rail's channels have others. */
const programme = { railType: RAIL_TYPES_V3.CHANNEL_RAIL, orientation: ORIENTATIONS.LANDSCAPE };

export const scheduleSizeOf = (rail: RailData) => tileSizeOf({ ...rail, ...programme });

/** The coming programmes of one channel. */
export function UpcomingLiveRail({ rail, items, content, onFocus }: RailProps) {
  const size = scheduleSizeOf(rail);
  return (
    <Row
      title={rail.name}
      items={items.slice(0, SHOWN)}
      size={size}
      memory={content}
      onMore={() => openSeeAll({ ...programme, title: rail.name }, items)}
      onFocus={onFocus}
      renderItem={(show, tile) => <ItemTile {...tile} rail={programme} item={show} size={size} />}
    />
  );
}
