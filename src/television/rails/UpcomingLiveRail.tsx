import { railSource } from '#/components';
import { ORIENTATIONS, RAIL_TYPES_V3 } from '#/constants/rails';
import { openSeeAll } from '#/flows/openSeeAll';
import type { Source } from '#/services/fetching/pager';
import { fetchChannelData } from '#/services/guide';
import type { RailData } from '#/services/records/rail';
import type { RailItem } from '#/services/records/railItem';
import { leftAt } from '#/utils/guide';
import { ItemTile } from '../parts/ItemTile';
import { Row } from '../parts/Row';
import { tileSizeOf } from '../parts/sizes';
import type { RailProps } from './railHost';

/** How many programmes the rail shows. "View all" opens the rest. */
const SHOWN = 8;

async function fetchProgramme(channelId: string): Promise<RailItem[]> {
  const { channelDay } = await fetchChannelData({ contentId: channelId });
  return leftAt(Date.now(), channelDay).map(
    ({ eventId, title, boxCoverImage, eventStartUtc, eventEndUtc, description }) => ({
      id: channelId,
      eventId: eventId ?? `${eventStartUtc}`,
      title,
      description,
      coverImage: boxCoverImage,
      startTime: eventStartUtc,
      endTime: eventEndUtc,
    }),
  );
}

/** Returns a source of the programmes of a channel: the first item of the rail names the channel. */
export function programmeSource(rail: RailData): Source<RailItem> {
  const findChannels = railSource(rail);
  return async () => {
    const [channel] = (await findChannels(0, 1)).items;
    const items = channel?.id ? await fetchProgramme(channel.id) : [];
    return { items, total: items.length };
  };
}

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
